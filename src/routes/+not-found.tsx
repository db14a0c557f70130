export { UnmatchedRoute as default } from '@/shell/links/UnmatchedRoute';
