export { silent } from './silent';
