/** Objects put aside for their next use, by the name of their kind. */
class Pool {
  private readonly kinds = new Map<string, Set<object>>();

  /** An object that was put back, or nothing when there is none. It is as its last user left it. */
  take<T extends object>(kind: string): T | undefined {
    const objects = this.kinds.get(kind);
    const object = objects?.values().next().value as T | undefined;
    if (object) objects!.delete(object);
    return object;
  }

  /** An object that is put back twice is still handed out once. */
  put(kind: string, object: object): void {
    const objects = this.kinds.get(kind);
    if (objects) objects.add(object);
    else this.kinds.set(kind, new Set([object]));
  }
}

export const pool = new Pool();
