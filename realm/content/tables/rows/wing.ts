/*
 * Builds everything the wings need: the ladder of grades and stars, the pieces of wing equipment
 * for each slot and phase, the pills, their materials, and where these are sold. One ladder,
 * wingSteps, supplies both the base rows and the step ids that sales use as conditions, so the two
 * agree. Pills are described once and then feed the item rows, their effects, the limits per grade
 * and the shop.
 */
import { PropertyType } from '../../../../src/core/attributes/PropertyType';
import { PropTypeEnum } from '../../../../src/core/PropTypeEnum';
import { propsTables } from '../../../../src/modules/bag/tables';
import {
  ACTIVATION_PHASE,
  STARS,
  TIP_GRADE_TOO_LOW,
  WING_SLOTS,
  wingSystems,
  wingTables,
} from '../../../../src/modules/wing/tables';
import { WING, OTHERWING } from '../../../../src/modules/wing/terms';
import { ladderSteps, material, type Rates, worth } from '../ladders';
import { rows, texts, tips } from '../rows';
import { sell, shelve } from '../shelves';
import { links, system } from '../systems';
import { leadsTo } from '../usableItem';
import { wingLooks } from '../wingLooks';
import { pieceId, WING_PHASES } from './equipmentSets';

const { HP, MIN_ATK, MAX_ATK, MIN_DEF, MAX_DEF, RHURT_RATIO, ATTRIBUTEALL } = PropertyType;
/**
 * `window` is the menu system; `wing` and `equipment` are its tabs and double as link keys and as
 * opening conditions for sales.
 */
const { window, wing, equipment } = wingSystems;

const FEATHER = 'I1518001';
const SILK = 'I1518002';
/**
 * Unlike the other two links, this one names no system.
 */
const LINK_VIEWED_WING = 15_183;
/**
 * Inclusive, hence the minus one: starting at phase 3 with 5 phases, the last would be 7.
 */
const LAST_PHASE = ACTIVATION_PHASE + WING_PHASES - 1;
/** It is activated with its own piece. */
const LAST_SLOT = WING_SLOTS.at(-1)!;
/** Pieces of this phase are sold for points, and take the place of lower ones. */
const SOLD_PHASE = ACTIVATION_PHASE + 2;

/**
 * Maximum attack and defence are one and a half times the minimum. Pass even numbers to keep the
 * results whole: an attack of 8 gives 12, but 5 would give 7.5.
 */
const amounts = (hp: number, attack: number, defence: number): Rates => ({
  [HP]: hp,
  [MIN_ATK]: attack,
  [MAX_ATK]: attack * 1.5,
  [MIN_DEF]: defence,
  [MAX_DEF]: defence * 1.5,
});

/** So many can be eaten for each grade, from the grade `from` on. */
const pills = [
  { name: '飞羽丹', price: 30, from: 1, each: 5, gives: amounts(120, 8, 4), extra: {} },
  {
    name: '灵羽丹',
    price: 80,
    from: 2,
    each: 3,
    gives: amounts(240, 16, 8),
    extra: { [RHURT_RATIO]: 0.0005 },
  },
  {
    name: '神羽丹',
    price: 200,
    from: 3,
    each: 2,
    gives: amounts(400, 28, 14),
    extra: { [ATTRIBUTEALL]: 0.01 },
  },
].map((pill, i) => ({ ...pill, id: `I151801${i + 1}`, icon: `wingPill${i + 1}.png`, quality: [2, 3, 5][i] }));

/** The wings' grade that activates a place. */
const gradeFor = (place: number) => 1 + Math.floor(place / 3);

/**
 * Describes one piece: what it turns into next, and the grades and costs for that and for
 * activating the slot. `place` is the slot's position in WING_SLOTS and sets the activation grade.
 */
function slotRow(slot: number, phase: number, place: number) {
  const row = { pos: slot, id: phase, currentequipid: pieceId(slot, phase) };
  // The last phase has nothing to turn into, so its row ends here; going on would name a piece
  // beyond the last phase.
  if (phase === LAST_PHASE) return row;
  // Counts from 1 at the activation phase, so the costs below never start at zero.
  const step = phase - ACTIVATION_PHASE + 1;
  const opensAt = gradeFor(place);
  // The last slot is activated with one of its own piece, which the shop sells for this; the
  // others take as much silk as their grade.
  const activator = slot === LAST_SLOT ? `${row.currentequipid},1` : `${SILK},${opensAt}`;
  // Advancing asks for at least the activation grade, hence the maximum. Place 4 opens at grade 2:
  // its first phase needs grades 2 and 2, with 20000 and 4 silk to advance, 20000 and 2 silk to
  // activate; its second phase needs grades 3 and 2, with 40000 and 8 silk to advance.
  return {
    ...row,
    nextequipid: pieceId(slot, phase + 1),
    conditionPars: [Math.max(opensAt, step + 1), opensAt].map(String),
    propertyValues: [String(20_000 * step), `${SILK},${4 * step}`, String(10_000 * opensAt), activator],
  };
}

