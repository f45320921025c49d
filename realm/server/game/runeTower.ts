/*
 * Runs the climb through the rune tower, layer by layer, and the sweeps that reward layers already
 * cleared. The single number `fuwentaMaxIndex` carries the progress: the next layer, the ranking
 * and the sweep reward are derived from it. The entrance builds the rules of the next layer with
 * `rulesFor` and starts a copy. A win advances the number and pays the reward, after which the
 * same run goes on with newly built rules, either at the player's request or when he arrives again
 * after the win.
 */
import { RankingTypeEnum } from '#proto/base';
import {
  CS1300_TianGuanInfoSchema,
  CS1301_TianGuanSweepSchema,
  CS1302_TianGuanRankSchema,
  CS1307_TianGuanCrossLayerSchema,
  SC1300_TianGuanInfoSchema,
  SC1301_TianGuanSweepSchema,
  SC1302_TianGuanRankSchema,
  SC1304_TianGuanMonsterInfoSchema,
  SC1308_TianGuanCrossLayerInfoSchema,
} from '#proto/copymap';
import { type Items } from '../../../src/core/helpers/goods';
import { MINUTE } from '../../../src/core/timeUnits';
import {
  RuneTowerTip as Tip,
  type RuneTowerVo,
  runeTowerTables,
  SweepType,
} from '../../../src/modules/runeTower/tables';
import { RUNE_TOWER_MAP, RUNE_TOWER_TAB as SYSTEM, sweepReward } from '../../content/tables/runeLayers';
import { tell } from '../amounts';
import { type CopyRules, type CopyRun, runOf, startCopy } from '../copies/CopyRun';
import { packOf } from '../copies/waves';
import { type Feature, on } from '../feature';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { meets } from '../rules/conditions';
import { itemPairs } from '../rules/itemPairs';
import { award } from '../rules/post';
import { rankingOf } from '../rules/rankings';
import { demandOpen, isOpen } from '../rules/systems';
import { items, trade } from '../rules/trade';
import { rowsOf } from '../tables';
import { dailyAwardsLeft, describeWheel } from './runeTowerWheel';

const LAYER_TIME = MINUTE;
const SWEEPS = { free: 1, paid: 3 };
const PLACES = 50;
const letter = { title: '符文塔奖励', content: '背包已满，这是你通关符文塔所得的奖励。' };

const constant = (key: string) => Number(rowsOf(runeTowerTables.runecontent)[key].content);
const clearedBy = ({ state }: Player) => state.fuwentaMaxIndex;
const nextLayer = (player: Player): RuneTowerVo | undefined =>
  rowsOf(runeTowerTables.runeinfo)[clearedBy(player) + 1];
/**
 * The default is worked out on each call, so after a win this speaks of the layer above. False
 * when no layer is left.
 */
const mayFight = (player: Player, layer = nextLayer(player)) =>
  !!layer && meets(player, layer.checklvmagic, layer.lv);
/**
 * Spread into a fresh object because `sweep` counts it down in place; handing out `SWEEPS` itself
 * would make all players share one count.
 */
const sweepsLeft = (player: Player) => player.daily('runeSweeps', () => ({ ...SWEEPS }));
const asRecords = (prizes: readonly Items[]) =>
  prizes.map(({ id, count }) => ({ itemId: id, itemCount: count }));

const countsOf = (player: Player) => ({
  freeSweepCount: sweepsLeft(player).free,
  paySweepCount: sweepsLeft(player).paid,
});
const standingOf = (player: Player) => ({
  fuwentaMaxIndex: clearedBy(player),
  copyFinish: !nextLayer(player),
  meetGrade: mayFight(player),
});

const ranking = (game: GameServer) =>
  rankingOf(game, RankingTypeEnum.TIANGUAN)
    .slice(0, PLACES)
    .map(({ player }) => player);

function show(player: Player) {
  // With everything cleared, `id` points one past the last layer and `copyFinish` is true.
  // `isHasRanking` is 0 for a player outside the first 50, since `indexOf` gives -1.
  player.send(SC1300_TianGuanInfoSchema, {
    id: clearedBy(player) + 1,
    ...countsOf(player),
    ...describeWheel(player),
    isAailyAward: dailyAwardsLeft(player),
    isHasRanking: ranking(player.game).indexOf(player) + 1,
    copyFinish: !nextLayer(player),
  });
}

function showRanking(player: Player) {
  const leaders = ranking(player.game);
  player.send(SC1302_TianGuanRankSchema, {
    rankData: leaders.map((one, i) => ({ rank: i + 1, name: one.common.name, tianGuanId: clearedBy(one) })),
    myRanking: leaders.indexOf(player) + 1,
  });
}

