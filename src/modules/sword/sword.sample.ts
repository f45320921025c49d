import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { soulSlots, swordPositions } from './tables';
import { SWORD_RATE_UP, SWORD_TIP } from './terms';

const [equipPos] = swordPositions;
const [pos] = soulSlots;

/** Of the first level that may fail. */
const CHANCY = 1;

export const windowSamples: WindowSamples = {
  [SWORD_RATE_UP]: {
    params: () => {
      const { sword } = Global.model;
      const level = sword.curSoulData(equipPos)?.find((soul) => soul.pos === pos)?.lv ?? 0;
      return { equipPos, pos, level: sword.stepOf(equipPos, pos, Math.max(level, CHANCY)) };
    },
  },
  [SWORD_TIP]: {
    params: () => {
      const { sword } = Global.model;
      const position = swordPositions.find((one) => !sword.curActivation(one)) ?? equipPos;
      return { position, ...sword.getUnlockCost(position) };
    },
  },
};
