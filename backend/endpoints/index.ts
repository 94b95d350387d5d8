import type { Family } from "../server";
import { account } from "./account";
import { auth } from "./auth";
import { corporate } from "./corporate";
import { customer } from "./customer";
import { live } from "./live";

/** Every endpoint family that the backend answers. */
export const families: Family[] = [live, auth, customer, corporate, account];
