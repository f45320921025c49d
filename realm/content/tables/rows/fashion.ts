/*
 * Turns the looks of three kinds (clothes, weapons, titles) into everything the game needs to own,
 * wear, raise and sell them. The looks are first flattened into one list, each joined with its
 * kind and its tab, and the type, level, item and shop rows are all derived from that list. A look
 * with days is a limited one and gets a different bonus, quality and description from a lasting
 * one.
 */
import { PropertyType } from '../../../../src/core/attributes/PropertyType';
import { EquipPosEnum } from '../../../../src/core/EquipPosEnum';
import { GameEnum } from '../../../../src/core/GameEnum';
import { DateUtils } from '../../../../src/core/helpers/DateUtils';
import { propsTables } from '../../../../src/modules/bag/tables';
import {
  FASHION_SYSTEM,
  fashionTabs,
  FashionTypes,
  GUISE_DOT,
} from '../../../../src/modules/fashion/FashionTypes';
import { fashionTables } from '../../../../src/modules/fashion/tables';
import { FASHION } from '../../../../src/modules/fashion/terms';
import { sceneTables } from '../../../../src/world/scene/tables';
import { bodyRole, clothes, type FashionLook, titles, weapons } from '../fashionLooks';
import { type Rates, worth } from '../ladders';
import { questions, rows, tips } from '../rows';
import { sell } from '../shelves';
import { links, redDots, system } from '../systems';

const { HP, MIN_ATK, MAX_ATK, MIN_DEF, MAX_DEF, HP_ZL_P, ATTACK_ZL_P, DEFENSE_ZL_P, EXP_RATE } = PropertyType;
const { CAN_PROMOTE, NOT_PROMOTE } = FashionTypes.PROMOTE_TYPE;

interface Kind {
  name: string;
  looks: FashionLook[];
  subType: string;
  /**
   * Becomes the posStr of the item row, as subType becomes its subType.
   */
  slot: number;
  /** For every hundred of gold that it costs. */
  rates: Rates;
  /**
   * The extra property of a lasting look and the words shown before its percentage. Looks with
   * days get LIMITED_EXP instead.
   */
  best: [key: string, name: string];
}

/** In the order of the tabs. */
const kinds: Kind[] = [
  {
    name: '时装',
    looks: clothes,
    subType: GameEnum.FASHION_YIFU,
    slot: EquipPosEnum.FASHION,
    rates: { [HP]: 300, [MIN_DEF]: 6, [MAX_DEF]: 12 },
    best: [DEFENSE_ZL_P, '防御提升'],
  },
  {
    name: '武器',
    looks: weapons,
    subType: GameEnum.FASHION_WUQI,
    slot: EquipPosEnum.FASHION_WEQAPON,
    rates: { [MIN_ATK]: 14, [MAX_ATK]: 26 },
    best: [ATTACK_ZL_P, '攻击提升'],
  },
  {
    name: '称号',
    looks: titles,
    subType: GameEnum.FASHION_TITLE,
    slot: EquipPosEnum.FASHION_TITLE,
    rates: { [HP]: 200, [MIN_ATK]: 6, [MAX_ATK]: 12 },
    best: [HP_ZL_P, '生命提升'],
  },
];

/** What passes makes up for it. */
const LIMITED_EXP = 0.05;

/**
 * Pairs kinds with fashionTabs by index alone. Both lists need the same order and length: the
 * system's tabs and links index one by the other, and a missing entry would throw while the module
 * loads.
 */
const all = kinds.flatMap((kind, tab) =>
  kind.looks.map((look) => ({ ...look, kind, tab: fashionTabs[tab] })),
);

/**
 * Makes the row of one look at one level, without its id, which the export adds. Values grow by
 * 0.6 of the first level's worth per level: at a price of 500, level 3 is worth 5 * (1 + 2 * 0.6)
 * = 11 times the rates.
 */
