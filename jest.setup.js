jest.mock("@react-native-async-storage/async-storage", () =>
  require("@react-native-async-storage/async-storage/jest/async-storage-mock"),
);

// A part is tested without a navigator around it: there it counts as the screen in front.
jest.mock("expo-router/build/useIsFocused", () => ({ __esModule: true, useIsFocused: () => true }));
