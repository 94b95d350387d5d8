import { readdirSync, readFileSync } from "node:fs";

const given = (file: string) =>
  [...readFileSync(`${__dirname}/${file}`, "utf8").matchAll(/^export (?:async )?(?:const|function) (\w+)/gm)]
    .map(([, name]) => name)
    .sort();

// Types are checked against the phone's file only, so what the browser's lacks would show up when it is called.
test.each(readdirSync(__dirname).filter((file) => file.endsWith(".web.ts")))(
  "%s gives a browser all that phones have",
  (file) => expect(given(file)).toEqual(given(file.replace(".web", ""))),
);
