import type { WindowLoader } from '../windows';

/** Pages that stand in the windows of other features than their own. They are `pageSize`, and take no parameter. */
export type SharedPage = 'BlessMediator' | 'OfflineRevenueMediator' | 'OfficialMediator';

const loaders = new Map<SharedPage, WindowLoader>();

/** In the door of the page's feature. */
export function lendPage(name: SharedPage, load: WindowLoader) {
  loaders.set(name, load);
}

/** An entry for the `pages` of a tabbed window. */
export const borrowPage = (name: SharedPage): WindowLoader | undefined => loaders.get(name);
