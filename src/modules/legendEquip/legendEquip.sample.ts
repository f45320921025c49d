/*
 * Supplies sample data for the legend windows and a sample server message with pieces in different
 * states. It takes its slots from the tables, so it follows them when they change.
 */
import { create } from '@bufbuild/protobuf';
import { SC1951_LegendInfoSchema } from '#proto/legend';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import {
  FIRST_STEP,
  LegendEquipSuitTypeEnum,
  LEGEND_TIP,
  LEGEND_SUIT_TIP,
  LegendSuitActiveTip,
  LEGEND_STEPS,
} from './terms';

const { LEFT } = LegendEquipSuitTypeEnum;

/**
 * The parameters are functions, so the model is read when a sample is asked for and not at import.
 */
export const windowSamples: WindowSamples = {
  [LEGEND_TIP]: { params: () => Global.model.legendEquip.getCurZsLegendEquip(0)[0] },
  [LEGEND_SUIT_TIP]: { params: () => [0, LEFT] },
  [LegendSuitActiveTip]: {
    params: () => Global.model.legendEquip.getLegendEquipSuitVo(0, FIRST_STEP, LEFT),
  },
};

/** The first piece has risen, the second is new, the third is at its top, and the others aren't his yet. */
export const told: Told = () => {
  const slots = Global.model.legendEquip.getCurZsLegendEquip(0).map(({ equipPos }) => equipPos);
  // Steps 4, 3 and 6, given to the three lowest slots in this order.
  const steps = [LEGEND_STEPS[1], FIRST_STEP, LEGEND_STEPS.at(-1)];
  const LegendEquipInfo = steps.map((value, i) => ({ key: slots[i], value }));
  // `type` is left unset, so LegendProxy doesn't treat this as a raise and no tier is announced.
  return [create(SC1951_LegendInfoSchema, { LegendEquipInfo1: [{ zhuansheng: 0, LegendEquipInfo }] })];
};
