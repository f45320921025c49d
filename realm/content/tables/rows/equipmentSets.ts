import { PropertyType } from '../../../../src/core/attributes/PropertyType';
import { EquipPosEnum } from '../../../../src/core/EquipPosEnum';
import { GameEnum } from '../../../../src/core/GameEnum';
import type { EquipVo } from '../../../../src/core/tables/EquipVo';
import type { Row } from '../../../../src/core/tables/record';
import type { SuitVo } from '../../../../src/core/tables/SuitVo';
import { propsTables } from '../../../../src/modules/bag/tables';
import { GUARD_EQUIP } from '../../../../src/modules/equipment/terms';
import { ACTIVATION_PHASE } from '../../../../src/modules/wing/tables';
import { LINK_RARE_BOSSES } from '../../bosses';
import { equipmentIcon, type EquipmentKind } from '../../pictures/icons';
import { chestLinks, LINK_CHOSEN_CHEST } from '../chestLinks';
import { rows } from '../rows';

interface Phase {
  /** Stands before the piece's name. */
  prefix?: string;
  quality?: number;
  level?: number;
  /** The rebirth on whose page it is worn. */
  rct?: number;
  /** Links to where its pieces are had, but for what `ways.ts` knows. */
  ways?: number[];
  /** The same in words. */
  found?: string;
}

interface Suit {
  id: number;
  name: string;
  /** Of so many pieces (by default all) of that phase or a higher one (by default the first). */
  count?: number;
  phase?: number;
  /** The suit that it takes the place of. */
  covers?: number;
  /** Shares that it gives beside its amounts. */
  rates?: Record<string, number>;
}

/** A set beside the ordinary clothes. Its pieces stand in the order of its slots, grouped by their look. */
interface EquipmentSet {
  subType: string;
  firstSlot: number;
  level: number;
  /** One row for each phase, from the first; without them there is only that one. */
  phases?: Phase[];
  /** The number of the first phase, where it is not 1. */
  firstPhase?: number;
  suits?: Suit[];
  /** Its pieces have icons of their own: this, and their number from 1. */
  icons?: string;
  /** Its pieces are offered when they come into the bag. */
  isOffered?: boolean;
  pieces: [look: EquipmentKind, ...names: string[]][];
}

const { HP, MIN_ATK, MAX_ATK, MIN_DEF, MAX_DEF, HP_RATIO, RHURT_RATIO } = PropertyType;
const gives = { [MIN_ATK]: 1, [MAX_ATK]: 1.5, [MIN_DEF]: 0.6, [MAX_DEF]: 0.9, [HP]: 12 };
const QUALITY = 5;
/** The richest of an icon's looks. */
const BEST_LOOK = 8;

/** What each phase gives more than the one before, in parts of the first. */
const GROWTH = 0.35;
export const DRAGON_PHASES = 10;
export const WING_PHASES = 6;

const rebornPhases: Phase[] = [
  { prefix: '九霄·', quality: 6, level: 100, rct: 1, ways: [chestLinks.九霄宝匣] },
  { prefix: '太虚·', quality: 6, level: 145, rct: 2, ways: [chestLinks.太虚宝匣] },
];

