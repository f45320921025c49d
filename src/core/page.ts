/** A global of the hosting page, the keys of "game_config.json" among them; nothing when it has none. */
export function pageValue(name: string): unknown {
  return (globalThis as Record<string, unknown>)[name];
}

/** A global of the page as text; an empty one when it has none. */
export function pageSetting(name: string): string {
  return String(pageValue(name) ?? '');
}

/** A function that the hosting page may offer, such as its usage report. */
export function pageFunction(name: string): ((...args: unknown[]) => unknown) | undefined {
  const value = pageValue(name);
  return typeof value === 'function' ? (value as (...args: unknown[]) => unknown) : undefined;
}

/**
 * The arguments of an address, as they are written there: no percent-decoding, the last of a repeated name
 * counts, and one without "=" is "true".
 */
export function readUrlArguments(address: string): Record<string, string> {
  const args: Record<string, string> = {};
  for (const piece of address.split('#')[0].split('?')[1]?.split('&') ?? []) {
    const cut = piece.indexOf('=');
    if (cut < 0) args[piece] = 'true';
    else args[piece.slice(0, cut)] = piece.slice(cut + 1);
  }
  return args;
}

/** An argument of the page's own address, or an empty text. */
export function urlArgument(name: string): string {
  return readUrlArguments(globalThis.location?.href ?? '')[name] ?? '';
}

/** Opens a web address, which may be relative to the page's own. Any other kind of address could run code here. */
export function openInNewPage(address: string | undefined) {
  const url = address && Object.assign(document.createElement('a'), { href: address }).href;
  if (url && /^https?:\/\//.test(url)) window.open(url, '_blank', 'noopener');
}
