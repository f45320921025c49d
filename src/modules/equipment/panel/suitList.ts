import { EquipPosEnum } from '../../../core/EquipPosEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import type { Outfit } from '../../bag/Outfit';

/** The sets of the special view: their slots, and the suits that the tip lists until higher ones take their places. */
export const specialSets = {
  [GameEnum.DRAGON_EQUIP]: {
    slots: [EquipPosEnum.LZ_WUQI, EquipPosEnum.LZ_XIEZI],
    suits: [402010, 402011, 402012],
    totem: 'Equipment/dragon.png',
  },
  [GameEnum.BAIHU_EQUIP]: {
    slots: [EquipPosEnum.BAIHU_WUQI, EquipPosEnum.BAIHU_HUXI],
    suits: [403001, 403002, 403003],
    totem: 'Equipment/tiger.png',
  },
} as const;

export type SuitKind = keyof typeof specialSets;

/** A set's three suits, each replaced by the highest above it that a worn piece belongs to. */
export function suitList(kind: SuitKind, outfit: Outfit): number[] {
  const { props } = Global.model;
  const { slots, suits } = specialSets[kind];
  const list: number[] = [...suits];
  const named = outfit.within(slots[0], slots[1]).pieces.flatMap(props.suitsOf);
  for (const id of props.filtCoverSuitId(named)) {
    const place = props.checkSuitCanCover(list, id);
    if (place >= 0) list[place] = id;
  }
  return list;
}
