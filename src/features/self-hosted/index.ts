export { SelfHostedScreen } from './SelfHostedScreen';
export { CollectionStack, SelfHostedStack } from './SelfHostedStacks';
