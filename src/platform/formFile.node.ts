export { toFormFile } from './formFile.web';
