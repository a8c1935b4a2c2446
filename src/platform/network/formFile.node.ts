export { readFileBytes, toFormFile } from './formFile.web';
