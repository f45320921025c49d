import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { FIRST_STEP, LegendEquipSuitTypeEnum } from './terms';

const { LEFT } = LegendEquipSuitTypeEnum;

export const windowSamples: WindowSamples = {
  [UIEnum.LEGEND_TIP]: { params: () => Global.model.legendEquip.getCurZsLegendEquip(0)[0] },
  [UIEnum.LEGEND_SUIT_TIP]: { params: () => [0, LEFT] },
  [UIEnum.LegendSuitActiveTip]: {
    params: () => Global.model.legendEquip.getLegendEquipSuitVo(0, FIRST_STEP, LEFT),
  },
};
