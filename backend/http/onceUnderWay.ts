/** For what takes a while: the same request, sent again before its answer, waits for that answer. */
export function onceUnderWay<Result>() {
  const underWay = new Map<string, Promise<Result>>();
  return async (key: string | undefined, work: () => Promise<Result>) => {
    if (!key) return work();
    const running = underWay.get(key) ?? work();
    underWay.set(key, running);
    try {
      return await running;
    } finally {
      underWay.delete(key);
    }
  };
}
