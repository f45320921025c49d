/** What the browser refused to store: it lasts until the page closes. */
const memory = new Map<string, string>();

/** Texts that last between visits, where the browser allows it. */
export const storage = {
  get(key: string): string | undefined {
    return memory.get(key) ?? attempt(() => localStorage.getItem(key)) ?? undefined;
  },

  set(key: string, text: string): void {
    memory.set(key, text);
    attempt(() => {
      localStorage.setItem(key, text);
      memory.delete(key);
    });
  },

  remove(key: string): void {
    memory.delete(key);
    attempt(() => localStorage.removeItem(key));
  },
};

/** Without permission, without space or outside a page, every touch of the browser's store throws. */
function attempt<T>(action: () => T): T | undefined {
  try {
    return action();
  } catch {
    return undefined;
  }
}
