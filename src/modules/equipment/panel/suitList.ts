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

/** The slots of the ordinary view: the clothes, 社稷 and 诛仙. */
const ordinarySlots = [EquipPosEnum.WUQI, EquipPosEnum.SJ_LONGZHU] as const;

interface Sets {
  readonly slots: readonly [first: number, last: number];
  readonly suits: readonly number[];
}

export const suitList = (kind: SuitKind, outfit: Outfit) => listedOf(specialSets[kind], outfit);
export const ordinarySuits = (outfit: Outfit) =>
  listedOf({ slots: ordinarySlots, suits: firstSuits(ordinarySlots) }, outfit);

/** Those that supersede no other. */
function firstSuits([first, last]: Sets['slots']): number[] {
  const { equipVos, suitVos } = Global.model.props;
  return Object.values(suitVos).flatMap(({ id, coverID, equipIds }) => {
    const slot = equipVos[equipIds[0]]?.poss[0];
    return !coverID && slot >= first && slot <= last ? Number(id) : [];
  });
}

/** A set's first suits, each replaced by the highest above it that is active, and followed by the one that comes next. */
function listedOf({ slots, suits }: Sets, outfit: Outfit): number[] {
  const { props } = Global.model;
  const set = outfit.within(slots[0], slots[1]);
  const list: number[] = [...suits];
  const begun = props.filtCoverSuitId(set.pieces.flatMap(props.suitsOf));
  const next = begun.map((id) => nextTo(id, set));
  for (const id of [...set.activeSuits.map((suit) => Number(suit.id)), ...next]) {
    const place = props.checkSuitCanCover(list, id);
    if (place < 0 || list.includes(id)) continue;
    const staysActive = set.isActive(list[place]) && !set.isActive(id);
    list.splice(place + Number(staysActive), Number(!staysActive), id);
  }
  return list;
}

/** The first step beyond what is active, on the way to a suit that he has begun; without an active one, that suit itself. */
function nextTo(goal: number, set: Outfit): number {
  const { suitVos } = Global.model.props;
  let next = goal;
  for (let id = goal; id && !set.isActive(id); id = Number(suitVos[id]?.coverID)) next = id;
  return Number(suitVos[next]?.coverID) ? next : goal;
}
