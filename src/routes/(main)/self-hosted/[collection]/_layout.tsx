export { SelfHostedStack as default } from '@/shell/stacks';
