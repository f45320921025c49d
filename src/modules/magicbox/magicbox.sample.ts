/*
 * Prepares the gallery's sample of the window: a command for two boxes, and the id of the owned
 * one as the item in use.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { MAGIC_BOX } from './terms';

const BOX = 'I2510001';

export const windowSamples: WindowSamples = {
  [MAGIC_BOX]: {
    commands: [`@item ${BOX} 2`],
    params: () => {
      const { props } = Global.model;
      props.curLinkUsePropID = props.getItemByID(BOX)?.realId ?? '';
    },
  },
};
