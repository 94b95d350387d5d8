/** Installing the browser app. On a phone this is the app itself, and there is nothing to install. */

/** Whether this is an iPhone's browser, where people add the app to the home screen by hand. */
export const isOnIPhone = () => false;

/** Whether the page runs inside the installed browser app. */
export const isInstalled = () => false;

/** Holds back the browser's offer to install the app until somebody asks for it. */
export const holdInstallOffer = () => {};

/** Shows the held offer and waits for the answer; false when there is none to show. */
export const showInstallOffer = async (): Promise<boolean> => false;
