/*
 * Checks ages against a fixed day, so the results never depend on the calendar.
 */
import { ageOf } from "./profile";

/**
 * Somebody born on 12/08/1992 turns 35 tomorrow and is still 34.
 */
const today = "2027-08-11";
test.each([
  [{ dateOfBirth: "11/08/1992" }, 35],
  [{ dateOfBirth: "12/08/1992" }, 34],
  [{ dateOfBirth: "01/09/1992" }, 34],
  [{ dateOfBirth: "11/08/1992", age: 0 }, 35],
  [{ dateOfBirth: "11/08/1992", age: 40 }, 40],
  [{ dateOfBirth: "August 1992" }, undefined],
  [{ dateOfBirth: "11/08/2030" }, undefined],
  [{}, undefined],
])("the age of %p is %p", (info, age) => expect(ageOf(info, today)).toBe(age));
