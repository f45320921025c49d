// Bosses pay once for a kill and once for taking part, and their first killer on the server by mail.
import {
  CS2102_ZsRecycleBossKillInfoSchema,
  CS2103_ZsRecycleBossKillReceiveSchema,
  SC2102_ZsRecycleBossKillInfoSchema,
} from '#proto/zsrecycle';
import { GameEnum } from '../../../../src/core/GameEnum';
import { readEntries, readRewards } from '../../../../src/core/helpers/goods';
import {
  BossClaim,
  BossReward,
  goldRecoveryTables,
  LogKind,
} from '../../../../src/modules/goldRecovery/tables';
import { sceneTables } from '../../../../src/world/scene/tables';
import { Monster } from '../../combat/Monster';
import { on } from '../../feature';
import type { GameServer } from '../../GameServer';
import type { Player } from '../../Player';
import { post } from '../../rules/post';
import { demandOpen } from '../../rules/systems';
import { trade } from '../../rules/trade';
import { rowsOf } from '../../tables';
import { enterGain } from './ledger';

const { NONE, CLAIMABLE, CLAIMED } = BossReward;

/**
 * What the whole server knows of a boss. Name and time stay those of the first kill, while
 * reliveTime changes with each death.
 */
interface Fate {
  bossKillPlayerName: string;
  bossKillTime: number;
  reliveTime: number;
}

/**
 * What one player has earned from a boss. Both fields hold a BossReward status, and claimableKills
 * relies on it by going through all the values.
 */
interface Share {
  personBossKillStatus: number;
  isReceiveJoinReward: number;
}

const bosses = () => Object.values(rowsOf(goldRecoveryTables.fistKillAward));
const fates = (game: GameServer) => game.keep('firstKills', (): Record<string, Fate | undefined> => ({}));
/** When those that lie dead return. */
const fallen = (game: GameServer) =>
  game.keep('fallen bosses', (): Record<string, number[] | undefined> => ({}));
const shares = (player: Player) => player.keep('firstKills', (): Record<string, Share> => ({}));
/**
 * Creates the entry on first use. show reads the shares directly instead, so merely looking at the
 * list stores nothing.
 */
const shareIn = (player: Player, id: string) =>
  (shares(player)[id] ??= { personBossKillStatus: NONE, isReceiveJoinReward: NONE });

function show(player: Player) {
  // A boss that nobody has killed has no fate, and spreading undefined adds no fields, so only its
  // id is sent.
  const dataList = bosses().map(({ monsterID: id }) => ({
    monsterId: id,
    ...fates(player.game)[id],
    ...shares(player)[id],
  }));
  player.send(SC2102_ZsRecycleBossKillInfoSchema, { dataList });
}

export const claimableKills = (player: Player) =>
  Object.values(shares(player)).flatMap((share) =>
    Object.values(share).filter((status) => status === CLAIMABLE),
  );

function enterGold(player: Player, monsterId: string, kinds: string, params: string) {
  // Only the gold part of a reward enters the ranking, and a reward without gold leaves no trace
  // there. Paying it out is the caller's task.
  const gold = readRewards(kinds, params).find(({ of }) => of === 'gold')?.count;
  const { lv, name } = rowsOf(sceneTables.monsterTemps)[monsterId];
  if (gold) enterGain(player, { type: LogKind.BOSS, params: [String(lv), name], gold });
}

/** When one of its kind stands on the map again; 0 while another does. */
function nextReturn({ template, map, options: { respawn = 0 } }: Monster): number {
  const { game } = map;
  // The slain one is skipped as dead, even if it is still among the sprites.
  const isLeft = [...map.sprites.values()].some(
    (one) => one instanceof Monster && one.template.id === template.id && !one.isDead,
  );
  const returns = (fallen(game)[template.id] ?? []).filter((time) => time > game.now());
  // The time is noted even while another stands, since it is needed once that one falls too. With
  // a respawn of 60,000, deaths at 1,000 and 21,000 leave 61,000 and 81,000, and the earlier one
  // is the answer.
  fallen(game)[template.id] = [...returns, game.now() + respawn];
  return isLeft ? 0 : Math.min(...fallen(game)[template.id]!);
}

export function slain(monster: Monster, killer: Player) {
  const { template, ledger } = monster;
  const { game } = killer;
  const { id, name } = template;
  const boss = bosses().find(({ monsterID }) => monsterID === id);
  if (!boss) return;
  // Has to be asked before the fate is written below, because from then on the boss counts as
  // killed.
  if (!fates(game)[id]) {
    const reward = readEntries(boss.awardMagic1, boss.awardMagicPar1);
    post(killer, { title: '首领首杀奖励', content: `你是全服第一位击败${name}的勇士，请收下奖励。`, reward });
    enterGold(killer, boss.monsterID, boss.awardMagic1, boss.awardMagicPar1);
  }
  // The order of the fields matters: an earlier fate overwrites the new name and time, so the
  // first killer stays, while reliveTime comes after the spread and is renewed.
  fates(game)[id] = {
    bossKillPlayerName: killer.common.name,
    bossKillTime: game.now(),
    ...fates(game)[id],
    reliveTime: nextReturn(monster),
  };
  // Only a status of NONE, which has to be falsy for this, moves on to CLAIMABLE. A reward already
  // claimed is not opened again by another kill.
  shareIn(killer, id).personBossKillStatus ||= CLAIMABLE;
  // The set keeps a killer who is also in the ledger from being handled twice.
  for (const player of new Set([killer, ...ledger.keys()])) {
    shareIn(player, id).isReceiveJoinReward ||= CLAIMABLE;
    player.changed();
    show(player);
  }
}

export const firstKillMessages = [
  on(CS2102_ZsRecycleBossKillInfoSchema, show),

  on(CS2103_ZsRecycleBossKillReceiveSchema, (player, { monsterId, type }) => {
    const boss = bosses().find(({ monsterID }) => monsterID === monsterId);
    if (!boss || !demandOpen(player, GameEnum.ID_GOLD_RECOVERY)) return;
    // Any type other than KILL is taken as the claim for taking part.
    const [status, kinds, params] =
      type === BossClaim.KILL
        ? (['personBossKillStatus', boss.awardMagic3, boss.awardMagicPar3] as const)
        : (['isReceiveJoinReward', boss.awardMagic2, boss.awardMagicPar2] as const);
    // The status changes only after the trade succeeded, so a failed payment can be claimed again.
    if (shareIn(player, monsterId)[status] !== CLAIMABLE || !trade(player, [], readEntries(kinds, params)))
      return;
    shareIn(player, monsterId)[status] = CLAIMED;
    enterGold(player, monsterId, kinds, params);
  }),
];
