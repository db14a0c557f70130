export { SelfHostedStack as default } from '@/shell/layouts/stacks';
