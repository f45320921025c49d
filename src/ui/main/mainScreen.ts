import type { CopyKinds } from '../copy/CopyBase';
import type { MainPart, Tracker } from './MainPart';
import type { MenuButtonKind } from './MenuButtonKind';

/** What the features bring to the main screen through their doors. */
export interface MainScreenAdditions {
  readonly mainParts?: readonly MainPart[];
  readonly trackers?: readonly Tracker[];
  readonly copyKinds?: CopyKinds;
  /** By the window that the buttons' rows open (`modName`). */
  readonly menuButtons?: Record<string, MenuButtonKind>;
}

/** Those of all features together; the start-up fills it. */
export const mainScreen: Required<MainScreenAdditions> = {
  mainParts: [],
  trackers: [],
  copyKinds: {},
  menuButtons: {},
};
