jest.mock("@react-native-async-storage/async-storage", () =>
  require("@react-native-async-storage/async-storage/jest/async-storage-mock"),
);
jest.mock("@react-native-community/netinfo", () =>
  require("@react-native-community/netinfo/jest/netinfo-mock"),
);
jest.mock("expo-notifications", () => ({}));
jest.mock("@react-native-community/datetimepicker", () => ({ DateTimePickerAndroid: { open: jest.fn() } }));

// A part is tested without a navigator around it: there it counts as the screen in front.
jest.mock("expo-router/build/useIsFocused", () => ({ __esModule: true, useIsFocused: () => true }));
