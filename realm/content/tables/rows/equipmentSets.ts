import { PropertyType } from '../../../../src/core/attributes/PropertyType';
import { EquipPosEnum } from '../../../../src/core/EquipPosEnum';
import { GameEnum } from '../../../../src/core/GameEnum';
import { EquipVo } from '../../../../src/core/tables/EquipVo';
import { byKey } from '../../../../src/core/tables/readLater';
import type { Row } from '../../../../src/core/tables/record';
import { SuitVo } from '../../../../src/core/tables/SuitVo';
import { equipmentIcon, type EquipmentKind } from '../../pictures/icons';
import { rows } from '../rows';

/** A set beside the ordinary clothes. Its pieces stand in the order of its slots, grouped by their look. */
interface EquipmentSet {
  subType: string;
  firstSlot: number;
  level: number;
  /** All its pieces together make this suit; they are offered when they come into the bag. */
  suit?: { id: number; name: string };
  pieces: [look: EquipmentKind, ...names: string[]][];
}

const { HP, MIN_ATK, MAX_ATK, MIN_DEF, MAX_DEF } = PropertyType;
const gives = { [MIN_ATK]: 1, [MAX_ATK]: 1.5, [MIN_DEF]: 0.6, [MAX_DEF]: 0.9, [HP]: 12 };
const QUALITY = 5;
/** The richest of an icon's looks. */
const BEST_LOOK = 8;

const sets: EquipmentSet[] = [
  {
    subType: GameEnum.SHENGXIAO_EQUIP,
    firstSlot: EquipPosEnum.SX_SHU,
    level: 20,
    pieces: [
      ['charm', '子鼠符', '丑牛符', '寅虎符', '卯兔符', '辰龙符', '巳蛇符'],
      ['medal', '午马令', '未羊令', '申猴令', '酉鸡令', '戌狗令', '亥猪令'],
    ],
  },
  {
    subType: GameEnum.SHEJI_EQUIP,
    firstSlot: EquipPosEnum.SJ_YUXI,
    suit: { id: 201, name: '江山社稷' },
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
    level: 30,
    pieces: [
      ['ring', '麻痹特戒', '护身特戒'],
      ['charm', '生命之石', '毁灭龙珠'],
    ],
  },
  {
    subType: GameEnum.ZHUXIAN_EQUIP,
    firstSlot: EquipPosEnum.ZX_ZXJ,
    suit: { id: 202, name: '诛仙剑阵' },
    level: 50,
    pieces: [['weapon', '诛仙剑', '戮仙剑', '绝仙剑', '陷仙剑']],
  },
  {
    subType: GameEnum.DRAGON_EQUIP,
    firstSlot: EquipPosEnum.LZ_WUQI,
    level: 40,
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
    firstSlot: EquipPosEnum.NS_TOUKUI,
    level: 40,
    pieces: [
      ['helmet', '神女花冠'],
      ['necklace', '神女璎珞'],
      ['bracer', '神女左镯', '神女右镯'],
      ['ring', '神女左戒', '神女右戒'],
      ['belt', '神女丝绦'],
      ['boots', '神女云履'],
    ],
  },
  {
    subType: GameEnum.WING_EQUIP,
    firstSlot: EquipPosEnum.WING_JIFAN,
    level: 40,
    pieces: [
      ['cloak', '流云翼帆', '流云翼骨', '流云翼魂', '流云翼晶', '流云翼枢'],
      ['charm', '流云翼图', '流云翼印', '流云翼羽', '流云翼珠', '流云圣翎'],
    ],
  },
  {
    subType: GameEnum.BAIHU_EQUIP,
    firstSlot: EquipPosEnum.BAIHU_WUQI,
    level: 50,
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
    subType: GameEnum.SWORD_EQUIP,
    firstSlot: EquipPosEnum.SWORD_TIANWEN,
    level: 50,
    pieces: [['weapon', '天问', '渊虹', '太阿', '水寒', '秋骊', '干将']],
  },
];

const pieceId = (slot: number) => `E9${slot}`;

function suitOf({ suit, firstSlot, level, pieces }: EquipmentSet): Row<typeof SuitVo>[] {
  if (!suit) return [];
  const members = pieces.flatMap(([, ...names]) => names).map((_, i) => pieceId(firstSlot + i));
  return [
    {
      ...suit,
      suitInfo: `${suit.name}已激活`,
      count: members.length,
      attributeNames: Object.keys(gives),
      attributeValues: Object.values(gives).map((rate) => String(Math.round(rate * level * 2))),
      equipId: members.join(';'),
      canCheckHigh: '0',
      Mcount: 2,
    },
  ];
}

export default [
  rows(byKey('item_suit_1', SuitVo), sets.flatMap(suitOf)),
  rows(
    byKey('item_equip_1', EquipVo),
    sets.flatMap(({ subType, firstSlot, level, pieces, suit }) =>
      pieces
        .flatMap(([look, ...names]) =>
          names.map((name, i) => ({ name, icon: `${equipmentIcon(look, BEST_LOOK - i)}.png` })),
        )
        .map(({ name, icon }, i) => ({
          id: pieceId(firstSlot + i),
          name,
          quality: QUALITY,
          lv: level,
          posStr: String(firstSlot + i),
          canEquip: 1,
          attributeNames: Object.keys(gives),
          attributeValues: Object.values(gives).map((rate) => String(Math.round(rate * level))),
          subType,
          phase: 1,
          tipEffect: '11027_1,3',
          ...(suit && { suitIdStr: String(suit.id), autoUseTip: 1 }),
          icon,
          dropicon: icon,
          des: '世间罕有的珍宝。',
        })),
    ),
  ),
];
