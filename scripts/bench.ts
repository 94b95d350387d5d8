import { execFileSync, spawn } from "node:child_process";
import { once } from "node:events";
import { connect } from "node:net";
import { type Browser, type BrowserContext, chromium, type Page } from "@playwright/test";
import { Backend } from "../journeys/backend";
import { openCase, signIn } from "../journeys/people";
import { phone } from "../journeys/phone";
import { findBrowser } from "./browser";
import { buildWebApp } from "./build";

const kilobytes = (bytes: number) => `${Math.round(bytes / 1000)} KB`;
const megabytes = (bytes: number) => `${Math.round(bytes / 1e6)} MB`;
const seconds = (ms: number) => `${(ms / 1000).toFixed(1)} s`;
const median = (numbers: number[]) => numbers.sort((a, b) => a - b)[numbers.length >> 1]!;

/** Opens the login and waits until it takes a number. Gives when it was seen, and when it could be used. */
const openLogin = async (page: Page, url: string) => {
  const start = performance.now();
  await page.goto(url, { waitUntil: "commit" });
  await page.locator("#root").getByPlaceholder("Enter 10-digit number").fill("9");
  const usable = performance.now() - start;
  const seen = await page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        const seen = new PerformanceObserver((paints) => resolve(paints.getEntries().at(-1)!.startTime));
        seen.observe({ type: "largest-contentful-paint", buffered: true });
      }),
  );
  return `seen after ${seconds(seen)}, usable after ${seconds(usable)}`;
};

/** What the network carries, headers included, until the login can be used. */
const firstDownload = async (browser: Browser, url: string) => {
  const page = await browser.newPage();
  const network = await page.context().newCDPSession(page);
  await network.send("Network.enable");
  const names = new Map<string, string>();
  const sizes: [string, number][] = [];
  network.on("Network.requestWillBeSent", ({ requestId, request }) => names.set(requestId, request.url));
  network.on("Network.loadingFinished", ({ requestId, encodedDataLength }) =>
    sizes.push([new URL(names.get(requestId)!).pathname, encodedDataLength]),
  );
  await openLogin(page, url);
  await page.close();
  return sizes;
};

const onSlowPhone = async (context: BrowserContext, url: string) => {
  const page = await context.newPage();
  const device = await context.newCDPSession(page);
  const bytesPerSecond = 400_000 / 8;
  await device.send("Network.enable");
  await device.send("Network.emulateNetworkConditions", {
    offline: false,
    latency: 400,
    downloadThroughput: bytesPerSecond,
    uploadThroughput: bytesPerSecond,
  });
  await device.send("Emulation.setCPUThrottlingRate", { rate: 4 });
  const time = await openLogin(page, url);
  await page.close();
  return time;
};

/** Requests per second that 50 clients get, each asking again as soon as it is answered. */
const load = async (url: string, headers = "") => {
  const { port, pathname, host } = new URL(url);
  const request = `GET ${pathname} HTTP/1.1\r\nHost: ${host}\r\n${headers}\r\n`;
  let answered = 0;
  const sockets = Array.from({ length: 50 }, () => {
    const socket = connect(Number(port), "localhost", () => socket.write(request));
    let missing = 0;
    socket.on("data", (data) => {
      if (!missing) {
        const head = data.toString("latin1", 0, 4000).split("\r\n\r\n")[0]!;
        if (!head.startsWith("HTTP/1.1 200")) throw new Error(`${url} answered ${head.split("\r\n")[0]}`);
        missing = head.length + 4 + Number(head.match(/content-length: (\d+)/i)![1]);
      }
      missing -= data.length;
      if (missing > 0) return;
      answered++;
      socket.write(request);
    });
    return socket;
  });
  const count = async (ms: number) => {
    const before = answered;
    await new Promise((resolve) => setTimeout(resolve, ms));
    return ((answered - before) / ms) * 1000;
  };
  await count(1000);
  const rate = await count(4000);
  for (const socket of sockets) socket.destroy();
  return Math.round(rate);
};

const memory = (pid: number) => {
  if (process.platform === "win32") return "unknown memory";
  return megabytes(Number(execFileSync("ps", ["-o", "rss=", "-p", `${pid}`])) * 1024);
};

/** From the press on "Confirm SOS" until the case can be read on the screen. */
const raiseSOS = async (page: Page) => {
  await page.goto("/main/home");
  await page.getByRole("button", { name: /^Emergency SOS/ }).click();
  await page.getByRole("button", { name: /^Myself/ }).click();
  await page.getByRole("button", { name: "Accident" }).click();
  await page.getByText("Using current location").waitFor();
  return page.getByRole("button", { name: "Confirm SOS" }).evaluate((button: HTMLElement) => {
    const start = performance.now();
    button.click();
    return new Promise<number>((resolve, reject) => {
      setTimeout(reject, 30_000, new Error("The case did not open."));
      const timer = setInterval(() => {
        if (![...document.querySelectorAll("h2")].some((title) => title.textContent === "Status Progress"))
          return;
        clearInterval(timer);
        resolve(performance.now() - start);
      }, 5);
    });
  });
};

