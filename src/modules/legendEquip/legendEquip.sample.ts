import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import {
  FIRST_STEP,
  LegendEquipSuitTypeEnum,
  LEGEND_TIP,
  LEGEND_SUIT_TIP,
  LegendSuitActiveTip,
} from './terms';

const { LEFT } = LegendEquipSuitTypeEnum;

export const windowSamples: WindowSamples = {
  [LEGEND_TIP]: { params: () => Global.model.legendEquip.getCurZsLegendEquip(0)[0] },
  [LEGEND_SUIT_TIP]: { params: () => [0, LEFT] },
  [LegendSuitActiveTip]: {
    params: () => Global.model.legendEquip.getLegendEquipSuitVo(0, FIRST_STEP, LEFT),
  },
};
