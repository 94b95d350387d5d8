interface InstallOffer extends Event {
  prompt(): Promise<unknown>;
  userChoice: Promise<unknown>;
}

let held: InstallOffer | undefined;

/** An iPad's browser says that it is a Mac's, but only it has a touch screen. */
export const isOnIPhone = () =>
  /iPhone|iPad|iPod/.test(navigator.userAgent) ||
  (/Macintosh/.test(navigator.userAgent) && navigator.maxTouchPoints > 1);

export const isInstalled = () =>
  window.matchMedia("(display-mode: standalone)").matches ||
  (navigator as { standalone?: boolean }).standalone === true;

/** The browser makes its offer once, soon after the page has loaded, whatever screen is open. */
export const holdInstallOffer = () =>
  window.addEventListener("beforeinstallprompt", (event) => {
    event.preventDefault();
    held = event as InstallOffer;
  });

/** An offer can be shown only once. */
export const showInstallOffer = async (): Promise<boolean> => {
  const offer = held;
  held = undefined;
  try {
    await offer?.prompt();
    await offer?.userChoice;
    return !!offer;
  } catch {
    return false;
  }
};
