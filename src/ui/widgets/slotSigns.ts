/*
 * Chooses the sign that an empty equipment slot shows. The table holds, for each sign, a shape and
 * the slots that belong to it, and signOfSlot searches it from the slot's side. Two signs have no
 * slots in the table: one is given by a range of numbers, the other is what remains.
 */
import { EquipPosEnum as Pos } from '../../core/EquipPosEnum';

/** The pictures "Common/slot_….png": each a shape of game-icons.net, and the slots that show it while empty. */
export const slotSigns = {
  weapon: ['broadsword', Pos.WUQI, Pos.LZ_WUQI, Pos.BAIHU_WUQI],
  armour: ['chest-armor', Pos.YIFU, Pos.LZ_YIFU, Pos.BAIHU_YIFU],
  bracer: [
    'bracers',
    Pos.HUSHOU1,
    Pos.LZ_HUWAN1,
    Pos.LZ_HUWAN2,
    Pos.NS_HUWAN1,
    Pos.NS_HUWAN2,
    Pos.BAIHU_SHOULIAN,
  ],
  legs: ['armored-pants', Pos.HUTUI, Pos.BAIHU_HUXI],
  belt: ['belt-armor', Pos.YAODAI, Pos.LZ_YAODAI, Pos.NS_YAODAI],
  helmet: [
    'samurai-helmet',
    Pos.TOUKUI,
    Pos.LZ_TOUKUI,
    Pos.NS_TOUKUI,
    Pos.BAIHU_MIANJIA,
    Pos.BAIHU_DOULI,
    Pos.BAIHU_TOUJIN,
  ],
  necklace: [
    'gem-pendant',
    Pos.XIANGLIAN,
    Pos.LZ_XIANGLIANG,
    Pos.NS_XIANGLIAN,
    Pos.SJ_YUPEI,
    Pos.BAIHU_DIAOZHUI,
  ],
  cloak: ['cape', Pos.PIFENG],
  ring: [
    'diamond-ring',
    Pos.JIEZHI2,
    Pos.LZ_JIEZHI1,
    Pos.LZ_JIEZHI2,
    Pos.NS_JIEZHI1,
    Pos.NS_JIEZHI2,
    Pos.TJ_MABI,
    Pos.TJ_HUSHEN,
  ],
  boots: ['boots', Pos.XIEZI, Pos.LZ_XIEZI, Pos.NS_XIEZI],
  shoulder: ['shoulder-armor', Pos.BAIHU_HUJIAN],
  shield: ['round-shield', Pos.GUARD, Pos.BAIHU_HUXIN],
  medal: ['medal', Pos.SJ_YUXI, Pos.SJ_HUFU, Pos.BAIHU_ZHANGU],
  sword: ['pointy-sword', Pos.ZX_ZXJ],
  ancientSword: ['ancient-sword', Pos.ZX_LXJ],
  runeSword: ['rune-sword', Pos.ZX_JXJ],
  stripedSword: ['striped-sword', Pos.ZX_XXJ],
  feather: ['feather'],
  charm: ['yin-yang'],
} as const satisfies Record<string, readonly [shape: string, ...slots: number[]]>;

export type SlotSign = keyof typeof slotSigns;

export function signOfSlot(slot: number): SlotSign {
  // Relies on the wing positions being numbered without strangers between the first and the last.
  if (slot >= Pos.WING_JIFAN && slot <= Pos.WING_SHENGLING) return 'feather';
  const signs = Object.keys(slotSigns) as SlotSign[];
  // The shape at the head of each row is compared too, but a string never equals a slot number.
  // HUTUI is found under legs; SJ_LONGZHU is in no row and becomes a charm.
  return signs.find((sign) => slotSigns[sign].some((one) => one === slot)) ?? 'charm';
}
