/** Texts that last between visits, where the browser allows it. */
export const storage = storeOf(() => localStorage);

/** Texts that last as long as the tab, also when its page is loaded anew. */
export const tabStorage = storeOf(() => sessionStorage);

function storeOf(area: () => Storage) {
  /** What the browser refused to store: it lasts until the page closes. */
  const memory = new Map<string, string>();
  return {
    get(key: string): string | undefined {
      return memory.get(key) ?? attempt(() => area().getItem(key)) ?? undefined;
    },

    set(key: string, text: string): void {
      memory.set(key, text);
      attempt(() => {
        area().setItem(key, text);
        memory.delete(key);
      });
    },

    remove(key: string): void {
      memory.delete(key);
      attempt(() => area().removeItem(key));
    },
  };
}

/** Without permission, without space or outside a page, every touch of the browser's store throws. */
function attempt<T>(action: () => T): T | undefined {
  try {
    return action();
  } catch {
    return undefined;
  }
}
