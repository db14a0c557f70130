export { ContentInfoModalScreen } from './content-info/ContentInfoModalScreen';
