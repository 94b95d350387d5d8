import * as database from "idb-keyval";

/** `localStorage` is small, and holds the page up for as long as it writes. */
export const answerStore = database;
