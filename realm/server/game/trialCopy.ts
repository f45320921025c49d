/*
 * Leads a player through boss trials in order of level, where the next one is the first whose
 * required grade he hasn't reached. Entering starts a timed copy, its end is turned into a grade,
 * and the grade is recorded, paid and sent to the client. Boss kills elsewhere earn soul for the
 * day, which a trial's condition can ask for and a pass uses up.
 */
import { CS2830_ShiLianBossInfoSchema, SC2830_ShiLianBossInfoSchema } from '#proto/copymap';
import { SC2382_XiangYaoBossLvSchema } from '#proto/player';
import { SC488_HunZhiChangeSchema, SC489_VipShiLianBossChangeSchema } from '#proto/vip';
import { GameEnum } from '../../../src/core/GameEnum';
import { readEntries } from '../../../src/core/helpers/goods';
import { SECOND } from '../../../src/core/timeUnits';
import { trialCopyTables } from '../../../src/modules/trialCopy/tables';
import { inOrderOfLevel, type TbTrialCopy } from '../../../src/modules/trialCopy/TbTrialCopy';
import { TRIAL_STATUS_SUCCESS } from '../../../src/modules/trialCopy/terms';
import { vipTables } from '../../../src/modules/vip/tables';
import { sceneTables } from '../../../src/world/scene/tables';
import { copySpots } from '../../content/maps/copyMaps';
import { TRIAL_MAP } from '../../content/tables/trials';
import { tell } from '../amounts';
import { isBossKind } from '../combat/Monster';
import { type CopyRun, startCopy } from '../copies/CopyRun';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import { demand, meets } from '../rules/conditions';
import type { Deed } from '../rules/deeds';
import { award } from '../rules/post';
import { demandOpen, isOpen } from '../rules/systems';
import { tileOf } from '../scene/places';
import { rowsOf } from '../tables';

const { TRIAL_CONDITION_A: A, TRIAL_CONDITION_S: S, ID_VIP: SYSTEM } = GameEnum;
/**
 * Zero on purpose: the end of a run tests the grade for truth, and the client is sent this value
 * after a loss.
 */
const NO_GRADE = 0;
const TIP_S_MISSED = 20105;
/** Long enough for the animation and the rewards. */
const OVER_CD = 15_000;
const SOUL_OF_A_BOSS = 10;
const letter = { title: '首领试炼奖励', content: '背包已满，这是你通过首领试炼所得的奖励。' };

const trials = () => inOrderOfLevel(rowsOf(trialCopyTables.tbTrialCopyData));
/** By trial: the grades that he has reached, and when it was passed. */
const kept = (player: Player) =>
  player.keep<Record<number, { grades: number[]; rewardTime: number }>>('trialCopy', () => ({}));
/** Soul lasts a day. The client is told all that was gained, and takes off what the day's passes have used. */
const soul = (player: Player) => player.daily('soul', () => ({ gained: 0, used: 0 }));

/**
 * For a trial not yet tried this is a new list that nothing keeps, so grades must be stored by
 * writing the whole entry.
 */
const gradesOf = (player: Player, { id }: TbTrialCopy) => kept(player)[id]?.grades ?? [];
/**
 * An A does not move him on where an S is required. Once all are passed this is undefined, and
 * callers have to allow for that.
 */
const nextTrial = (player: Player) =>
  trials().find((trial) => !gradesOf(player, trial).includes(trial.passCondition));

/**
 * Holds one id at most, as trials are taken strictly in turn.
 */
function readyTrials(player: Player): number[] {
  const next = isOpen(player, SYSTEM) ? nextTrial(player) : undefined;
  return next && meets(player, next.condition, next.conditionParam) ? [next.id] : [];
}

function show(player: Player) {
  const boss = Object.entries(kept(player)).map(([id, { grades, rewardTime }]) => ({
    fuBenId: Number(id),
    lvStatus: grades.map((key) => ({ key, value: TRIAL_STATUS_SUCCESS })),
    rewardTime,
  }));
  player.send(SC2830_ShiLianBossInfoSchema, { boss, hunZhi: soul(player).gained });
}

/**
 * An S also pays a bonus by the VIP level he has at that moment, so the table needs a row for that
 * level.
 */
function rewardOf({ data }: Player, trial: TbTrialCopy, grade: number) {
  if (grade === A) return readEntries(trial.ARewardMagic, trial.ARewardParam);
  const { trialCopySRewardMagic, trialCopySRewardParam } = rowsOf(vipTables.VIPMainVo)[data.vipLv];
  return [
    ...readEntries(trial.SRewardMagic, trial.SRewardParam),
    ...readEntries(trialCopySRewardMagic, trialCopySRewardParam),
  ];
}

