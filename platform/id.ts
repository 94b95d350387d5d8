/** An id made on this device: the time, and nine random characters. */
export const newId = (joint = "-") =>
  `${Date.now()}${joint}${Math.random().toString(36).slice(2, 11).padEnd(9, "0")}`;
