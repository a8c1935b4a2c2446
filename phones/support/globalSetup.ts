import { generateProjects } from './generatedProjects';

export default function globalSetup(): void {
  process.env.PHONE_PROJECTS = generateProjects();
}