/** Sends, as one person over 40 connections, what is hardest to answer; gives how to end it. */
const flood = async (browser: Browser, backend: Backend) => {
  const context = await browser.newContext(phone);
  const { userId } = await signIn(await context.newPage(), backend);
  const cookie = (await context.cookies()).map(({ name, value }) => `${name}=${value}`).join("; ");
  const headers = { cookie, "content-type": "application/json" };
  const ending = new AbortController();
  let count = 0;
  const hard = () => `${"1. not pain ".repeat(80)}${count++}`;
  const talk = () => ({
    session_id: "1",
    user_id: userId,
    message: hard(),
    symptom_context: null,
    category: null,
    conversation_history: Array.from({ length: 100 }, () => ({ role: "user", content: hard() })),
  });
  const report = {
    user_id: userId,
    image_type: "image/jpeg",
    save_to_records: true,
    report_text: "Hb 9.5\n".repeat(2800),
  };
  const send = async () => {
    while (!ending.signal.aborted)
      for (const [path, body] of [
        ["/api/symptom-checker/analyze", talk()],
        ["/api/dr-zivanta/chat", { user_id: userId, message: hard() }],
        ["/api/dr-zivanta/chat", Array(100_000).fill(1)],
        ["/api/lab-report/analyze", report],
      ] as const) {
        const request = { method: "POST", headers, body: JSON.stringify(body), signal: ending.signal };
        await fetch(backend.url + path, request).catch(() => {});
      }
  };
  for (let connection = 0; connection < 40; connection++) void send();
  return () => ending.abort();
};

async function main() {
  await buildWebApp();
  const backend = await Backend.start();
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const files = await firstDownload(browser, backend.url);
    const total = files.reduce((sum, [, size]) => sum + size, 0);
    console.log(`\n1. Fetched until the login can be used: ${kilobytes(total)} (aim: at most 300)`);
    for (const [name, size] of files) console.log(`   ${kilobytes(size).padStart(7)}  ${name}`);

    const visitor = await browser.newContext(phone);
    const first = await onSlowPhone(visitor, backend.url);
    const between = await visitor.newPage();
    await between.goto(backend.url);
    await between.evaluate(() => navigator.serviceWorker.ready.then(() => undefined));
    await between.close();
    const second = await onSlowPhone(visitor, backend.url);
    console.log("\n2. The login, at 400 kbit/s, 400 ms delay, processor slowed four times");
    console.log(`   first visit:  ${first}\n   second visit: ${second}`);

    const context = await browser.newContext({ ...phone, baseURL: backend.url, serviceWorkers: "block" });
    const page = await context.newPage();
    const patient = await signIn(page, backend);
    const caseId = await openCase(page, backend, patient);
    const address = `${backend.url}/api/cases/${caseId}`;
    const cookie = (await context.cookies()).map(({ name, value }) => `${name}=${value}`).join("; ");
    const own = await load(address, `Cookie: ${cookie}\r\n`);
    const ownMemory = memory(backend.pid!);
    const answer = await (await page.request.get(address)).text();
    const bare = spawn(process.execPath, ["scripts/run.mjs", "scripts/bareServer.ts", answer]);
    const [bareAddress] = await once(bare.stdout, "data");
    const possible = await load(String(bareAddress).trim().replace("[::1]", "localhost"));
    console.log("\n3. One case read by 50 clients");
    console.log(`   backend     ${own} requests/s, ${ownMemory}`);
    console.log(`   bare server ${possible} requests/s, ${memory(bare.pid!)}`);
    console.log(`   that is ${Math.round((own / possible) * 100)} % (aim: at least 50)`);
    bare.kill();

    const cancel = (id: string) => page.request.post(`/api/customer/cancel-case/${id}`);
    await cancel(caseId);
    const requests: number[] = [];
    const presses: number[] = [];
    for (let round = 0; round < 5; round++) {
      const start = performance.now();
      const id = await openCase(page, backend, patient);
      requests.push(performance.now() - start);
      await cancel(id);
      presses.push(await raiseSOS(page));
      await cancel(page.url().split("/").at(-1)!);
    }
    console.log('\n4. From "Confirm SOS" to the open case');
    console.log(`   ${Math.round(median(presses))} ms; the request alone ${Math.round(median(requests))} ms`);

    const endFlood = await flood(browser, backend);
    const waits: number[] = [];
    for (let round = 0; round < 40; round++) {
      const start = performance.now();
      const id = await openCase(page, backend, patient);
      waits.push(performance.now() - start);
      await cancel(id);
      await new Promise((resolve) => setTimeout(resolve, 50));
    }
    endFlood();
    console.log("\n5. An SOS while another account sends all it can");
    console.log(`   at most ${Math.round(Math.max(...waits))} ms (aim: at most 200)`);
  } finally {
    await browser.close();
    await backend.stop();
  }
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exitCode = 1;
});
