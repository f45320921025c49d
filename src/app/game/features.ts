import type { ModelClasses } from '../../core/ModelFacade';
import { TabBaseModel } from '../../core/tables/TabBaseModel';
import type { MainScreenAdditions } from '../../ui/main/mainScreen';
import type { WindowLoader } from '../../ui/windows';
import { type Feature, inOrder, type Moment, tell } from './Feature';

const doors = import.meta.glob<Feature>('../../modules/*/feature.ts', { eager: true });
const features = inOrder(
  new Map(Object.entries(doors).map(([path, door]) => [path.split('/').at(-2)!, door])),
);

/** One part of all features together. Two of them must not claim one name: the later would win in silence. */
function gather<T>(part: (feature: Feature) => Record<string, T> | undefined): Record<string, T> {
  const all: Record<string, T> = {};
  for (const [folder, feature] of features) {
    for (const [name, value] of Object.entries(part(feature) ?? {})) {
      if (name in all) throw new Error(`"${name}" of the feature ${folder} is declared by another one, too`);
      all[name] = value;
    }
  }
  return all;
}

/** The classes behind `Global.model`, from the player's login on. The gallery of windows uses them, too. */
export const gameModels: ModelClasses = { tabBase: TabBaseModel, ...gather((feature) => feature.models) };

/** The game's windows: a name and where the code is, so that each comes when it is first shown. */
export const gameWindows: Record<string, WindowLoader> = gather((feature) => feature.windows);

export const gamePages: Record<string, WindowLoader> = gather((feature) => feature.pages);

export const gameMainScreen: Required<MainScreenAdditions> = {
  mainParts: [...features.values()].flatMap((feature) => feature.mainParts ?? []),
  trackers: [...features.values()].flatMap((feature) => feature.trackers ?? []),
  copyKinds: gather((feature) => feature.copyKinds),
  menuButtons: gather((feature) => feature.menuButtons),
};

export const tellFeatures = (moment: Moment) => tell(features, moment);
