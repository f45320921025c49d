/*
 * Provides the gallery with forging windows to show and with the server messages that fill them.
 * The samples name the window, the outfit and the opening parameters, while told builds the star
 * and soul levels that the pages then draw.
 */
import { create } from '@bufbuild/protobuf';
import { SC1233_CastingSoulPosInfoSchema } from '#proto/equippos';
import { SC1251_RisingStarInfoSchema } from '#proto/risingstar';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { dressed, Outfit } from '../../ui/testing/dressed';
import { UIEnum } from '../../ui/UIEnum';
import { SuccessKind } from './Success';
import { FORGING_TIPS, FORGING_SUPER_STAR } from './terms';

export const windowSamples: WindowSamples = {
  ForgingWorn: { of: UIEnum.FORGING, ...dressed(Outfit.PLAIN) },
  ForgingBest: { of: UIEnum.FORGING, ...dressed(Outfit.BEST) },
  [FORGING_SUPER_STAR]: { params: () => ({ rebirths: 0, slot: EquipPosEnum.WUQI }) },
  [FORGING_TIPS]: { params: () => [SuccessKind.CASTING_SOUL, EquipPosEnum.WUQI, 0, 5] },
};

/** No two slots are alike: some have stars, and some of these are super stars. */
export const told: Told = () => {
  const { WUQI, YIFU, TOUKUI, XIANGLIAN } = EquipPosEnum;
  // YIFU has stars but no super star, and TOUKUI has as many of one as of the other.
  const posStarMap = [
    { pos: WUQI, star: 3, holyStar: 1 },
    { pos: YIFU, star: 2 },
    { pos: TOUKUI, star: 5, holyStar: 5 },
  ];
  // Not the same slots as above: TOUKUI has stars but no soul level, XIANGLIAN the reverse.
  const equipPosMap = [
    { key: WUQI, value: 12 },
    { key: YIFU, value: 4 },
    { key: XIANGLIAN, value: 9 },
  ];
  return [
    create(SC1251_RisingStarInfoSchema, { risingStarInfo: [{ posStarMap }] }),
    create(SC1233_CastingSoulPosInfoSchema, { strengthenInfo: [{ equipPosMap }] }),
  ];
};
