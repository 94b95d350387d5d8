import { router } from "expo-router";
import { ctx } from "expo-router/_ctx";
import { useEffect } from "react";
import { Platform } from "react-native";

export const HOME = "/main/home";

/** Groups add nothing to a path and may be named in it; a bracketed file takes any one segment. */
const patternOf = (file: string) => {
  const segments = file
    .replace(/^\.\//, "")
    .replace(/\.[jt]sx?$/, "")
    .split("/")
    .filter((segment) => segment !== "index")
    .map((segment) => {
      if (/^\(.+\)$/.test(segment)) return `(?:/${segment.replace(/[()]/g, "\\$&")})?`;
      return /^\[.+\]$/.test(segment) ? "/[^/]+" : `/${segment}`;
    });
  return new RegExp(`^${segments.join("")}/?$`);
};

const files: string[] = ctx.keys();
const home = patternOf("main/(tabs)/home");
const tabs = files.filter((file) => /\(tabs\)\/[^_]/.test(file)).map(patternOf);
const patterns = files.filter((file) => !/(_layout|\+[^/]*)\.[jt]sx?$/.test(file)).map(patternOf);

/** Whether a text that came from outside is the path of a screen that this app has. */
export const isAppPath = (path: unknown): path is string => {
  if (typeof path !== "string" || !/^\/(?![/\\])/.test(path)) return false;
  const screen = path.split(/[?#]/)[0]!;
  return patterns.some((pattern) => pattern.test(screen));
};

/** Opens a path that arrived as data: a notification's, a nudge's, an inbox item's. Anything else is ignored. */
export const openFromOutside = (path: unknown, params?: Record<string, string>) => {
  if (!isAppPath(path)) return console.warn("Ignored a route that is not of this app");
  if (tabs.some((tab) => tab.test(path))) return openTab(path);
  router.push(params ? { pathname: path, params } : path);
};

/** Back; a screen opened by its address has nothing beneath it, so the way back leads home. */
export const goBack = () => (router.canGoBack() ? router.back() : router.replace(HOME));

/** Back to the one home, closing what lies above it. */
export const goHome = () => router.dismissTo(HOME);

const CASE_SCREEN = "./main/case-status/[id].tsx";

/**
 * Opens a screen with the tab bar from one without. These lie together under all others: another bundle of them
 * on top would have a second home.
 */
export const openTab = (path: string) => {
  goHome();
  if (!home.test(path)) router.push(path);
};

/** Fetches the case screen's code ahead, so that opening a case downloads nothing. */
export const prepareCaseScreen = async () => {
  if (files.includes(CASE_SCREEN)) await ctx(CASE_SCREEN);
};

export const openCase = (caseId: string) =>
  router.push({ pathname: "/main/case-status/[id]", params: { id: caseId } });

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
