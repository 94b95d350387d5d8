import { buildWebApp, webDir } from "./build";

/** Builds what changed and starts the backend with the app, all in this process. */
async function main() {
  await buildWebApp();
  process.env.WEB_DIR = webDir;
  await import("../backend/main");
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
