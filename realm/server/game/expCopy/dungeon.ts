/*
 * Runs the experience dungeon. enterDungeon picks a tier by level, checks that the system is open
 * and an entry is left, and starts a copy whose callbacks pay experience for kills, report
 * progress and settle the end. The day's count of unfinished kills links one run to the next: it
 * is read at entry, raised by paid kills and set to zero by a win.
 */
import {
  SC2895_JingyanCopyInfoSchema,
  SC2896_JingyanCopyFinishSchema,
  SC2897_JingyanCopyDataSchema,
} from '#proto/jingyancopy';
import { TIP_NONE_LEFT } from '../../../../src/core/commonWords';
import { GameEnum } from '../../../../src/core/GameEnum';
import { SECOND } from '../../../../src/core/timeUnits';
import { expCopyTables } from '../../../../src/modules/expCopy/tables';
import { LEVELS_PER_RUN, WAVE_WARNING } from '../../../../src/modules/expCopy/terms';
import { tell } from '../../amounts';
import { type CopyRun, startCopy } from '../../copies/CopyRun';
import { DailyEntries } from '../../copies/DailyEntries';
import { packOf } from '../../copies/waves';
import type { Player } from '../../Player';
import { settleGrowth } from '../../rules/growth';
import { demandOpen } from '../../rules/systems';
import { rowsOf } from '../../tables';
import { showDaily } from '../daily';
import { ExpStay, showTopUpBonus } from './ExpStay';

const LASTS = 300 * SECOND;
const WAVES = 4;

export const constant = (key: string) => rowsOf(expCopyTables.ExpCopyConstantData)[key].content;

export function entriesOf(player: Player): DailyEntries {
  // buyCost packs an item id and a count into one text, parted by a comma, so the count is still
  // text here and becomes a number below.
  const [itemId, count] = constant('buyCost').split(',');
  const free = Number(rowsOf(expCopyTables.tbExpCopyBaseData).fightCount.content);
  return new DailyEntries(player, 'expCopy', { free, itemId, count: Number(count), allowance: 'expCopy' });
}

/** What he has felled in runs that he did not clear: nobody earns by the same monsters twice. */
const unfinished = (player: Player) => player.daily('expCopyUnfinished', () => ({ kills: 0 }));
const record = (player: Player) => player.keep('expCopy', () => ({ finishLayer: 0 }));

export function showEntries(player: Player) {
  const { left, bought } = entriesOf(player);
  player.send(SC2897_JingyanCopyDataSchema, { dayFightCount: left, buyCount: bought, ...record(player) });
}

export function enterDungeon(player: Player, mapId: string) {
  // Takes the last row whose checklv he reaches, which is his highest tier as long as the rows
  // rise by checklv. Below the first there is none, and he is turned away without a tip.
  const tier = Object.values(rowsOf(expCopyTables.ExpCopyBaseData)).findLast(
    ({ checklv }) => Number(checklv) <= player.common.lv,
  );
  if (!tier || !demandOpen(player, GameEnum.ID_FUBEN)) return;
  if (!entriesOf(player).left) return tell(player, TIP_NONE_LEFT);
  const target = Number(constant('successNum'));
  const stay = new ExpStay(player);
  // Read once at entry, as the stored count moves during the run. After a lost run with 30 kills
  // the next one pays from the 31st.
  const felledBefore = unfinished(player).kills;
  // The client counts the levels back from his present one.
  const showProgress = (run: CopyRun) => {
    settleGrowth(player);
    run.send(SC2895_JingyanCopyInfoSchema, {
      killCount: run.kills,
      wave: run.wave,
      unlockLayer: tier.id,
      failTime: run.endTime,
      refreshTime: stay.gained,
      entryCount: entriesOf(player).left,
    });
  };

  // Lives outside the callbacks because arrived may send the result again after ended has set it.
  let stayTime = 0;
  const showResult = (run: CopyRun) => run.send(SC2896_JingyanCopyFinishSchema, { stayTime });

  // The packs are rounded up so that the waves never hold fewer than the target: 10 would give
  // four packs of 3.
  startCopy(player, mapId, {
    lasts: LASTS,
    waves: Array.from({ length: WAVES }, () => [packOf(tier.monsterId, Math.ceil(target / WAVES))]),
    pause: WAVE_WARNING * SECOND,
    arrived(run) {
      showTopUpBonus(player);
      showProgress(run);
      // His client waits for loot before it shows the result, and may have lost its connection meanwhile.
      if (run.outcome) showResult(run);
    },
    killed(run) {
      if (run.kills > felledBefore) {
        // Reckoned at the level he has by now, so a level gained midway changes what the next
        // kills bring.
        stay.give(LEVELS_PER_RUN / target);
        if (run.isOfToday) unfinished(player).kills = run.kills;
      }
      showProgress(run);
    },
    // Only a cleared run costs an entry: the main line asks for one, and a connection may be lost for long.
    ended(run, outcome) {
      if (outcome === 'won') {
        entriesOf(player).take(run.openTime);
        record(player).finishLayer = Math.max(record(player).finishLayer, tier.id);
        unfinished(player).kills = 0;
        showEntries(player);
        showDaily(player);
      }
      stayTime = run.elapsed;
      showResult(run);
    },
  });
}
