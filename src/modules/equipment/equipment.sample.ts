import { create } from '@bufbuild/protobuf';
import { SC1960_EquipmentCollectInfoSchema } from '#proto/item';
import { PlayerInfoSchema, SC799_ViewPlayerInfoSchema } from '#proto/player';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { dressed, Outfit, outfitOf } from '../../ui/testing/dressed';
import { UIEnum } from '../../ui/UIEnum';
import { GET_EQUIPMENTCOLLECTION_RESULT } from './terms';

/** He has come to the top of everything. */
const viewed = () =>
  create(PlayerInfoSchema, {
    id: 'rich',
    viewName: '金满堂',
    lv: 86,
    vocation: 2,
    sex: 1,
    fenghaoLv: 3,
    zhandouli: 128_600,
    wingLv: 25,
    shuangRen: { level: 2, star: 3 },
    shenweiLv: Global.model.godPower.getMaxLv(),
    heroEquip1: outfitOf(Outfit.BEST),
  });

/** The first stage is complete, and the next has the pieces for a step. */
function collected() {
  const [done, due] = Global.model.equipment.equipmentCollectVos;
  const stages = [
    { id: done.id, progress: 10, equipIds: done.requiredItems },
    { id: due.id, progress: 0, equipIds: due.requiredItems.slice(0, 5) },
  ];
  return create(SC1960_EquipmentCollectInfoSchema, { dataList: stages });
}

export const told: Told = () => [
  // So that the pages about him that other windows have needn't wait for his own.
  create(SC799_ViewPlayerInfoSchema, { playerInfo: viewed() }),
  collected(),
];

export const windowSamples: WindowSamples = {
  EquipmentWorn: { of: UIEnum.EQUIPMENT, ...dressed(Outfit.PLAIN) },
  EquipmentSpecial: { of: UIEnum.EQUIPMENT, clicks: ['btn_special'] },
  [UIEnum.VIEW_PLAYER_INFO]: { params: () => Global.model.viewPlayer.viewPlayerInfoResult(viewed()) },
  [GET_EQUIPMENTCOLLECTION_RESULT]: {
    params() {
      const { equipment } = Global.model;
      [equipment.ecDataResult] = equipment.equipmentCollectVos;
    },
  },
};