function levelRow({ id, price, days, kind }: (typeof all)[number], level: number) {
  const [names, values] = worth(kind.rates, (price / 100) * (1 + (level - 1) * 0.6));
  const [bestKey, bestName] = kind.best;
  // Kept as a whole number so that the fraction and the percentage come from one figure: level 5
  // gives 18, stored as 0.018 and shown as 1.8%.
  const thousandths = 8 + 2 * level;
  // The cost is paid in copies of the look itself, one for levels 1 to 10 and two from level 11.
  // The conditional spread yields either the special fields or the best fields, never both; days
  // of 0 or undefined counts as lasting.
  return {
    itemId: id,
    level,
    consumeMagic: 'consumItem',
    consumeMagicid: `${id},${Math.ceil(level / 10)}`,
    getMagic: names.join(';'),
    getMagicid: values.join(';'),
    ...(days
      ? {
          specialMagic: [EXP_RATE],
          specialMagicid: [String(LIMITED_EXP)],
          specialMagicDesc: `有效期内，经验加成 ${LIMITED_EXP * 100}%`,
        }
      : {
          bestMagic: [bestKey],
          bestMagicid: [String(thousandths / 1000)],
          bestMagicDesc: `${bestName}：${thousandths / 10}%`,
        }),
  };
}

/**
 * Level rows are numbered from 1 straight through all looks, so adding a look or a level shifts
 * the ids of the rows after it. A look without days gets a LimitTime of 0. The limit of one
 * purchase applies to lasting looks with a single level, since spare copies of the others still
 * have a use.
 */
export default [
  rows(
    fashionTables.tbFanshionTypeData,
    all.map(({ id, tab, levels, models, days = 0 }) => ({
      id,
      mainType: tab.kind,
      strength: levels > 1 ? CAN_PROMOTE : NOT_PROMOTE,
      modelId: models.join(';'),
      LimitTime: days * DateUtils.ONE_DAY_SECONDS,
    })),
  ),
  rows(
    fashionTables.tbFashionStrengthData,
    all
      .flatMap((one) => Array.from({ length: one.levels }, (_, i) => levelRow(one, i + 1)))
      .map((row, i) => ({ ...row, id: i + 1 })),
  ),
  rows(
    sceneTables.fashionIdToModel,
    clothes.flatMap(({ models }) => models.map((body) => ({ id: String(body), value: bodyRole(body) }))),
  ),
  rows(
    propsTables.equipVos,
    all.map(({ id, name, days, levels, kind, tab }) => ({
      id,
      name,
      quality: days ? 3 : 5,
      lv: 1,
      posStr: String(kind.slot),
      subType: kind.subType,
      typeFlg: 1,
      icon: `fashion${id}.png`,
      dropicon: `fashion${id}.png`,
      des: `使用后激活${kind.name}「${name}」${days ? `，有效期${days}天` : ''}。${levels > 1 ? '多余的可用于升星。' : ''}`,
      equiptxt: ['商城购买'],
      opentype: String(tab.system),
    })),
  ),
  ...all.flatMap(({ id, price, levels, days }) =>
    sell(id, price, {
      when: { checkSystemOpen: FASHION_SYSTEM },
      ...(levels === 1 && !days && { most: 1 }),
    }),
  ),

  ...system({
    id: FASHION_SYSTEM,
    name: '时装',
    icon: 'fashion',
    level: 20,
    popup: 'avatar',
    window: FASHION,
    menu: { place: 'bottom' },
    tabs: kinds.map(({ name }, tab) => ({ id: fashionTabs[tab].system, name })),
  }),
  ...fashionTabs.map(({ system }, tab) =>
    links({ [system]: { name: kinds[tab].name, icon: 'fashion', system, opens: [FASHION, tab + 1] } }),
  ),
  redDots([{ id: GUISE_DOT, MdrName: 'EquipmentMediator', BtnInfo: 'btn_changeguise' }]),
  questions({ 897: '当前预览的外形尚未保存，是否保存？' }),
  tips({ 898: '外形已更换', 23_130: '「{name}」已到期' }),
];
