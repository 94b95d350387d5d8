/*
 * Exports the build of the web app as the default function.
 */
import { buildWebApp } from "../scripts/build";

export default buildWebApp;