function showLayer(run: CopyRun, player: Player) {
  // While the fight lasts, he leaves when the run ends; once there is an outcome, `outTime` from
  // now.
  const exitCopyTime = run.outcome ? player.game.now() + constant('outTime') : run.endTime;
  run.send(SC1304_TianGuanMonsterInfoSchema, {
    id: clearedBy(player) + 1,
    refrestTime: run.nextWaveTime,
    exitCopyTime,
    ...standingOf(player),
  });
}

/** Of the next layer; nothing after telling why he may not fight it. */
function rulesFor(player: Player): CopyRules | undefined {
  const layer = nextLayer(player);
  if (!layer) return void tell(player, Tip.ALL_CLEARED);
  if (!mayFight(player, layer)) return void tell(player, Tip.LEVEL, layer.lv);
  return {
    lasts: LAYER_TIME,
    overCd: constant('outTime'),
    waves: [[packOf(layer.bossid)]],
    losesOnDeath: true,
    arrived(run) {
      // He has lost his connection over the result: the climb goes on, as it does after the count-down.
      const next = run.outcome === 'won' && rulesFor(player);
      // If `rulesFor` refuses, it has already told him why, and the state of the layer is shown
      // instead.
      if (next) run.goOn(next);
      else showLayer(run, player);
    },
    announced: (run) => showLayer(run, player),
    ended(run, outcome) {
      const status = outcome === 'won';
      const prizes = status ? itemPairs(layer.reward) : [];
      if (status) {
        // Must precede the reply and the `mayFight` below, which then speak of the layer above,
        // while `layer` is still the one that was fought.
        player.state.fuwentaMaxIndex = layer.skyCloseId;
        award(player, prizes, letter);
      }
      run.send(SC1308_TianGuanCrossLayerInfoSchema, {
        crossLayerInfo: asRecords(prizes),
        status,
        ...standingOf(player),
      });
      // Set when the climb stops here: after a loss, or after a win with no further layer that he
      // may fight.
      run.map.isDecided = !status || !mayFight(player);
      if (status && run.map.isDecided) showLayer(run, player);
    },
  };
}

function sweep(player: Player, type: number) {
  // Any type other than FREE is charged as a paid sweep.
  const kind = type === SweepType.FREE ? 'free' : 'paid';
  if (!clearedBy(player)) return tell(player, Tip.NOTHING_CLEARED);
  if (sweepsLeft(player)[kind] <= 0) return tell(player, Tip.NO_SWEEP_LEFT);
  const prizes = sweepReward(clearedBy(player)).map(([id, count]) => items(id, count));
  // The sweep is counted off only after the trade has succeeded, so a refused one uses up nothing.
  if (!trade(player, kind === 'paid' ? [{ of: 'gold', count: constant('payGod') }] : [], prizes)) return;
  sweepsLeft(player)[kind]--;
  player.send(SC1301_TianGuanSweepSchema, { ...countsOf(player), sweepItems: asRecords(prizes) });
}

export const entrances: Feature['entrances'] = {
  [RUNE_TOWER_MAP](player) {
    const rules = demandOpen(player, SYSTEM) && rulesFor(player);
    if (rules) startCopy(player, RUNE_TOWER_MAP, rules);
  },
};

export const messages = [
  on(CS1300_TianGuanInfoSchema, show),
  on(CS1301_TianGuanSweepSchema, (player, { type }) => sweep(player, type)),
  on(CS1302_TianGuanRankSchema, showRanking),
  on(CS1307_TianGuanCrossLayerSchema, (player, { challengeIndex }) => {
    const run = runOf(player);
    const hasWon = run?.map.facts.id === RUNE_TOWER_MAP && run.outcome === 'won';
    // Only the layer right above the cleared ones is accepted: after layer 4 that is 5, and a late
    // or repeated request for 4 does nothing.
    const rules = hasWon && challengeIndex === clearedBy(player) + 1 && rulesFor(player);
    if (rules) run.goOn(rules);
  }),
];

/** The realm's own people have climbed as far as their levels allow, as players do. */
export function matures(resident: Player) {
  resident.state.fuwentaMaxIndex = 0;
  // Ends past the last layer at the latest, where `mayFight` finds no row.
  while (mayFight(resident)) resident.state.fuwentaMaxIndex++;
}

export const newDay = (player: Player) => isOpen(player, SYSTEM) && show(player);

/**
 * The start dot goes out with the first cleared layer, even if the next one can be fought.
 */
export const redDots = (player: Player) => ({
  RuneTower_start: isOpen(player, SYSTEM) && !clearedBy(player) && mayFight(player),
  // There is nothing to sweep before the first layer is cleared.
  RuneTower_sweep: isOpen(player, SYSTEM) && clearedBy(player) > 0 && sweepsLeft(player).free > 0,
});

export const rankings: Feature['rankings'] = { [RankingTypeEnum.TIANGUAN]: clearedBy };
