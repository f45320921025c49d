/*
 * Fills the tables of three games of chance: the top-up wheel with fixed prizes, the rune tower's
 * draw pools, and the weekly wheel where gold is staked on a multiplier. Each has its own tables
 * and tips and shares no state with the others. Prizes, steps and stakes are plain lists above,
 * and the row ids come from their order.
 */
import { DRAGON_SOUL } from '../../../../src/modules/dragonEquip/tables';
import { LAYERS_PER_DRAW, runeTowerTables, TIP_NO_DRAW_LEFT } from '../../../../src/modules/runeTower/tables';
import { turnplateTables } from '../../../../src/modules/turnplate/tables';
import {
  TIP_TOO_FEW_POINTS,
  TurnplateType,
  ID_TURNPLATE,
  TURNPLATE,
} from '../../../../src/modules/turnplate/terms';
import { turnplateActivityTables } from '../../../../src/modules/turnplateActivity/tables';
import { Tip } from '../../../../src/modules/turnplateActivity/terms';
import { GOLD_BOX, LUCK_STONE, MAGIC_KEY, SKILL_BOOK, STAR_STONE, STONE } from '../../items';
import { questions, rows, spendings, texts, tips } from '../rows';
import { RUNE_ESSENCE, runeId } from '../runes';
import { onButton, redDots, system } from '../systems';
import { TREASURE_KEY } from '../treasurePools';

/** The best first; the further on, the likelier. No item twice: the wheel tells its sectors by them. */
const topUpPrizes = [
  `${SKILL_BOOK},3`,
  `${GOLD_BOX},3`,
  `${TREASURE_KEY},10`,
  `${DRAGON_SOUL},20`,
  `${STAR_STONE},8`,
  `${MAGIC_KEY},3`,
  `${LUCK_STONE},10`,
  `${STONE},30`,
];
/** Points that all spins up to each need. */
const topUpSteps = [60, 300, 680, 1280, 2000, 3280, 5000, 6800];

/** Multiplier and weight. */
const sectors = ['1.1#30', '2#5', '1.2#25', '3#2', '1.3#18', '5#1', '1.5#12', '1.8#7'];
/** The week's top-ups that earn a spin, and its stake. */
const stakes = [
  [60, 30],
  [300, 100],
  [980, 300],
  [1980, 600],
  [3280, 1000],
  [6480, 2000],
];

/**
 * Alternates a rune with a portion of essence, ten entries in all. Odd pools use rune kinds 1 to 5
 * and even ones 6 to 10, and the first rune is passed a second argument one higher than the rest.
 * Pool 2 thus starts with runeId(6, 4), then 40 essence, runeId(7, 3), then 80, up to 200.
 */
const runePool = (id: number) => ({
  id,
  rewardValue: [1, 2, 3, 4, 5].flatMap((n) => [
    `${runeId(id % 2 ? n : n + 5, id + (n === 1 ? 2 : 1))},1`,
    `${RUNE_ESSENCE},${20 * n * id}`,
  ]),
});

/**
 * The prize count is taken from the list itself, so MAX_NUM cannot drift from AWARDS. All stakes
 * share one set of sectors, whose weights add up to 100: '2#5' is a 5 in 100 chance to double, and
 * the average multiplier by these weights is 1.38. Changing a single weight shifts both figures.
 * Row ids start at 1 in both wheels.
 */
export default [
  ...system({
    id: ID_TURNPLATE,
    name: '充值转盘',
    level: 68,
    icon: 'turnplate',
    window: TURNPLATE,
    menu: { place: 'top', lines: 2, sort: 962 },
    popup: 'none',
  }),
  rows(turnplateTables.tbTurnplateConfigData, [
    { id: TurnplateType.CONFIG.MAX_NUM, parameter: String(topUpPrizes.length) },
    { id: TurnplateType.CONFIG.AWARDS, parameter: topUpPrizes.join(';') },
  ]),
  rows(
    turnplateTables.tbTurnplateData,
    topUpSteps.map((consumeIntegral, i) => ({ id: i + 1, consumeIntegral })),
  ),
  tips({ [TIP_TOO_FEW_POINTS]: '积分不足，本次需要{points}积分，每充值1元宝得1积分' }),

  rows(runeTowerTables.runereward, [1, 2].map(runePool)),
  redDots([
    { id: 'RuneTower_start' },
    { id: 'RuneTower_sweep', MdrName: 'NewRuneTowerMediator', BtnInfo: 'btn_combatnum', ...onButton },
    { id: 'RuneTower_wheel', MdrName: 'NewRuneTowerMediator', BtnInfo: 'btn_turnplate' },
  ]),
  tips({ [TIP_NO_DRAW_LEFT]: `没有抽奖次数，每通关${LAYERS_PER_DRAW}层可抽一次` }),

  rows(
    turnplateActivityTables.tbTurnplateActivityData,
    stakes.map(([topUps, stake], i) => ({
      id: i + 1,
      termType: 'totalRecharge',
      termValue: String(topUps),
      costType: 'consumGold',
      costValue: String(stake),
      lotteryparameter: sectors.join('|'),
    })),
  ),
  texts({ 3351: '恭喜 <font color="#ffe2a6">{name}</font> 转得 <font color="#ffd36a">{gold}</font> 元宝' }),
  tips({ [Tip.NO_SPIN]: '本周的转盘次数已用完' }),
  spendings({ [Tip.STAKE]: '转动转盘' }),
  questions({
    [Tip.TOP_UP_MORE]: '再充值{gold}元宝可转一次（周一清零），是否前往充值？',
    [Tip.SHORT]: '本次需要投入{gold}元宝，元宝不足，是否前往充值？',
  }),
];
