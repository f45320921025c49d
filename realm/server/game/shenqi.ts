/*
 * Activates artefacts, which give attributes, and pays a reward for time spent online, a limited
 * number of times a day, once the first artefact is there. The waiting time lives in two places:
 * in `left` while the clock stands, and as the moment `due` while it runs. `stopClock` turns `due`
 * back into `left`, and `runClock` does the reverse and sets the alarm. Entering, leaving,
 * activating, claiming and a new day all go through these two.
 */
import {
  CS2200_ArtifactInfoSchema,
  CS2203_ArtifactActivateSchema,
  CS2205_ArtifactOnlineRewardSchema,
  SC2200_ArtifactInfoSchema,
  SC2203_ArtifactActivateSchema,
  SC2205_ArtifactOnlineRewardSchema,
} from '#proto/artifact';
import { readEntries } from '../../../src/core/helpers/goods';
import {
  FIRST_SHENQI,
  SHENQI_SYSTEM,
  shenqiDots,
  shenqiTables,
  shenqiTabBase,
} from '../../../src/modules/shenqi/tables';
import { tell } from '../amounts';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import { demand, meets } from '../rules/conditions';
import { demandOpen, isOpen } from '../rules/systems';
import { TIP_INVALID } from '../rules/tips';
import { trade } from '../rules/trade';
import { rowsOf } from '../tables';

const TIP_NO_REWARD = 23_150;

const artefacts = () => rowsOf(shenqiTables.shenqiDic);
const online = () => rowsOf(shenqiTabBase.tbShenQiOnlineList)[0];

/** `left`: milliseconds that he still has to play for the next reward, as of when the clock was last stopped. */
const kept = (player: Player) => player.keep('shenqi', () => ({ ids: [] as number[], left: online().time }));
const today = (player: Player) => player.daily('shenqi', () => ({ claims: 0 }));
const clock = (player: Player) => player.visit<{ due?: number }>('shenqi', () => ({}));

const hasRewardsLeft = (player: Player) =>
  kept(player).ids.includes(FIRST_SHENQI) && today(player).claims < online().count;

function timeLeft(player: Player): number {
  const { due } = clock(player);
  return due === undefined ? kept(player).left : Math.max(0, due - player.game.now());
}

const isClaimable = (player: Player) => hasRewardsLeft(player) && !timeLeft(player);
const stateOf = (player: Player) => ({ count: today(player).claims, time: timeLeft(player) });
const show = (player: Player) =>
  player.send(SC2200_ArtifactInfoSchema, { ids: kept(player).ids, ...stateOf(player) });

function stopClock(player: Player) {
  // Must come before `due` is deleted, or the time already played would be lost: of 60,000 with
  // 20,000 played, 40,000 are kept.
  kept(player).left = timeLeft(player);
  player.cancelAlarm('shenqi');
  delete clock(player).due;
}

/** The client does not count down: it is told when the time is up. */
function runClock(player: Player) {
  // Allows a call while the clock runs: the time played is saved and the old alarm cancelled
  // before a new one is set.
  stopClock(player);
  // With `left` at 0 a reward is waiting, and no clock runs until it is claimed.
  if (!hasRewardsLeft(player) || !kept(player).left) return;
  const due = (clock(player).due = player.game.now() + kept(player).left);
  player.setAlarm('shenqi', due, () => {
    stopClock(player);
    show(player);
  });
}

export const messages = [
  on(CS2200_ArtifactInfoSchema, show),

  on(CS2203_ArtifactActivateSchema, (player, { type: id }) => {
    const row = artefacts()[id];
    const { ids } = kept(player);
    if (!row || ids.includes(id)) return tell(player, TIP_INVALID);
    if (!demandOpen(player, SHENQI_SYSTEM) || !demand(player, row.activate, row.activate_param)) return;
    // `ids` is the kept list itself, and `runClock` looks there for the first artefact, so the
    // push must come first.
    ids.push(id);
    runClock(player);
    player.send(SC2203_ArtifactActivateSchema, { ids });
  }),

  on(CS2205_ArtifactOnlineRewardSchema, (player) => {
    const { reward, reward_param, time } = online();
    if (!isClaimable(player)) return tell(player, TIP_NO_REWARD);
    if (!trade(player, [], readEntries(reward, reward_param))) return;
    // The order matters: `stopClock` writes `left`, so the full time has to be set after it, and
    // the claim must be counted before `runClock` asks whether the day has any left.
    stopClock(player);
    today(player).claims++;
    kept(player).left = time;
    runClock(player);
    player.send(SC2205_ArtifactOnlineRewardSchema, stateOf(player));
  }),
];

/** "@shenqi": the wait for the online reward is over. */
export const commands: Feature['commands'] = {
  shenqi(player) {
    // Without this a running `due` would still decide the time, and the 0 would have no effect.
    stopClock(player);
    kept(player).left = 0;
    show(player);
    return true;
  },
};

export const enter = runClock;
export const leave = stopClock;

export function newDay(player: Player) {
  // After the day's last claim no clock runs, so the new day has to start it. A player who is
  // offline gets his from `enter`.
  if (!player.isOnline || !hasRewardsLeft(player)) return;
  runClock(player);
  show(player);
}

export const attributes = (player: Player) =>
  kept(player).ids.flatMap((id) => artefacts()[id]?.propertys ?? []);

export const redDots = (player: Player) => ({
  [shenqiDots.waiting]: hasRewardsLeft(player),
  [shenqiDots.reward]: isClaimable(player),
  [shenqiDots.activate]:
    isOpen(player, SHENQI_SYSTEM) &&
    Object.values(artefacts()).some(
      ({ id, activate, activate_param }) =>
        !kept(player).ids.includes(id) && meets(player, activate, activate_param),
    ),
});
