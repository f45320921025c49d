/*
 * Builds the legend equipment tables from a few formulas: a row for every piece at every rebirth
 * level and step, three suits for the same stages, and the slots that belong to each suit type.
 * `stages` drives both pieces and suits, and `gives` writes the attributes of both, so their
 * strength grows from the same `rank` and `times`. The shard and the soul that pay for the pieces
 * are defined here as items too.
 */
import { PropertyType as P } from '../../../../src/core/attributes/PropertyType';
import { equipmentSystems } from '../../../../src/modules/equipment/tables';
import { legendEquipTables } from '../../../../src/modules/legendEquip/tables';
import { LEGEND_STEPS, LegendEquipSuitTypeEnum, SLOT_BASE } from '../../../../src/modules/legendEquip/terms';
import { FILLING } from '../../../../src/ui/widgets/modelScale';
import { itemCost, material, type Rates, worth } from '../ladders';
import { legendPieces } from '../legendPieces';
import { rows } from '../rows';
import { mallLink } from '../shelves';
import { links } from '../systems';

export const LEGEND_SHARD = 'I1512001';
export const LEGEND_SOUL = 'I1512002';
/**
 * Key of the shop link for shards. The pieces name it as a string, so both uses must keep the same
 * number.
 */
const LINK_SHARDS = 15_120;
const REBIRTH_LEVELS = 10;

const { ALL, LEFT, RIGHT } = LegendEquipSuitTypeEnum;
/**
 * Matched with `LEGEND_STEPS` by position: a step without a name here would write "undefined" into
 * the names of pieces and suits.
 */
const stepNames = ['紫电', '金虹', '绯霞', '焚天'];

/** The pieces on the left strike, those on the right protect. */
const slots = legendPieces.map((_, i) => SLOT_BASE + 1 + i);
/**
 * Odd slot numbers are on the left. The parity is that of the slot, not of the index, so moving
 * `SLOT_BASE` by one would swap the sides.
 */
const left = slots.filter((slot) => slot % 2);
const right = slots.filter((slot) => !left.includes(slot));
const strike: Rates = { [P.HP]: 200, [P.MIN_ATK]: 24, [P.MAX_ATK]: 40, [P.APPEND_DAM]: 8 };
const protect: Rates = { [P.HP]: 480, [P.MIN_DEF]: 18, [P.MAX_DEF]: 30, [P.CRIT_DEF]: 8 };

/** Every rebirth level with every step; `rank` counts the steps from 1. */
const stages = Array.from({ length: REBIRTH_LEVELS }, (_, zsLv) =>
  LEGEND_STEPS.map((quality, i) => ({
    zsLv,
    quality,
    rank: i + 1,
    prefix: stepNames[i],
    times: 1 + zsLv / 2,
  })),
).flat();

/**
 * Fills the two attribute columns, with ';' between the entries of a tier and '#' between tiers. A
 * suit that passes two tiers needs two counts in `needCounts`, in the same order.
 */
function gives(...tiers: [rates: Rates, times: number][]) {
  const all = tiers.map(([rates, times]) => worth(rates, times));
  const [propertyMagic, propertyParam] = [0, 1].map((i) => all.map((tier) => tier[i].join(';')).join('#'));
  return { propertyMagic, propertyParam };
}

const pieces = stages.flatMap(({ zsLv, quality, rank, prefix, times }) =>
  legendPieces.map(({ name, key }, i) => {
    // Runs from 10 at rebirth 0 to 55 at rebirth 9. Only rank 1 is paid in shards; above it souls
    // are due: at rebirth 2, rank 3 takes 2 × 8 = 16, with 60,000 as the third argument.
    // `linkParams` keeps the shard count at any rank.
    const shards = 10 + 5 * zsLv;
    const [kinds, costValues] =
      rank > 1
        ? itemCost(LEGEND_SOUL, (rank - 1) * (4 + 2 * zsLv), 20_000 * rank)
        : itemCost(LEGEND_SHARD, shards);
    return {
      zsLv,
      quality,
      equipPos: slots[i],
      name: prefix + name,
      costTypeArr: kinds.split(';'),
      costValues,
      ...gives([left.includes(slots[i]) ? strike : protect, rank * times]),
      model: key,
      scale: FILLING * (0.8 + rank / 20),
      icon: `${key}.png`,
      links: String(LINK_SHARDS),
      linkParams: String(shards),
    };
  }),
);

const suits = stages.flatMap(({ zsLv, quality, rank, prefix, times }) => {
  // Ids stay distinct while `quality` and `type` are below ten: rebirth 3, quality 4 and type 2
  // give 342.
  const suit = (type: number, name: string, needCounts: string) => ({
    id: zsLv * 100 + quality * 10 + type,
    zsLv,
    quality,
    type,
    suitName: `${prefix}·${name}`,
    needCounts,
  });
  // Half a percent for each rank. It multiplies the rate of 0.01 and is also printed in the
  // description, so rank 3 stands for 1.5% in both.
  const percent = rank / 2;
  return [
    {
      ...suit(LEFT, '疾风', `2#${left.length}`),
      ...gives([{ [P.CRIT_DAM]: 30 }, rank * times], [{ [P.ATK_RATIO]: 0.005 }, rank]),
    },
    {
      ...suit(RIGHT, '流云', `2#${right.length}`),
      ...gives([{ [P.HP]: 600 }, rank * times], [{ [P.DEF_RATIO]: 0.005 }, rank]),
    },
    {
      ...suit(ALL, '风云', String(slots.length)),
      ...gives([{ [P.HURT_RATIO]: 0.01, [P.RHURT_RATIO]: 0.01 }, percent]),
      buffInfo: ['风云际会', 'legendStorm.png'],
      buffDesc: `造成的伤害提高${percent}%，受到的伤害降低${percent}%，可与其他品质叠加。`,
    },
  ];
});

const system = equipmentSystems.legend;

export default [
  rows(legendEquipTables.tbLegendEquipData, pieces),
  rows(legendEquipTables.tbLegendEquipSuitData, suits),
  rows(legendEquipTables.tbLegendEquipRelationData, [
    { type: ALL, places: slots.join() },
    { type: LEFT, places: left.join() },
    { type: RIGHT, places: right.join() },
  ]),
  ...material({
    id: LEGEND_SHARD,
    name: '风云残片',
    icon: 'legendShard',
    quality: 3,
    des: '用于激活风云装备。',
    price: 8,
    usedAt: system,
    system,
  }),
  ...material({
    id: LEGEND_SOUL,
    name: '风云精魄',
    icon: 'legendSoul',
    quality: 4,
    des: '用于提升风云装备的品质。',
    price: 20,
    usedAt: system,
    system,
  }),
  links({ [LINK_SHARDS]: mallLink('商城购买;风云残片×{count}', [LEGEND_SHARD]) }),
];
