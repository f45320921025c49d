/*
 * Supplies samples of the wing windows and a ready server message about the player's wing. `told`
 * takes its level and pill from the loaded tables, so these must be filled before it runs.
 */
import { create } from '@bufbuild/protobuf';
import { SC1685_ViewWingsInfoSchema } from '#proto/wings';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { wearSuit } from '../../ui/testing/dressed';
import { UIEnum } from '../../ui/UIEnum';
import { WingDrugsItemMediator } from './pills/WingDrugsItemMediator';

export const windowSamples: WindowSamples = {
  WingDrugs: { type: WingDrugsItemMediator },
  [UIEnum.WING_SUIT_TIPS]: { params: () => [[403050, 403051], false] },
  WingSuitWorn: {
    of: UIEnum.WING_SUIT_TIPS,
    withoutRealm: true,
    // Dresses the player first, then gives the same parameters as the sample before it.
    params() {
      wearSuit(403050);
      return [[403050, 403051], false];
    },
  },
};

/** In the midst of the third grade, and still with the look of the second. */
export const told: Told = () => {
  const { wingBaseData, pills } = Global.model.wing;
  // The `!` relies on a row with grade 3 and star 4; without one the destructuring throws.
  const {
    id,
    grade: level,
    star,
  } = Object.values(wingBaseData).find(({ grade, star }) => grade === 3 && star === 4)!;
  return [
    create(SC1685_ViewWingsInfoSchema, {
      wingData: [{ orderBy: 1, id, level, star, putOn: 2 }],
      danYaoData: [{ key: pills[0], value: 2 }],
      activeSlots: [1],
    }),
  ];
};
