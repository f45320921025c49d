import * as usedLists from '../helpers/lists';
import * as requirements from '../helpers/requirements';
import * as usedShortcuts from '../helpers/shortcuts';
import * as usedTiles from '../helpers/tiles';
import * as lists from './lists';
import * as shortcuts from './shortcuts';
import * as tiles from './tiles';

/** The small helpers under one name. The game imports those that it uses one by one. */
export const Tools = {
  ...usedLists,
  ...requirements,
  ...usedShortcuts,
  ...usedTiles,
  ...lists,
  ...shortcuts,
  ...tiles,
};
