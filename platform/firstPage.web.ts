/** The login as it was painted into the page, for whoever comes before the app has arrived. */
const painted = document.getElementById("painted");

export const isPainted = () => !!painted?.isConnected;

/** Gives way to the app's own login, and tells what was done in it until then. */
export const takePlace = () => {
  if (!painted?.isConnected) return undefined;
  painted.remove();
  return {
    typed: painted.querySelector("input")?.value ?? "",
    pressed: !!painted.querySelector("button[aria-busy=true]"),
  };
};
