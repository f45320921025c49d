import { warnMissing } from '../kit/host/warnMissing';
import type { ParamsOf, WindowClass } from './UIBase';
import type { Windows } from './UIEnum';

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

/** Pages that features lend to the windows of others, by the names of their classes. */
const lentPages = new Map<string, WindowLoader>();

export function registerPages(table: Record<string, WindowLoader>) {
  for (const [name, load] of Object.entries(table)) lentPages.set(name, load);
}

/** A page of another feature, for the `pages` of a window. */
export function lentPage(name: string): WindowLoader | undefined {
  const load = lentPages.get(name);
  if (!load) warnMissing('page', name);
  return load;
}

/** The names of all windows: each feature's door adds its own. */
export type WindowName = keyof Windows;

declare const unchecked: unique symbol;
type UncheckedName = string & { readonly [unchecked]: true };

/**
 * For a name that only a table, a link or a page's class tells: `UIManager.show(anyWindow(row.window))`. The compiler
 * cannot know whether there is such a window.
 */
export const anyWindow = (name: string) => name as UncheckedName;

export type AnyWindow = WindowName | UncheckedName;

/** What the window of that name is shown with. */
export type ParamsByName<N extends string> = N extends keyof Windows
  ? ParamsOf<Windows[N]>
  : [params?: unknown];

declare module '../core/contributions' {
  interface Contributions {
    /** Windows without an atlas of their own: nothing is loaded for them but their code. */
    ignoreLoad: readonly WindowName[];
  }
}
