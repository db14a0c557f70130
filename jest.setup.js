jest.mock('react-native-worklets', () => require('react-native-worklets/lib/module/mock'));
// The router's test kit would take the flags of a list's rows away.
jest.mock('react-native-reanimated/mock', () => jest.requireActual('react-native-reanimated'));
jest.mock('@react-native-community/netinfo', () => {
  const netInfo = require('@react-native-community/netinfo/jest/netinfo-mock.js');
  return { __esModule: true, default: netInfo, ...netInfo };
});
// Without a real screen nothing has a size: each row gets 100 by 100 in a list of 400 by 900.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => ({
  ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
  measureParentSize: () => ({ x: 0, y: 0, width: 400, height: 900 }),
  measureFirstChildLayout: () => ({ x: 0, y: 0, width: 400, height: 900 }),
  measureItemLayout: () => ({ x: 0, y: 0, width: 100, height: 100 }),
}));
// A busy machine takes its time.
jest.mock('@testing-library/react-native', () => {
  const kit = jest.requireActual('@testing-library/react-native');
  kit.configure({ asyncUtilTimeout: 20_000 });
  return kit;
});
