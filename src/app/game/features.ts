import type { Contributions } from '../../core/contributions';
import type { ModelClasses } from '../../core/ModelFacade';
import { TabBaseModel } from '../../core/tables/TabBaseModel';
import type { WindowLoader } from '../../ui/windows';
import { type Feature, inOrder, type Moment, tell, together } from './Feature';

const doors = import.meta.glob<Feature>('../../modules/*/feature.ts', { eager: true });
const features = inOrder(
  new Map(Object.entries(doors).map(([path, door]) => [path.split('/').at(-2)!, door])),
);
const { models, windows, pages, ...lists } = together(features);

/** The classes behind `Global.model`, from the player's login on. The gallery of windows uses them, too. */
export const gameModels = { tabBase: TabBaseModel, ...models } as ModelClasses;

/** The game's windows: a name and where the code is, so that each comes when it is first shown. */
export const gameWindows = windows as Record<string, WindowLoader>;

export const gamePages = pages as Record<string, WindowLoader>;

export const gameContributions = lists as Partial<Contributions>;

export const tellFeatures = (moment: Moment) => tell(features, moment);
