import { EquipPosEnum } from '../../../core/EquipPosEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { UIEnum } from '../../../ui/UIEnum';
import type { Outfit } from '../../bag/Outfit';

/**
 * The sets of the special view: their slots, the window that has pieces for them, and the suits that the tip lists until higher
 * ones take their places.
 */
export const specialSets = {
  [GameEnum.DRAGON_EQUIP]: {
    slots: [EquipPosEnum.LZ_WUQI, EquipPosEnum.LZ_XIEZI],
    suits: [402010, 402011, 402012],
    totem: 'Equipment/dragon.png',
    source: UIEnum.DRAGONEQUIP,
  },
  [GameEnum.BAIHU_EQUIP]: {
    slots: [EquipPosEnum.BAIHU_WUQI, EquipPosEnum.BAIHU_HUXI],
    suits: [403001, 403002, 403003],
    totem: 'Equipment/tiger.png',
    source: UIEnum.SHOP,
  },
} as const;

export type SuitKind = keyof typeof specialSets;

/** The same of the ordinary view: the clothes, 社稷 and 诛仙. */
const ordinarySets = { slots: [EquipPosEnum.WUQI, EquipPosEnum.SJ_LONGZHU], suits: [101, 201, 202] } as const;

export const suitList = (kind: SuitKind, outfit: Outfit) =>
  Global.model.props.listSuits(specialSets[kind], outfit);
export const ordinarySuits = (outfit: Outfit) => Global.model.props.listSuits(ordinarySets, outfit);
