/*
 * Connects the battle pass to the client, to the player's deeds and to what he buys. Each handler
 * builds a new `Pass`, so a season or cycle that has run out is settled before anything is read or
 * claimed. Deeds are turned into a kind of task and an amount, which raise the kept counts;
 * claiming those gives experience, experience gives levels, and levels open rewards. Purchases act
 * on the same state and then send the client the changed base data.
 */
import { ActivityRewardStatusEnum } from '#proto/activity';
import { ResultTypeEnum } from '#proto/base';
import {
  CS3040_CertifyAwardPanelSchema,
  CS3041_CertifyAwardSchema,
  CS3042_CertifyOneKeyAwardSchema,
  CS3044_CertifyReceiveExpSchema,
  SC3040_CertifyAwardPanelSchema,
  SC3041_CertifyAwardSchema,
  SC3042_CertifyOneKeyAwardSchema,
  SC3043_CertifyTaskUpdateSchema,
  SC3044_CertifyReceiveExpSchema,
  SC3045_CertifyUpdateBaseInfoSchema,
} from '#proto/combatcertify';
import { standIns } from '../../../../src/core/helpers/goods';
import { EarnDiamondTaskEnum, mayRiseBy, PassChange } from '../../../../src/modules/earnDiamond/terms';
import { refuse } from '../../amounts';
import { bossFelledBy } from '../../bosses/felled';
import { type Feature, on } from '../../feature';
import type { Player } from '../../Player';
import type { Deed } from '../../rules/deeds';
import { itemPairs } from '../../rules/itemPairs';
import { demandOpen, isOpen } from '../../rules/systems';
import { TIP_BOUGHT } from '../../rules/tips';
import { trade } from '../../rules/trade';
import { claimsOf, ID_PASS, Pass, taskInfo } from './Pass';

const TIP_TOO_HIGH = 29_001;
const { SUCCESS, FAILURE } = ResultTypeEnum;

/**
 * A trade that asks nothing and gives the goods. The key is noted only after it succeeds, so a
 * reward that found no room stays waiting.
 */
function claim(player: Player, pass: Pass, { pair, key }: Pass['waiting'][number]): boolean {
  if (!trade(player, [], itemPairs(pair))) return false;
  pass.state.claimed.push(key);
  return true;
}

const tellClaimed = (player: Player, { award }: Pass['waiting'][number]) =>
  player.send(SC3041_CertifyAwardSchema, {
    certifyAward: { ...award, status: ActivityRewardStatusEnum.RECEIVE },
  });

/** The client takes whatever is not listed as claimed. */
const awardsOf = (pass: Pass) => pass.waiting.map(({ award }) => award);

/**
 * Answers true so that a purchase can return it as its success.
 */
function tellChange(player: Player, pass: Pass, optType: number): true {
  player.send(SC3045_CertifyUpdateBaseInfoSchema, {
    optType,
    certifyGrade: pass.state.level,
    certifyAward: awardsOf(pass),
  });
  return true;
}

export const messages = [
  on(CS3040_CertifyAwardPanelSchema, (player) => {
    const pass = new Pass(player);
    player.send(SC3040_CertifyAwardPanelSchema, {
      season: pass.season,
      curDataSeason: pass.dataSeason,
      currentCycle: pass.cycle,
      openSeasonTime: pass.openSeasonTime,
      certifyGrade: pass.state.level,
      certifyExp: pass.state.exp,
      isPay: Number(pass.state.isPaid),
      certifyAwardList: awardsOf(pass),
      certifyTaskList: pass.tasks.map(taskInfo),
    });
  }),

  on(CS3041_CertifyAwardSchema, (player, { certifyGrade, type, index }) => {
    const pass = new Pass(player);
    // Sought among the waiting only, so a reward that is claimed, not reached or not paid for
    // finds no entry, and the request goes without an answer.
    const entry = pass.waiting.find(({ place }) => place === `${certifyGrade}_${type}_${index}`);
    if (entry && claim(player, pass, entry)) tellClaimed(player, entry);
  }),

  on(CS3042_CertifyOneKeyAwardSchema, (player) => {
    const pass = new Pass(player);
    // Held once, because the getter works the list out anew and would be shorter after the claims;
    // the comparison below needs the first length.
    const { waiting } = pass;
    // A full bag keeps back only what needs room.
    const taken = waiting.filter((entry) => claim(player, pass, entry));
    // A full success is told by the result alone. With 3 of 5 taken, each of the 3 is told by
    // itself and the result is a failure, as it is when nothing was waiting.
    const isAll = taken.length > 0 && taken.length === waiting.length;
    if (!isAll) for (const entry of taken) tellClaimed(player, entry);
    player.send(SC3042_CertifyOneKeyAwardSchema, { result: isAll ? SUCCESS : FAILURE });
  }),

  on(CS3044_CertifyReceiveExpSchema, (player, { id }) => {
    const pass = new Pass(player);
    const task = pass.tasks.find((one) => one.id === id);
    if (!task || claimsOf(task) <= 0 || !demandOpen(player, ID_PASS))
      return player.send(SC3044_CertifyReceiveExpSchema, { result: FAILURE });
    // The claim is noted before the experience is given, and goes into the kept count, so the task
    // sent below already shows it.
    task.count.taken++;
    player.changed();
    pass.gain(task.exp);
    const { level: certifyGrade, exp: certifyExp } = pass.state;
    player.send(SC3044_CertifyReceiveExpSchema, {
      result: SUCCESS,
      certifyGrade,
      certifyExp,
      certifyTask: taskInfo(task),
    });
  }),
];

