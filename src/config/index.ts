export * from './addresses';
export * from './app';
export * from './identity';
export { keys } from './keys';
export * from './localServices';
export * from './switches';
export * from './waits';
