import { EquipPosEnum } from '../../../../src/core/EquipPosEnum';
import { propsTables } from '../../../../src/modules/bag/tables';
import { STONE as REFINED } from '../../../../src/modules/recycle/terms';
import { rows } from '../rows';
import { equipId } from './equipment';
import { pieceId } from './equipmentSets';
import { STARS_FROM, stones } from './forging';

const { TOUKUI, SX_SHU, SX_ZHU, shejiEquipPos, zhuxianEquipPos } = EquipPosEnum;
const { strength, iron, luck, star, soul, holyStar } = stones;
const NO_END = '9999';

/** A piece of equipment comes first among the ingredients: only there does the page count a worn one. */
interface Recipe {
  id: string;
  level: number;
  coins: number;
  of: Record<string, number>;
}

const zodiacSlots = Array.from({ length: SX_ZHU - SX_SHU + 1 }, (_, i) => SX_SHU + i);
/** The levels at which pieces of no rebirth, of the first and of the second are made. */
const levels = [50, 100, 145];

const ofSet = (slots: readonly number[]): Recipe[] =>
  levels.flatMap((level, i) =>
    slots.map((slot) => ({
      id: pieceId(slot, i + 1),
      level,
      coins: 20_000 * (i + 1),
      of: { [iron]: 20 * (i + 1), [soul]: 4 * (i + 1), [star]: i + 1 },
    })),
  );

/** By the name of the page; the first page is that of the pills. */
const book: Record<string, Record<string, Recipe[]>> = {
  材料: {
    // Nothing takes any of the other stones before the stars do.
    锻造灵石: [
      { id: strength, level: 1, coins: 500, of: { [REFINED]: 5 } },
      { id: soul, level: STARS_FROM, coins: 500, of: { [strength]: 2, [iron]: 1 } },
      { id: luck, level: STARS_FROM, coins: 1000, of: { [strength]: 3, [iron]: 2 } },
      { id: star, level: STARS_FROM, coins: 2000, of: { [strength]: 3, [soul]: 1, [luck]: 1 } },
      {
        id: holyStar,
        level: STARS_FROM,
        coins: 10_000,
        of: { [star]: 1, [soul]: 1, [luck]: 1, [strength]: 2, [iron]: 2 },
      },
    ],
    // Spare pieces, which stars use up.
    升星材料: [3, 7, 8].map((tier, i) => ({
      id: equipId(0, TOUKUI, tier),
      level: i ? levels[i] : STARS_FROM,
      coins: 3000 * (i + 1),
      of: { [iron]: 5 * (i + 1), [strength]: i + 1 },
    })),
  },
  装备: {
    社稷装备: ofSet(shejiEquipPos),
    诛仙装备: ofSet(zhuxianEquipPos),
    生肖进阶: [2, 3].flatMap((phase) =>
      zodiacSlots.map((slot) => ({
        id: pieceId(slot, phase),
        level: 30 * phase,
        coins: 10_000 * (phase - 1),
        of: { [pieceId(slot, phase - 1)]: 1, [soul]: 3 * (phase - 1), [luck]: phase - 1 },
      })),
    ),
  },
};

/** Groups that other windows lead to have ids of their own. */
const knownIds: Record<string, string | undefined> = { 生肖进阶: '9' };

const pages = Object.entries(book).map(([name, groups], page) => ({
  id: page + 2,
  name,
  groups: Object.entries(groups).map(([name, recipes], i) => ({
    id: knownIds[name] ?? `161${page}${i}`,
    name,
    recipes,
  })),
}));
const groups = pages.flatMap((page) => page.groups);

export default [
  rows(
    propsTables.mixturepage,
    pages.map(({ id, name, groups }) => ({ id, name, subIDS: groups.map((group) => group.id) })),
  ),
  rows(
    propsTables.mixturefunc,
    groups.map(({ id, name, recipes }) => ({
      id,
      name,
      itemidlist: recipes.map((recipe) => recipe.id).join(),
      lv: ['1', NO_END],
    })),
  ),
  rows(
    propsTables.mixtureitem,
    groups
      .flatMap((group) => group.recipes)
      .map(({ id, level, coins, of }) => ({
        id,
        lv: [String(level), NO_END],
        consumeitem: [...Object.keys(of).map(() => 'consumItem'), 'consumMoney'],
        consumeiteminfo: [...Object.entries(of).map(String), String(coins)],
      })),
  ),
];
