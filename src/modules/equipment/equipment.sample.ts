import { create } from '@bufbuild/protobuf';
import { PlayerInfoSchema, SC799_ViewPlayerInfoSchema } from '#proto/player';
import type { Told } from '../../app/gallery/spokenRealm';
import type { WindowSamples } from '../../app/gallery/windowSamples';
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

/** So that the pages about him that other windows have needn't wait for his own. */
export const told: Told = () => [create(SC799_ViewPlayerInfoSchema, { playerInfo: viewed() })];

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
