/*
 * Sets up gallery samples of both windows: one picks the second option, the other leaves the
 * choice open.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { ITEM_USE_AWARD, TREASURE_BOX_SELECT_ITEM } from './terms';

const BOX = 'I0500031';

/**
 * The window takes its stack and number from the model, so they are put there instead of being
 * passed.
 */
function openBoxes() {
  const { props } = Global.model;
  props.curLinkUsePropID = props.getItemByID(BOX)?.realId ?? '';
  props.userAllCount = 1;
}

export const windowSamples: WindowSamples = {
  // Only over the bag.
  [ITEM_USE_AWARD]: { storiesOnly: true },
  [TREASURE_BOX_SELECT_ITEM]: {
    commands: [`@item ${BOX} 2`],
    params: openBoxes,
    clicks: ['list_award[1]'],
  },
  TreasureBoxUnchosen: { of: TREASURE_BOX_SELECT_ITEM, commands: [`@item ${BOX} 2`], params: openBoxes },
};
