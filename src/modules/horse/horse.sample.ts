import { create } from '@bufbuild/protobuf';
import {
  SC1174_HorsePanelInfoSchema,
  SC1177_SkinPanelInfoSchema,
  SC1178_HorseSuitInfoSchema,
} from '#proto/horse';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { HorseAttrFlutterSp } from './suit/HorseAttrFlutterSp';

export const windowSamples: WindowSamples = {
  HorseAttrFlutter: { type: HorseAttrFlutterSp, params: () => ({ level: 3, params: [0.012, 0.006, 0.009] }) },
};

/**
 * He rides the first mount, which is on its way up, has a second at its top, and a skin. Of their suit he has
 * two nodes, and the third is due.
 */
export const told: Told = () => {
  const { horseList, horseSkinList } = Global.model.horse;
  const [first, second] = horseList.keys;
  const rows = Object.values(Global.model.tabBase.tbHorseBaseData);
  const suit = Object.values(Global.model.tabBase.tbHorseSuitData);
  const rowsOf = (horse: number) => rows.filter(({ horseId }) => horseId === horse);
  return [
    create(SC1174_HorsePanelInfoSchema, {
      equippedHorseType: first,
      activatedHorseInfos: [
        { horseId: rowsOf(first)[12].id, progress: 5 },
        { horseId: rowsOf(second).at(-1)!.id },
      ],
    }),
    create(SC1177_SkinPanelInfoSchema, { activatedSkinIds: horseSkinList.keys.slice(0, 1) }),
    create(SC1178_HorseSuitInfoSchema, { activatedId: suit[1].id, totalLv: suit[2].grade }),
  ];
};
