/** Tests know what an emergency sounds like from the start, as the backend does. */
beforeAll(() => require("./domain/symptoms/danger").listen());
