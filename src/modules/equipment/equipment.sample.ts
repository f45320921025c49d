import { create } from '@bufbuild/protobuf';
import { PlayerInfoSchema } from '#proto/player';
import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { GET_EQUIPMENTCOLLECTION_RESULT } from './terms';

export const windowSamples: WindowSamples = {
  EquipmentSpecial: { of: UIEnum.EQUIPMENT, clicks: ['btn_special'] },
  [UIEnum.VIEW_PLAYER_INFO]: {
    params() {
      const grown = { fenghaoLv: 3, zhandouli: 128_600, wingLv: 25, shuangRen: { level: 2, star: 3 } };
      const record = { viewName: '沈青崖', lv: 86, vocation: 2, sex: 1, ...grown };
      Global.model.viewPlayer.viewPlayerInfoResult(create(PlayerInfoSchema, record));
    },
  },
  [GET_EQUIPMENTCOLLECTION_RESULT]: {
    params() {
      const { equipment } = Global.model;
      [equipment.ecDataResult] = equipment.equipmentCollectVos;
    },
  },
};
