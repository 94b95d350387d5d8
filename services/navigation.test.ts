import { router } from "expo-router";
import { openFromOutside } from "./navigation";

jest.mock("expo-router", () => ({ router: { push: jest.fn(), dismissTo: jest.fn() } }));
jest.mock("expo-router/_ctx", () => ({
  ctx: { keys: () => ["./main/(tabs)/_layout.tsx", "./main/(tabs)/home.tsx"] },
}));

beforeEach(jest.clearAllMocks);

test.each([
  ["a screen, built or not", "/main/medications?id=1", "push"],
  ["a tab, which lies under all others", "/main/home?from=inbox", "dismissTo"],
  ["another site", "//example.com", undefined],
  ["another site, as browsers read it", "/\t/example.com", undefined],
  ["a script", "javascript:alert(1)", undefined],
  ["no text", { pathname: "/" }, undefined],
])("what arrives as data opens this app's own pages only: %s", (_, path, way) => {
  jest.spyOn(console, "warn").mockImplementation();
  openFromOutside(path);
  expect(jest.mocked(router.push).mock.calls).toEqual(way === "push" ? [[path]] : []);
  expect(router.dismissTo).toHaveBeenCalledTimes(way === "dismissTo" ? 1 : 0);
});
