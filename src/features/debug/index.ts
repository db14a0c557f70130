export { BloomreachContentBlockScreen } from './content-blocks/BloomreachContentBlockScreen';
export { ContentInfoModalScreen } from './content-info/ContentInfoModalScreen';
export { DebugScreen } from './DebugScreen';
export { DebugStack } from './DebugStack';
