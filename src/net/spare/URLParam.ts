type Value = string | string[];

/** The arguments of an address. One that comes again gives the list of its values. */
export class URLParam {
  private readonly params = new Map<string, Value>();

  constructor(url: string) {
    for (const piece of url.split('?')[1]?.split('&') ?? []) {
      const [key, value = ''] = piece.split('=');
      const earlier = this.params.get(key);
      if (earlier === undefined) this.params.set(key, decoded(value || 'true'));
      else this.params.set(key, [earlier, value || 'true'].flat());
    }
  }

  getUrlParams(key: string): Value | undefined {
    return this.params.get(key);
  }
}

/** An escape that is no UTF-8 stays as it is written. */
function decoded(value: string): string {
  try {
    return decodeURI(value);
  } catch {
    return value;
  }
}
