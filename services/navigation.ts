import { router, useLocalSearchParams } from "expo-router";
import { ctx } from "expo-router/_ctx";
import { useEffect } from "react";
import { Platform } from "react-native";

export const HOME = "/main/home";

const files: string[] = ctx.keys();
const tabs = files.map((file) => file.match(/^\.\/main\/\(tabs\)\/([^_/.]+)/)?.[1]).filter(Boolean);

/** The tab that a path leads to, if any. The group of the tabs adds nothing to a path and may be named in it. */
const tabOf = (path: string) => {
  const name = path.match(/^\/main\/(?:\(tabs\)\/)?([^/?#]+)\/?(?:$|[?#])/)?.[1];
  return tabs.includes(name) ? name : undefined;
};

/**
 * Opens a path that arrived as data: a notification's, a nudge's, an inbox item's. What leads out of this app is
 * ignored; a path without a screen says so, as everywhere.
 */
export const openFromOutside = (path: unknown, params?: Record<string, string>) => {
  if (typeof path !== "string" || !/^\/(?![\s/\\])/.test(path))
    return console.warn("Ignored a route that is not of this app");
  if (tabOf(path)) return openTab(path);
  router.push(params ? { pathname: path, params } : path);
};

/** What the address of a screen says: a parameter that is empty, or given twice, says nothing. */
export const useParams = <Name extends string>(...names: Name[]) => {
  const given = useLocalSearchParams();
  return Object.fromEntries(
    names.map((name) => [name, typeof given[name] === "string" && given[name] ? given[name] : undefined]),
  ) as Partial<Record<Name, string>>;
};

/** Back; a screen opened by its address has nothing beneath it, so the way back leads home. */
export const goBack = () => (router.canGoBack() ? router.back() : router.replace(HOME));

/** Back to the one home, closing what lies above it. */
export const goHome = () => router.dismissTo(HOME);

/**
 * Opens a screen with the tab bar from one without. These lie together under all others: another bundle of them
 * on top would have a second home.
 */
export const openTab = (path: string) => {
  goHome();
  if (tabOf(path) !== "home") router.push(path);
};

/** Fetches a screen's code ahead, so that opening it downloads nothing. */
const prepare = (file: string) => async () => {
  if (files.includes(file)) await ctx(file);
};
export const prepareCaseScreen = prepare("./main/case-status/[id].tsx");
export const prepareHelplines = prepare("./main/mental-wellness/helplines.tsx");

export const openCase = (caseId: string) =>
  router.push({ pathname: "/main/case-status/[id]", params: { id: caseId } });

/** Opens the assistant's chat with a first message, which it sends by itself. */
export const askZivanta = (initialMessage: string) =>
  router.push({ pathname: "/main/dr-zivanta", params: { initialMessage } });

/**
 * The router can miss to note which screen the first entry of the browser's history belongs to; the browser's
 * back button then draws that screen anew, and what was typed there is gone. Any change makes it note that again.
 */
export const useFirstScreenStays = () =>
  useEffect(() => {
    if (Platform.OS !== "web") return;
    const timer = setTimeout(() => router.setParams({}));
    return () => clearTimeout(timer);
  }, []);
