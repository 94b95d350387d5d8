/**
 * The service worker keeps every screen in the browser, so that the app opens without a network. It fetches them
 * once the first view stands, to leave a slow line to the login.
 */
const worker = process.env.NODE_ENV === "production" ? navigator.serviceWorker : undefined;

const whenIdle = () =>
  new Promise<void>((resolve) => {
    const wait = () => setTimeout(resolve, 1000);
    if (document.readyState === "complete") wait();
    else window.addEventListener("load", wait, { once: true });
  });

const untouched = () => navigator.userActivation?.hasBeenActive === false;

/** A newer version fetched while the app was last open starts now: nobody has begun anything in this one. */
const startNewest = (newest: ServiceWorker) => {
  worker?.addEventListener("controllerchange", () => untouched() && location.reload(), { once: true });
  newest.postMessage({ type: "SKIP_WAITING" });
};

const keepScreens = async () => {
  await whenIdle();
  const known = await worker?.getRegistration();
  if (!known?.waiting) await worker?.register("/worker.js");
  else if (untouched()) startNewest(known.waiting);
};

// Without it the app works all the same, as long as there is a network.
keepScreens().catch(() => {});
