/*
 * Keeps the bosses that a player follows and sends their present state. The lists live in his
 * career, one list of boss ids for each kind, and both messages read them through the same helper.
 * A change is answered with the new lists and the one boss it concerned, while the full view sends
 * every kind.
 */
import {
  BossFollowEnum,
  CS3105_OptBossFollowListSchema,
  CS3106_BossFollowTipsInfoSchema,
  SC3105_OptBossFollowListSchema,
  SC3106_BossFollowTipsInfoSchema,
} from '#proto/copymap';
import { abyssKind, fieldKinds, FollowOpt, rareKind } from '../../../src/modules/battleBoss/terms';
import { careerOf, fieldRows, kindState, personalEntry, personalRows } from '../bosses/bossStates';
import { on } from '../feature';
import type { Player } from '../Player';

/**
 * The index in `follows` is the kind itself. With [[], ['a', 'b']] the answer is one entry, of
 * kind 1 with both ids, as empty kinds are left out.
 */
const listOf = (player: Player) =>
  careerOf(player).follows.flatMap((bossId, bossFollowType) =>
    bossId.length ? { bossFollowType, bossId } : [],
  );

export function showFollows(player: Player) {
  player.send(SC3106_BossFollowTipsInfoSchema, {
    bossFollowList: listOf(player),
    personBoss: personalRows().map((row) => personalEntry(player, row)),
    worldBoss: kindState(player, rareKind.type),
    abyssBoss: kindState(player, abyssKind.type),
  });
}

/** Nothing for a boss that is not of that kind. */
function stateOf(player: Player, follow: BossFollowEnum, bossId: string) {
  if (follow === BossFollowEnum.PERSON) {
    const row = personalRows().find(({ id }) => id === bossId);
    return row && { persionBoss: personalEntry(player, row) };
  }
  const kind = fieldKinds.find((one) => one.follow === follow);
  const row = kind && fieldRows(kind.type).find(({ id }) => id === bossId);
  return row && { yeWaiBoss: kindState(player, row.type, [row]) };
}

export const messages = [
  on(CS3106_BossFollowTipsInfoSchema, showFollows),
  on(CS3105_OptBossFollowListSchema, (player, { optType, bossFollowType, bossId }) => {
    // Looked up before anything changes, so an unknown id, or one under the wrong kind, never
    // enters the list.
    const state = stateOf(player, bossFollowType, bossId);
    if (!state) return;
    const { follows } = careerOf(player);
    // Taken out first in either case: following twice leaves one entry, at the end.
    follows[bossFollowType] = follows[bossFollowType].filter((id) => id !== bossId);
    if (optType === FollowOpt.FOLLOW) follows[bossFollowType].push(bossId);
    player.send(SC3105_OptBossFollowListSchema, { followList: listOf(player), bossFollowType, ...state });
  }),
];
