const KEY = "this_run";

/** A page that is loaded again has lost its memory, and is the same run to the person who looks at it. */
export const thisRun = {
  read: () => sessionStorage.getItem(KEY),
  keep: (text: string) => sessionStorage.setItem(KEY, text),
  forget: () => sessionStorage.removeItem(KEY),
};
