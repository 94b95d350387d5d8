import { buildWebApp, webDir } from "./build";

/** Builds what changed and starts the backend with the app, all in this process. */
async function main() {
  await buildWebApp();
  process.env.WEB_DIR = webDir;
  process.env.PORT ||= "8080";
  console.log(`
  Yorva Zidezu: http://localhost:${process.env.PORT}

  Sign in with any ten-digit number. The code appears here, where a real service would send a text message.
`);
  await import("../backend/main");
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
