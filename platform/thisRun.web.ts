/** A browser that may store nothing forbids even to ask. */
const whereAllowed = <T>(work: () => T) => {
  try {
    return work();
  } catch {
    return null;
  }
};

/** A page that is loaded again has lost its memory, and is the same run to the person who looks at it. */
export const runMemory = (name: string) => ({
  read: () => whereAllowed(() => sessionStorage.getItem(name)),
  keep: (text: string) => void whereAllowed(() => sessionStorage.setItem(name, text)),
  forget: () => void whereAllowed(() => sessionStorage.removeItem(name)),
});
