import { readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { JSDOM, VirtualConsole } from "jsdom";
import { fontSize } from "@/platform/theme";

/**
 * Stands before the app: a button pressed before the app is there is pressed for it when it comes. Who had begun already
 * when the phone dropped the page waits for the app, which goes on where they were.
 */
export const beforeTheApp = `
for (const kind of ["click", "keydown"])
  addEventListener(kind, ({ target, key }) => {
    if (key ? key === "Enter" && target.matches("#painted input") : target.closest("#painted button"))
      document.querySelector("#painted button").setAttribute("aria-busy", "true");
  });
try {
  if (sessionStorage.length) document.getElementById("painted")?.remove();
} catch {}
`;

const withPainted = (page: string, markup: string) =>
  page.replace('<div id="root">', (root) => `<div id="painted">${markup}</div>${root}`);

/**
 * Runs the built app until it has drawn the login, and writes what it drew into a page: whoever comes for the first
 * time sees the login, and can begin to type, before the app has arrived.
 */
export async function paintLogin(dir: string, scripts: string[]) {
  const page = readFileSync(join(dir, "index.html"), "utf8");
  const said: unknown[] = [];
  const { window } = new JSDOM(withPainted(page, "").replace(/<script.*<\/script>/s, ""), {
    url: "http://localhost/",
    runScripts: "outside-only",
    pretendToBeVisual: true,
    virtualConsole: new VirtualConsole().on("error", (...line) => said.push(...line)),
  });
  const nothing = () => {};
  const { documentElement } = window.document;
  Object.defineProperties(documentElement, { clientWidth: { value: 390 }, clientHeight: { value: 844 } });
  documentElement.style.fontSize = "16px";
  Object.assign(window, {
    matchMedia: () => ({ matches: false, addListener: nothing, removeListener: nothing }),
    ResizeObserver: class {
      observe = nothing;
      unobserve = nothing;
      disconnect = nothing;
    },
    fetch: () => new Promise(nothing),
  });
  try {
    for (const script of scripts) window.eval(readFileSync(join(dir, script), "utf8"));
    const { document } = window;
    for (let waited = 0; !document.querySelector("#root input"); waited += 20) {
      if (waited > 30_000) throw new Error(`The login could not be drawn.\n${said.join("\n")}`);
      await new Promise((resolve) => setTimeout(resolve, 20));
    }
    const markup = document.getElementById("root")!.innerHTML.replace("<input ", "<input autofocus ");
    writeFileSync(
      join(dir, "login.html"),
      withPainted(page, markup).replace("</head>", `${styleOf(document, markup)}</head>`),
    );
  } finally {
    window.close();
  }
}

/** The toolkit's own style sheet, with the rules that this markup needs. The toolkit adds the others to it. */
const styleOf = (document: Document, markup: string) => {
  const id = "react-native-stylesheet";
  const { sheet } = document.getElementById(id) as HTMLStyleElement;
  const needed = [...sheet!.cssRules]
    .map(({ cssText }) => cssText)
    .filter((rule) => {
      const [, name] = rule.match(/^\.([\w-]+)/) ?? [];
      return !name || markup.includes(name);
    });
  // The app draws its texts as large as the browser's are set to be.
  const texts = needed.flatMap((rule) => {
    const [, name, property, size] = rule.match(/^(\.[\w-]+) {(font-size|line-height): ([\d.]+)px;}$/) ?? [];
    return name ? [`#painted ${name} {${property}: ${Number(size) / 16}rem;}`] : [];
  });
  return `<style id="${id}">${needed.join("\n")}</style><style>${texts.join("\n")}${own}</style>`;
};

/**
 * Over the app until it has drawn its own login in the same place. The opening page below is seen without JavaScript,
 * where it says what is missing, and in a magnified window, where the login looks different.
 */
const own = `
#painted { position: fixed; inset: 0; z-index: 1; display: flex; }
#painted input:not(:placeholder-shown) { font-size: ${fontSize.title / 16}rem; letter-spacing: 1px; }
#painted [aria-busy="true"] { opacity: 0.6; }
@media (scripting: none), (max-width: 18.7rem) { #painted { display: none; } }
`;
