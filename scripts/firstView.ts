import { createHash } from "node:crypto";
import { readFileSync, rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { runInNewContext } from "node:vm";

interface Module {
  id: number;
  code: string;
  /** What it imports: ids by their place in the list. */
  imports: Record<string, number>;
  /** The files of those imports that are loaded only when asked for. */
  files: Record<string, string>;
}

/** A built file is a list of `__d(function, id, imports)`: running it with another `__d` reads it. */
const modulesIn = (file: string) => {
  const modules: Module[] = [];
  const define = (code: unknown, id: number, given: object) => {
    const { paths: files = {}, ...imports } = { ...given } as Record<string, number> & { paths?: never };
    modules.push({ id, code: String(code), imports, files });
  };
  runInNewContext(readFileSync(file, "utf8"), { __d: define, __r: () => {} });
  return modules;
};

const textOf = ({ id, code, imports, files }: Module) =>
  `__d(${code},${id},${JSON.stringify({ ...imports, paths: files })});`;

/** The ids of imports that are loaded only when asked for, as `r(d[1])(d[0],d.paths)`. */
const askedFor = ({ code, imports }: Module) =>
  [...code.matchAll(/\(d\[(\d+)\],d\.paths\)/g)].map(([, place]) => imports[place!]!);

/**
 * Fetches the rest with the first screen that may need it, and tries until the network carries it: a screen whose
 * loading fails would take the whole app down. Stands before the app, which names the real loader.
 */
const loadRestFirst = (rest: string) => `(() => {
  let load, loaded;
  const getThrough = (path) =>
    load(path).catch(() => new Promise((again) => setTimeout(again, 2000)).then(() => getThrough(path)));
  const loadScreen = (path) => {
    document.head.append(Object.assign(document.createElement("link"), { rel: "preload", as: "script", href: path }));
    return (loaded ??= getThrough("${rest}")).then(() => getThrough(path));
  };
  Object.defineProperty(globalThis, "__loadBundleAsync", { get: () => loadScreen, set: (own) => { load = own; } });
})();
`;

/**
 * The bundler puts every module that two screens share into one file and loads that before the first view; the
 * login's own files come after it, one by one. This makes one file of just what the login needs, and one of the rest.
 * Gives the files that are wanted next: for home, and for an SOS raised there.
 */
export function arrangeFirstView(dir: string) {
  const page = join(dir, "index.html");
  const html = readFileSync(page, "utf8");
  const scripts = [...html.matchAll(/<script src="([^"]+)" defer>/g)].map(([, src]) => src!);
  const shared = scripts.find((src) => src.includes("/__common-"))!;
  const app = modulesIn(join(dir, scripts.at(-1)!));

  const siteMap = app.find(({ code }) => code.includes('"./_layout.tsx"'))!;
  const screen = (route: string) => {
    const place = siteMap.code.split(`"${route}"`)[1]!.match(/\(d\[(\d+)\],d\.paths\)/)![1]!;
    const id = siteMap.imports[place]!;
    return { id, file: siteMap.files[id]! };
  };
  // The router asks every layout for its settings when it starts.
  const layouts = [...siteMap.code.matchAll(/"(\.\/[^"]*_layout\.tsx)"/g)].map(([, route]) => route!);
  const login = ["./index.tsx", ...layouts].map(screen);
  const replaced = [shared, ...login.map(({ file }) => file)];

  const later = new Map(
    replaced.flatMap((file) => modulesIn(join(dir, file))).map((module) => [module.id, module]),
  );
  const early: Module[] = [];
  const take = (id: number) => {
    const module = later.get(id);
    if (!module) return;
    later.delete(id);
    early.push(module);
    const lazy = askedFor(module);
    for (const imported of Object.values(module.imports)) if (!lazy.includes(imported)) take(imported);
  };
  for (const { imports } of app) Object.values(imports).forEach(take);
  for (const { id } of login) take(id);

  const write = (name: string, modules: Iterable<Module>, before = "") => {
    const code = before + [...modules].map(textOf).join("\n");
    const path = `/_expo/static/js/web/${name}-${createHash("md5").update(code).digest("hex")}.js`;
    writeFileSync(join(dir, path), code);
    return path;
  };
  const rest = write("rest", later.values());
  for (const module of early) for (const id of askedFor(module)) if (later.has(id)) module.files[id] = rest;
  writeFileSync(page, html.replace(shared, write("first", early, loadRestFirst(rest))));
  for (const file of replaced) rmSync(join(dir, file));
  return [rest, screen("./main/(tabs)/home.tsx").file, screen("./main/case-status/[id].tsx").file];
}