/** Each grade pays once, and an S includes the A. Only a pass uses soul, of the day on which he entered. */
function record(player: Player, trial: TbTrialCopy, grade: number, { isOfToday, openTime }: CopyRun) {
  // Read before the entry is overwritten. A first S gives [S, A], an S after an A gives [S], and a
  // second A gives nothing and pays nothing.
  const before = gradesOf(player, trial);
  const fresh = (grade === S ? [S, A] : [A]).filter((one) => !before.includes(one));
  // A run begun before midnight and passed after it leaves the new day's soul alone.
  const isPassed = grade === trial.passCondition;
  kept(player)[trial.id] = { grades: [...before, ...fresh], rewardTime: isPassed ? openTime : 0 };
  if (fresh.length)
    award(
      player,
      fresh.flatMap((one) => rewardOf(player, trial, one)),
      letter,
    );
  // After a pass the client lists the A's reward only while it doesn't know of it.
  if (!isPassed) show(player);
  else if (isOfToday) soul(player).used += trial.soulNum;
}

export const entrances: Feature['entrances'] = {
  [TRIAL_MAP](player, { param }) {
    const trial = nextTrial(player);
    // The client must name the very trial that is next. With none left, the id turns into the text
    // "undefined", so the trial itself is tested as well.
    if (String(trial?.id) !== param || !trial || !demandOpen(player, SYSTEM)) return;
    if (!demand(player, trial.condition, trial.conditionParam)) return;
    // With 180 seconds for an A and 120 for an S, the spare is 60: the run lasts 180, but the
    // client first sees 120.
    const spare = Math.max(trial.ACondition - trial.SCondition, 0) * SECOND;
    startCopy(player, TRIAL_MAP, {
      lasts: Math.max(trial.ACondition, trial.SCondition) * SECOND,
      overCd: OVER_CD,
      waves: [[{ templateId: trial.BossId, count: 1, tile: tileOf(copySpots.far) }]],
      losesOnDeath: true,
      // Only the better grade passes, so its time is told first.
      arrived(run) {
        // Once a wave is out the time has been shortened already, and taking the spare off again
        // would cut the run short.
        if (run.wave || !spare) return;
        run.endTime -= spare;
        run.inform();
        // The delay is worked out from the shortened end, so this runs when the time for an S is
        // up.
        run.map.after(run.endTime - run.startTime, () => {
          run.endTime += spare;
          // A run that is already decided gets its end time back, but the player is told nothing
          // more.
          if (run.outcome) return;
          run.inform();
          tell(player, TIP_S_MISSED);
        });
      },
      ended(run, outcome) {
        // Finishing exactly on the limit still counts as an S.
        const grade = outcome !== 'won' ? NO_GRADE : run.elapsed <= trial.SCondition * SECOND ? S : A;
        if (grade) record(player, trial, grade, run);
        run.send(SC2382_XiangYaoBossLvSchema, { type: grade });
      },
    });
  },
};

/** Each boss counts for all who have hurt it. */
export function happened(player: Player, deed: Deed) {
  if (deed.kind !== 'kill' || !isBossKind(deed.monsterId)) return;
  // The trial's own boss earns no soul, or trials would help to pay for themselves.
  if (rowsOf(sceneTables.mapCfgClient)[deed.mapId]?.copyType === GameEnum.MAP_COPY_TYPE_TRIAL) return;
  if (!isOpen(player, SYSTEM) || !nextTrial(player)) return;
  // Added within the message, so that the client gets the new total: the third boss of a day sends
  // 30.
  player.send(SC488_HunZhiChangeSchema, { hunZhi: (soul(player).gained += SOUL_OF_A_BOSS) });
  // Despite its name, the field carries the ids of ready trials here, not soul. It is worked out
  // after the gain, which may have just met the condition.
  player.send(SC489_VipShiLianBossChangeSchema, { hunZhi: readyTrials(player) });
}

export const messages = [on(CS2830_ShiLianBossInfoSchema, show)];
export const ready = show;
/**
 * The daily record has started afresh, so this sets the client's soul back to 0.
 */
export const newDay = show;

export const conditions: Feature['conditions'] = {
  // Compares what is unspent: 50 gained and 30 used satisfy a demand for 20.
  checkHunZhi: (player, least) => soul(player).gained - soul(player).used >= parseInt(least),
};

export const commands: Feature['commands'] = {
  /** "@soul 50" */
  soul(player, amount) {
    // A missing or unreadable amount adds 0 instead of spoiling the total with NaN.
    soul(player).gained += Number(amount) || 0;
    show(player);
    return true;
  },
};

export const redDots = (player: Player) => ({ VIP_trial: readyTrials(player).length });
