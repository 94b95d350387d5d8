/** A page that is loaded again has lost its memory, and is the same run to the person who looks at it. */
export const runMemory = (name: string) => ({
  read: () => sessionStorage.getItem(name),
  keep: (text: string) => sessionStorage.setItem(name, text),
  forget: () => sessionStorage.removeItem(name),
});
