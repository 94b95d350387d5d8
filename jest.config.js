/** One `npx jest` runs every `*.test.ts(x)`: the app as on a phone, the backend and domain/ in plain Node. */
const { watchPlugins, ...phone } = require("jest-expo/android/jest-preset");

const alias = { "^@/(.*)$": "<rootDir>/$1" };
const compiledFor = (target) => [
  "babel-jest",
  {
    presets: ["babel-preset-expo"],
    // Here nothing else resolves the code that the app loads on demand.
    plugins: ["@babel/plugin-transform-dynamic-import"],
    caller: { name: "metro", bundler: "jest", ...target },
  },
];

module.exports = {
  // A busy machine takes long to read a photo.
  testTimeout: 120_000,
  projects: [
    {
      ...phone,
      displayName: "app",
      testMatch: ["<rootDir>/{platform,translations,stores,services,widgets,features}/**/*.test.{ts,tsx}"],
      moduleNameMapper: { ...phone.moduleNameMapper, ...alias },
      transform: { ...phone.transform, "\\.[jt]sx?$": compiledFor({ platform: "android" }) },
      setupFilesAfterEnv: ["<rootDir>/jest.setup.js", "<rootDir>/jest.listen.js"],
    },
    {
      displayName: "backend",
      testEnvironment: "node",
      testMatch: ["<rootDir>/{backend,domain}/**/*.test.ts"],
      setupFilesAfterEnv: ["<rootDir>/jest.listen.js"],
      moduleNameMapper: alias,
      transform: { "\\.[jt]s$": compiledFor({ platform: "web", isServer: true }) },
    },
  ],
};
