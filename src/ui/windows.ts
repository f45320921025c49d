import type { WindowClass } from './UIBase';

/** Fetches the code of a window. */
export type WindowLoader = () => Promise<WindowClass>;

/**
 * The windows that can be opened by name: the name and where the code is. A window's code comes with its
 * pictures when it is first asked for. A later registration replaces the earlier.
 */
export const windows = new Map<string, WindowLoader>();

/** `registerWindows({ [UIEnum.BAG]: async () => (await import('../modules/bag/BagModule')).BagModule })` */
export function registerWindows(table: Record<string, WindowLoader>) {
  for (const [name, load] of Object.entries(table)) windows.set(name, load);
}