const sets: EquipmentSet[] = [
  {
    subType: GameEnum.SHENGXIAO_EQUIP,
    firstSlot: EquipPosEnum.SX_SHU,
    level: 20,
    icons: 'zodiac',
    isOffered: true,
    phases: [
      { quality: 4, ways: [chestLinks.生肖宝匣, LINK_RARE_BOSSES] },
      { prefix: '灵·', ways: [chestLinks.灵肖宝匣] },
      { prefix: '圣·', quality: 6, ways: [chestLinks.圣肖宝匣] },
    ],
    suits: [
      { id: 211, name: '六合同春', count: 6 },
      { id: 212, name: '十二元辰', covers: 211 },
    ],
    pieces: [
      ['charm', '子鼠符', '丑牛符', '寅虎符', '卯兔符', '辰龙符', '巳蛇符'],
      ['medal', '午马令', '未羊令', '申猴令', '酉鸡令', '戌狗令', '亥猪令'],
    ],
  },
  {
    subType: GameEnum.SHEJI_EQUIP,
    firstSlot: EquipPosEnum.SJ_YUXI,
    phases: [{ ways: [LINK_CHOSEN_CHEST] }, ...rebornPhases],
    suits: [{ id: 201, name: '江山社稷' }],
    isOffered: true,
    level: 30,
    pieces: [
      ['medal', '传国玉玺', '调兵虎符'],
      ['necklace', '社稷玉佩'],
      ['charm', '山河龙珠'],
    ],
  },
  {
    subType: GameEnum.TEJIE_EQUIP,
    firstSlot: EquipPosEnum.TJ_MABI,
    phases: [{ ways: [chestLinks.特戒宝匣] }],
    level: 30,
    isOffered: true,
    pieces: [
      ['ring', '麻痹特戒', '护身特戒'],
      ['charm', '生命之石', '毁灭龙珠'],
    ],
  },
  {
    subType: GameEnum.ZHUXIAN_EQUIP,
    firstSlot: EquipPosEnum.ZX_ZXJ,
    phases: [{ ways: [chestLinks.诛仙剑匣] }, ...rebornPhases],
    suits: [{ id: 202, name: '诛仙剑阵' }],
    isOffered: true,
    level: 50,
    pieces: [['weapon', '诛仙剑', '戮仙剑', '绝仙剑', '陷仙剑']],
  },
  {
    subType: GameEnum.DRAGON_EQUIP,
    firstSlot: EquipPosEnum.LZ_WUQI,
    level: 40,
    phases: Array.from({ length: DRAGON_PHASES }, (_, i) => ({ quality: i + 1 < 8 ? QUALITY : 6 })),
    suits: [
      { id: 402010, name: '潜龙在渊', count: 3 },
      { id: 402011, name: '见龙在田', count: 6 },
      { id: 402012, name: '飞龙在天', count: 10 },
      { id: 402013, name: '真·潜龙在渊', count: 3, phase: 4, covers: 402010 },
      { id: 402014, name: '真·见龙在田', count: 6, phase: 4, covers: 402011 },
      { id: 402015, name: '真·飞龙在天', count: 10, phase: 4, covers: 402012 },
      { id: 402016, name: '神·见龙在田', count: 6, phase: 8, covers: 402014 },
      { id: 402017, name: '神·飞龙在天', count: 10, phase: 8, covers: 402015 },
    ],
    pieces: [
      ['weapon', '龙牙刃'],
      ['armour', '龙鳞甲'],
      ['bracer', '龙筋护腕'],
      ['ring', '龙目戒'],
      ['belt', '龙脊带'],
      ['helmet', '龙角盔'],
      ['necklace', '龙心坠'],
      ['bracer', '龙爪护腕'],
      ['ring', '龙血戒'],
      ['boots', '龙行靴'],
    ],
  },
  {
    subType: GameEnum.NVSHEN_EQUIP,
    isOffered: true,
    firstSlot: EquipPosEnum.NS_TOUKUI,
    phases: [
      { prefix: '神女', found: '击败心魔，或开启神饰宝匣，可获得神女神饰' },
      { prefix: '瑶池', quality: 6, found: '神女升到三阶后，击败心魔可获得瑶池神饰' },
    ],
    level: 40,
    pieces: [
      ['helmet', '花冠'],
      ['necklace', '璎珞'],
      ['bracer', '左镯', '右镯'],
      ['ring', '左戒', '右戒'],
      ['belt', '丝绦'],
      ['boots', '云履'],
    ],
  },
  {
    subType: GameEnum.WING_EQUIP,
    firstSlot: EquipPosEnum.WING_JIFAN,
    level: 40,
    icons: 'wingPiece',
    firstPhase: ACTIVATION_PHASE,
    phases: Array.from({ length: WING_PHASES }, (_, i) => ({ quality: 4 + Math.floor(i / 2) })),
    // In pairs, which the suit tip shows: an even id and the next.
    suits: ['流云', '凌霄', '九天'].flatMap((name, i): Suit[] => {
      const id = 403050 + 2 * i;
      const tier = (id: number) => ({ id, phase: ACTIVATION_PHASE + 2 * i, covers: i ? id - 2 : 0 });
      return [
        { ...tier(id), name: `${name}·振翅`, count: 5, rates: { [HP_RATIO]: (i + 1) / 100 } },
        { ...tier(id + 1), name: `${name}·翱翔`, rates: { [RHURT_RATIO]: (i + 1) / 100 } },
      ];
    }),
    pieces: [
      ['cloak', '流云翼帆', '流云翼骨', '流云翼魂', '流云翼晶', '流云翼枢'],
      ['charm', '流云翼图', '流云翼印', '流云翼羽', '流云翼珠', '流云圣翎'],
    ],
  },
  {
    subType: GameEnum.BAIHU_EQUIP,
    firstSlot: EquipPosEnum.BAIHU_WUQI,
    phases: [{ ways: [chestLinks.白虎宝匣] }],
    level: 50,
    suits: [
      { id: 403001, name: '虎啸山林', count: 4 },
      { id: 403002, name: '虎踞龙盘', count: 8 },
      { id: 403003, name: '白虎监兵', count: 12 },
    ],
    pieces: [
      ['weapon', '白虎刃'],
      ['armour', '白虎甲'],
      ['shield', '白虎护心'],
      ['helmet', '白虎面甲', '白虎斗笠', '白虎头巾'],
      ['shoulder', '白虎护肩'],
      ['medal', '白虎战鼓'],
      ['necklace', '白虎吊坠'],
      ['bracer', '白虎手链'],
      ['charm', '白虎玉佩'],
      ['legs', '白虎护膝'],
    ],
  },
  {
    subType: GUARD_EQUIP,
    firstSlot: EquipPosEnum.GUARD,
    level: 35,
    isOffered: true,
    pieces: [['shield', '玄武守护']],
  },
];

