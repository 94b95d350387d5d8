import { createHash } from "node:crypto";
import { readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { runInNewContext } from "node:vm";
import { beforeTheApp } from "./firstPaint";

interface Module {
  id: number;
  code: string;
  /** What it imports: ids by their place in its list. */
  imports: Record<string, number>;
  /** The ids of the modules that it needs at once (`now`), and of those that it loads on demand (`later`). */
  now: number[];
  later: number[];
}

const scripts = "/_expo/static/js/web";
/** What several screens need and is smaller than this lies in one file, as it is not worth a request. */
const ownFileFrom = 20_000;

/** A built file is a list of `__d(function, id, imports)`, and may run some of them: other functions can read it. */
const read = (file: string) => {
  const modules: Module[] = [];
  /** The files in which the bundler put what is loaded later. */
  const names: Record<string, string> = {};
  const started: number[] = [];
  const define = (source: unknown, id: number, given: object) => {
    const { paths, ...imports } = { ...given } as Record<string, number> & { paths?: never };
    Object.assign(names, paths);
    const code = String(source);
    // It asks as in `r(d[1])(d[0],d.paths)`.
    const asked = new Set([...code.matchAll(/\(d\[(\d+)\],d\.paths\)/g)].map(([, place]) => place!));
    const [now, later] = [false, true].map((late) =>
      Object.keys(imports).flatMap((place) => (asked.has(place) === late ? [imports[place]!] : [])),
    ) as [number[], number[]];
    modules.push({ id, code, imports, now, later });
  };
  runInNewContext(readFileSync(file, "utf8"), { __d: define, __r: (id: number) => started.push(id) });
  return { modules, started, names };
};

/**
 * Loads what a screen needs, and tries until the network carries it: a screen whose loading fails would take the
 * whole app down. What has arrived is held back until all is there. The app runs whatever it can find, and what it
 * runs too early stays broken.
 */
const loader = (needs: Record<number, string[]>) => `(() => {
  const needs = ${JSON.stringify(needs)};
  const held = {};
  globalThis.__hold = (define) => { held[new URL(document.currentScript.src).pathname] = define; };
  let load;
  const getThrough = (path) =>
    load(path).catch(() => new Promise((again) => setTimeout(again, 2000)).then(() => getThrough(path)));
  const loadScreen = async (id) => {
    await Promise.all(needs[id].map(getThrough));
    for (const path of needs[id]) {
      held[path]?.();
      delete held[path];
    }
  };
  // The app names the real loader.
  Object.defineProperty(globalThis, "__loadBundleAsync", { get: () => loadScreen, set: (own) => { load = own; } });
})();
`;

/** All that must be there for some modules to run, what is imported before what imports it. */
const neededBy = (ids: number[], modules: Map<number, Module>, there: Iterable<number> = []) => {
  const known = new Set(there);
  const needed: number[] = [];
  const take = (id: number) => {
    if (known.has(id)) return;
    known.add(id);
    modules.get(id)?.now.forEach(take);
    needed.push(id);
  };
  ids.forEach(take);
  return needed;
};

/** The modules of the login, and of home and an open case. */
const firstViews = (modules: Map<number, Module>, started: number[]) => {
  const siteMap = [...modules.values()].find(({ code }) => code.includes('"./_layout.tsx"'))!;
  const screen = (route: string) =>
    siteMap.imports[siteMap.code.split(`"${route}"`)[1]!.match(/\(d\[(\d+)\],d\.paths\)/)![1]!]!;
  // The router asks every layout for its settings when it starts.
  const layouts = [...siteMap.code.matchAll(/"(\.\/[^"]*_layout\.tsx)"/g)].map(([, route]) => route!);
  return {
    login: new Set(neededBy([...started, ...["./index.tsx", ...layouts].map(screen)], modules)),
    next: ["./main/(tabs)/home.tsx", "./main/case-status/[id].tsx"].map(screen),
  };
};

/**
 * Whatever is loaded later has a file of its own, with all that nothing else needs. The rest lies together: what home
 * needs, and for other screens what the same ones need, unless that is little.
 */
const sortLater = (modules: Map<number, Module>, needs: Map<number, number[]>, home: Set<number>) => {
  const users = new Map<number, number[]>();
  for (const [user, needed] of needs)
    for (const id of needed) users.set(id, [...(users.get(id) ?? []), user]);

  const groups = new Map<string, Module[]>();
  const add = (group: string, more: Module[]) => groups.set(group, [...(groups.get(group) ?? []), ...more]);
  for (const [id, usedBy] of users)
    add(needs.has(id) ? `${id}` : home.has(id) ? "aroundHome" : usedBy.join(), [modules.get(id)!]);
  for (const [group, members] of groups) {
    const size = members.reduce((sum, { code }) => sum + code.length, 0);
    if (!group.includes(",") || size >= ownFileFrom) continue;
    groups.delete(group);
    add("common", members);
  }
  return groups;
};

/**
 * The bundler puts all that two screens share into one file, and loads that before the first view. This sorts the
 * modules anew, so that neither the login nor home grows with other screens. Gives the files of these two.
 */
export function arrangeFirstView(dir: string) {
  const built = readdirSync(join(dir, scripts));
  const runtime = built.find((name) => name.startsWith("__expo-metro-runtime"))!;
  const runtimeCode = readFileSync(join(dir, scripts, runtime), "utf8");
  const files = built.filter((name) => name !== runtime).map((name) => read(join(dir, scripts, name)));
  for (const name of built) rmSync(join(dir, scripts, name));

  const modules = new Map(files.flatMap((file) => file.modules.map((module) => [module.id, module])));
  const names: Record<string, string> = Object.assign({}, ...files.map((file) => file.names));
  const started = files.flatMap((file) => file.started);
  const { login, next } = firstViews(modules, started);
  const later = [...modules.values()].flatMap((module) => module.later).filter((id) => !login.has(id));
  const needs = new Map(later.map((id) => [id, neededBy([id], modules, login)]));

  const write = (name: string, code: string) => {
    const path = `${scripts}/${name}-${createHash("md5").update(code).digest("hex")}.js`;
    writeFileSync(join(dir, path), code);
    return path;
  };
  const textOf = ({ id, code, imports, later }: Module) => {
    const paths = Object.fromEntries(later.filter((one) => needs.has(one)).map((one) => [one, one]));
    return `__d(${code},${id},${JSON.stringify(later.length ? { ...imports, paths } : Object.values(imports))});`;
  };

  const fileOf = new Map<number, string>();
  const home = new Set(neededBy(next, modules, login));
  for (const [group, members] of sortLater(modules, needs, home)) {
    const name = names[group]?.match(/([^/]+)-\w+\.js$/)?.[1] ?? (group.includes(",") ? "shared" : group);
    const path = write(name, `__hold(() => {\n${members.map(textOf).join("\n")}\n});`);
    for (const { id } of members) fileOf.set(id, path);
  }
  const filesFor = (id: number) => [...new Set(needs.get(id)!.map((one) => fileOf.get(one)!))];

  const parts = Object.fromEntries([...needs.keys()].map((id) => [id, filesFor(id)]));
  const app = [...[...login].map((id) => textOf(modules.get(id)!)), ...started.map((id) => `__r(${id});`)];
  const first = [write("start", runtimeCode + loader(parts) + beforeTheApp), write("app", app.join("\n"))];
  const page = join(dir, "index.html");
  const html = readFileSync(page, "utf8").replace(/<script src="[^"]+" defer><\/script>/g, "");
  const tags = first.map((path) => `<script src="${path}" defer></script>`);
  writeFileSync(page, html.replace("</body>", `${tags.join("")}</body>`));
  return { login: first, home: [...new Set(next.flatMap(filesFor))] };
}
