import { uploadOf } from "./recordUpload";

const page = (id: string, isPdf?: boolean) => ({ id, uri: `data:x;base64,${id}`, isPdf });
const day = new Date(2027, 0, 5);

test("all pages travel in one request, in their order", () => {
  const name = `Zidezu Document - ${day.toLocaleDateString()}`;
  const one = uploadOf("asha", [page("one")], day);
  expect(one).toMatchObject({ documentName: name, fileType: "image", documentData: "one", pageCount: 1 });
  expect(one.additionalPages).toBeUndefined();
  expect(uploadOf("asha", [page("one"), page("two"), page("three")], day)).toMatchObject({
    documentName: `${name} (3 pages)`,
    additionalPages: ["two", "three"],
  });
  expect(uploadOf("asha", [page("report", true)], day)).toMatchObject({ fileType: "pdf", isPdf: true });
});
