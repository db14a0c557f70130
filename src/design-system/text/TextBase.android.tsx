export { Text as TextBase } from 'react-native';
