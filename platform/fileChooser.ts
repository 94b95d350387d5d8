interface Options {
  /** As in "image/*". */
  accept: string;
  multiple?: boolean;
  capture?: "environment";
}

/** The browser's own dialog for files; an empty list for a person who changes their mind. */
export const chooseFiles = (options: Options) =>
  new Promise<File[]>((resolve) => {
    const input = document.createElement("input");
    input.type = "file";
    Object.assign(input, options);
    input.onchange = () => resolve([...(input.files ?? [])]);
    input.oncancel = () => resolve([]);
    input.click();
  });