const wingSteps = ladderSteps({ levels: wingLooks.length, entersAt: 0 });
/**
 * Takes the first match, so it relies on the ladder listing a grade's lowest star first. A grade
 * that the ladder lacks fails here while the content is being built.
 */
const firstStepOf = (grade: number) => wingSteps.find(({ lv }) => lv === grade)!.id;

const whenOpen = (id: number) => ({ when: { checkSystemOpen: id } });

/**
 * Pills go on sale from the first step of their `from` grade, so none can be bought before at
 * least one may be eaten. The last slot's piece likewise waits for the grade that activates that
 * slot. Points sales cover the SOLD_PHASE piece of every slot, one each.
 */
export default [
  rows(
    wingTables.wingBaseData,
    wingSteps.map(({ id, lv: grade, star, step }) => {
      const rates = { ...amounts(50, 4, 2), [RHURT_RATIO]: 0.0003 };
      // Step 45 counts as 67.5 and step 90 as 180, so later steps are worth more than early ones.
      const [attributeNames, attributeValues] = worth(rates, step * (1 + step / 90));
      // Grade 2 costs 3 feathers a star, 4 from star 5 on, and none at full stars. The pill limits
      // count grades from the pill's own first one: at grade 3 they are 15, 6 and 2, at grade 1
      // they are 5, 0 and 0, the maximum keeping them from going negative.
      return {
        id,
        grade,
        star,
        // Ten stars have paid for the next grade.
        consumPar: `${FEATHER},${star === STARS ? 0 : 2 * grade - 1 + Math.floor(star / 5)}`,
        attributeNames,
        attributeValues,
        danYaoPar: pills.map(({ id, from, each }) => `${id},${Math.max(0, grade - from + 1) * each}`),
      };
    }),
  ),
  rows(
    wingTables.wingequipvos,
    WING_SLOTS.flatMap((slot, place) =>
      Array.from({ length: WING_PHASES }, (_, i) => slotRow(slot, ACTIVATION_PHASE + i, place)),
    ),
  ),
  rows(
    wingTables.wingDanYaoVos,
    pills.map(({ id, gives, extra }) => {
      // Factor 1: a pill gives its amounts as written, without growth.
      const [attributeNames, attributeValues] = worth(gives, 1);
      // Extras go into columns of their own, names and values in the same order; the first pill
      // has none and gets two empty lists.
      return {
        id,
        attributeNames,
        attributeValues,
        otherNames: Object.keys(extra),
        otherValues: Object.values(extra).map(String),
      };
    }),
  ),

  rows(
    propsTables.itemVos,
    pills.map(({ id, name, icon, quality }) => ({
      id,
      name,
      icon,
      dropicon: icon,
      quality,
      des: '服用后永久增强羽翼；羽翼的阶数越高，可服用的数量越多。',
      mainType: 3,
      subType: PropTypeEnum.WING_DRUGS,
      maxNum: 9999,
      ...leadsTo(wing),
    })),
  ),
  ...pills.flatMap(({ id, price, from }) =>
    sell(id, price, { when: { checkSystemOpen: wing, checkWingLv: firstStepOf(from) } }),
  ),
  ...material({
    id: FEATHER,
    name: '仙羽',
    icon: 'wingFeather',
    quality: 3,
    des: '仙禽褪下的翎羽，提升羽翼的材料。',
    price: 10,
    usedAt: wing,
    system: wing,
  }),
  ...material({
    id: SILK,
    name: '天蚕丝',
    icon: 'wingSilk',
    quality: 4,
    des: '轻若流云的丝线，激活与进阶羽装的材料。',
    price: 20,
    usedAt: equipment,
    system: equipment,
  }),
  ...sell(pieceId(LAST_SLOT, ACTIVATION_PHASE), 300, {
    when: { checkSystemOpen: equipment, checkWingLv: firstStepOf(gradeFor(WING_SLOTS.length - 1)) },
    most: 1,
  }),
  ...WING_SLOTS.map((slot) =>
    shelve('points', pieceId(slot, SOLD_PHASE), 1200, { limit: { ever: 1 }, ...whenOpen(equipment) }),
  ),

  ...system({
    id: window,
    name: '羽翼',
    level: 28,
    icon: 'wing',
    window: WING,
    menu: { place: 'top' },
    tabs: [
      { id: wing, name: '羽翼' },
      { id: equipment, name: '羽装', level: 46 },
    ],
  }),
  links({
    [wing]: { name: '羽翼', icon: 'wing', system: wing, opens: [WING, 1] },
    [equipment]: { name: '羽装', icon: 'wing', system: equipment, opens: [WING, 2] },
    [LINK_VIEWED_WING]: { name: '查看羽翼', icon: 'wing', opens: [OTHERWING] },
  }),
  texts({ 3273: '羽翼达到', 3594: '已服用：{count}' }),
  tips({
    15_185: '请先在羽装界面激活这个部位',
    [TIP_GRADE_TOO_LOW]: '羽翼阶数不足',
  }),
];
