import {
  SC1320_GetLevelCopyPanelSchema,
  SC1321_SendLevelCopyInfoSchema,
  SC1322_SendLevelCopyResultSchema,
} from '#proto/copymap';
import { GameEnum } from '../../../../src/core/GameEnum';
import { SECOND } from '../../../../src/core/timeUnits';
import { expCopyTables } from '../../../../src/modules/expCopy/tables';
import { SECONDS_A_POINT } from '../../../../src/modules/expCopy/terms';
import { type CopyRun, runOf, startCopy } from '../../copies/CopyRun';
import { packOf } from '../../copies/waves';
import type { Player } from '../../Player';
import { demandOpen } from '../../rules/systems';
import { rowsOf } from '../../tables';
import { ExpStay, expWorth, showTopUpBonus } from './ExpStay';

/** The part of a level that a point is worth. */
const POINT_WORTH = 0.02;
const PACK = 4;

interface Trial {
  readonly stay: ExpStay;
  /** The activity points with which he came, and how many of them are spent. */
  readonly points: number;
  spent: number;
}

const trials = new WeakMap<CopyRun, Trial>();

/** Those of today that no trial has used yet. The daily chests go on counting all. */
export const unspent = (player: Player) => player.daily('expTrial', () => ({ points: 0 }));

export function showPanel(player: Player) {
  const { points } = unspent(player);
  player.send(SC1320_GetLevelCopyPanelSchema, {
    activity: points,
    showExp: expWorth(player, points * POINT_WORTH),
  });
}

export function showProgress(player: Player) {
  const run = runOf(player);
  const trial = run && trials.get(run);
  if (!trial) return;
  player.send(SC1321_SendLevelCopyInfoSchema, {
    activity: run.isOfToday ? unspent(player).points : trial.points - trial.spent,
    leftTime: Math.max(trial.points * SECONDS_A_POINT - Math.round(run.elapsed / SECOND), 0),
    count: trial.stay.gained,
    floor: trial.stay.firstLv,
  });
}

/** It ends when the points that he came with are spent, also those of the day before. */
function tick(player: Player, run: CopyRun, trial: Trial, second: number) {
  if (run.outcome) return;
  if (second % SECONDS_A_POINT === 0) {
    if (run.isOfToday) unspent(player).points--;
    trial.spent++;
    trial.stay.give(POINT_WORTH);
  }
  showProgress(player);
  if (trial.spent === trial.points) run.finish('won');
  else run.map.after(SECOND, () => tick(player, run, trial, second + 1));
}

export function enterTrial(player: Player, mapId: string) {
  const stage = rowsOf(expCopyTables.ExpTrailList).findLast(
    ({ consumVal }) => Number(consumVal) <= player.common.lv,
  );
  if (!stage || !demandOpen(player, GameEnum.ID_DENGJISHILIAN)) return;
  const trial: Trial = { stay: new ExpStay(player), points: unspent(player).points, spent: 0 };
  const seconds = trial.points * SECONDS_A_POINT;
  const run = startCopy(player, mapId, {
    // Only a safety: the points end it. And there are more waves than anybody could fell.
    lasts: 2 * seconds * SECOND,
    waves: Array.from({ length: seconds }, () => [packOf(stage.monsterId, PACK)]),
    arrived() {
      showTopUpBonus(player);
      if (!run.wave) run.map.after(SECOND, () => tick(player, run, trial, 1));
    },
    ended() {
      const { stay, spent, points } = trial;
      // The result says that unspent points can still be used today. Those of a run that began before midnight come back for that.
      if (!run.isOfToday) unspent(player).points += points - spent;
      run.send(SC1322_SendLevelCopyResultSchema, {
        stayTime: run.elapsed,
        getExp: stay.gained,
        consumeActivity: spent,
      });
    },
  });
  trials.set(run, trial);
}
