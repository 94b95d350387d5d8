import { createBackend } from "./server";
import { diskTrouble } from "./store/dataDir";

async function main() {
  const {
    PORT = "8080",
    DATA_DIR = "data",
    PACE = "1",
    WEB_DIR,
    APP_ORIGIN,
    TRANSCRIBER,
    SPEAKER,
    EXPO_PUBLIC_BACKEND_URL,
  } = process.env;
  const pace = Number(PACE);
  if (!(pace > 0)) throw new Error(`PACE must be a number above 0, not "${PACE}".`);

  const app = await createBackend({
    dataDir: DATA_DIR,
    pace,
    webDir: WEB_DIR,
    appOrigin: APP_ORIGIN,
    transcriber: TRANSCRIBER,
    speaker: SPEAKER,
    address: EXPO_PUBLIC_BACKEND_URL?.replace(/\/+$/, ""),
  });
  await app.listen({ port: Number(PORT), host: "0.0.0.0" });
  console.log(`${WEB_DIR ? "Yorva Zidezu" : "The backend"} is ready at http://localhost:${PORT}`);
  console.log("Sign in with any ten-digit number. The code appears here, as nothing is sent to a phone.");

  for (const signal of ["SIGINT", "SIGTERM"] as const)
    process.once(signal, () => app.close().then(() => process.exit(0)));
}

const remedies: Record<string, string> = {
  EADDRINUSE: "its port is taken. Choose another with PORT.",
  SQLITE_BUSY: "another one uses the same data. End that one, or choose another folder with DATA_DIR.",
};

main().catch((error: NodeJS.ErrnoException) => {
  const trouble = remedies[error.code ?? ""] ?? diskTrouble(error, process.env.DATA_DIR ?? "data");
  console.error(`The backend could not start: ${trouble ?? error.message}`);
  process.exit(1);
});
