const isPhone = () => /Android|iPhone/i.test(navigator.userAgent);

/** A computer takes links to the dialler or the message app without a word and does nothing: that counts as false. */
export const openLink = async (url: string): Promise<boolean> => {
  if (!/^https?:/i.test(url)) {
    if (isPhone()) {
      // The page stays: nobody who calls for help is asked whether to leave it.
      const unasked = (event: Event) => event.stopImmediatePropagation();
      addEventListener("beforeunload", unasked, true);
      window.location.assign(url);
      setTimeout(() => removeEventListener("beforeunload", unasked, true), 1000);
    }
    return isPhone();
  }
  const opened = window.open(url, "_blank");
  if (opened) opened.opener = null;
  return !!opened;
};

/** A page cannot open the browser's settings. */
export const openSettings = async () => false;