/** The kind of task that a deed serves, and by how much. */
function progressOf(player: Player, deed: Deed): [kind: number, count: number] | undefined {
  if (deed.kind === 'kill') return [EarnDiamondTaskEnum.KILL, 1];
  if (deed.kind === 'forge') return [EarnDiamondTaskEnum.FORGE, 1];
  if (deed.kind === 'spend' && deed.id === standIns.gold) return [EarnDiamondTaskEnum.SPEND_GOLD, deed.count];
  if (deed.kind !== 'login') return undefined;
  // The old number is tested: the first login of the day finds 0 and counts, later ones find 1 or
  // more and do not.
  const today = player.daily('battlePassLogin', () => ({ logins: 0 }));
  return today.logins++ ? undefined : [EarnDiamondTaskEnum.LOGIN, 1];
}

export function happened(player: Player, deed: Deed) {
  const progress = progressOf(player, deed);
  if (progress) advance(player, ...progress);
  // Asked apart from the kind above, so one deed can serve two tasks.
  if (bossFelledBy(deed)) advance(player, EarnDiamondTaskEnum.FIELD_BOSS, 1);
}

/**
 * Progress is kept even while the pass is not open to him, but he hears of it only once it is.
 * With a target of 10, going from 8 to 9 sends nothing and from 9 to 10 sends the task, as that
 * brings a new claim.
 */
function advance(player: Player, kind: number, count: number) {
  for (const task of new Pass(player).tasks) {
    if (task.type !== kind) continue;
    const before = claimsOf(task);
    task.count.done += count;
    if (claimsOf(task) > before && isOpen(player, ID_PASS))
      player.send(SC3043_CertifyTaskUpdateSchema, { certifyTask: taskInfo(task) });
  }
}

/**
 * Who stays online past the change of day gets his login this way; the daily count keeps it from
 * counting twice.
 */
export const newDay = (player: Player) => happened(player, { kind: 'login' });

export const rewards: Feature['rewards'] = {
  e_CertifyUnlock(player) {
    const pass = new Pass(player);
    if (pass.state.isPaid) return refuse(player, TIP_BOUGHT);
    pass.state.isPaid = true;
    // The flag is set before this, so the list sent already holds the paid rewards of all levels
    // reached.
    return tellChange(player, pass, PassChange.UNLOCKED);
  },
  e_CertifyBuyLv(player, [levels], times) {
    const pass = new Pass(player);
    // The whole purchase is checked at once: 5 levels bought 2 times must leave room for 10, or
    // none are given. Experience towards the next level stays as it was.
    if (!mayRiseBy(Number(levels) * times, pass.state.level, pass.topLevel))
      return refuse(player, TIP_TOO_HIGH);
    pass.state.level += Number(levels) * times;
    return tellChange(player, pass, PassChange.LEVEL);
  },
};

export function redDots(player: Player) {
  const pass = isOpen(player, ID_PASS) && new Pass(player);
  // False while the pass is closed. Otherwise 2 waiting rewards and 3 claims of experience make 5;
  // a task below 0 counts as 0 and does not hide the others.
  return {
    EarnDiamond:
      pass && pass.tasks.reduce((sum, task) => sum + Math.max(claimsOf(task), 0), pass.waiting.length),
  };
}