/** "E9" and the slot; behind the first phase, also the phase in two digits: "E9150", "E915002". */
export const pieceId = (slot: number, phase = 1) =>
  `E9${slot}${phase > 1 ? String(phase).padStart(2, '0') : ''}`;

const attributesOf = (worth: number, rates: Record<string, number> = {}) => ({
  attributeNames: Object.keys({ ...gives, ...rates }),
  attributeValues: [
    ...Object.values(gives).map((rate) => Math.round(rate * worth)),
    ...Object.values(rates),
  ].map(String),
});
/** `step` counts a set's phases from 0. */
const growthAt = (step: number) => 1 + step * GROWTH;

function suitRows(set: EquipmentSet): Row<typeof SuitVo>[] {
  const { suits = [], firstSlot, level, pieces, phases, firstPhase = 1 } = set;
  const slots = pieces.flatMap(([, ...names]) => names).map((_, i) => firstSlot + i);
  return suits.map(({ id, name, count = slots.length, phase = firstPhase, covers, rates }) => ({
    id,
    name,
    suitInfo: `${name}已激活`,
    count,
    ...attributesOf((level * count * growthAt(phase - firstPhase)) / 2, rates),
    equipId: slots.map((slot) => pieceId(slot, phase)).join(';'),
    canCheckHigh: phases?.some(({ rct }, i) => i && !rct) ? '1' : '0',
    coverID: covers ? String(covers) : '',
    Mcount: slots.length > 4 ? 3 : 2,
  }));
}

function pieceRows(set: EquipmentSet): Row<typeof EquipVo>[] {
  const { subType, firstSlot, pieces, phases = [{}], firstPhase = 1, suits = [], icons, isOffered } = set;
  const looks = pieces.flatMap(([look, ...names]) =>
    names.map((name, i) => ({ name, icon: `${equipmentIcon(look, BEST_LOOK - i)}.png` })),
  );
  return phases.flatMap(({ prefix = '', quality = QUALITY, level = set.level, rct, ways, found }, step) => {
    const phase = step + firstPhase;
    const reached = rct ? [] : suits.filter((suit) => (suit.phase ?? 1) <= phase);
    // A piece names the highest suits that it belongs to: a lower one is named by the lower pieces that make it.
    const named = reached.filter(
      (suit) => !reached.some((higher) => higher.covers === suit.id && higher.phase !== suit.phase),
    );
    return looks.map(({ name, icon }, i) => ({
      id: pieceId(firstSlot + i, phase),
      name: prefix + name,
      quality,
      lv: level,
      rct: rct ?? 0,
      posStr: String(firstSlot + i),
      canEquip: 1,
      ...attributesOf(rct ? level : level * growthAt(step)),
      subType,
      phase,
      tipEffect: '11027_1,3',
      suitIdStr: named.map(({ id }) => id).join(';'),
      autoUseTip: Number(!!isOffered),
      icon: icons ? `${icons}${i + 1}.png` : icon,
      dropicon: icon,
      way: ways?.map(String),
      equiptxt: found ? [found] : [],
      des: '世间罕有的珍宝。',
    }));
  });
}

export default [
  rows(propsTables.suitVos, sets.flatMap(suitRows)),
  rows(propsTables.equipVos, sets.flatMap(pieceRows)),
];
