import { RewardStatusEnum } from '#proto/base';
import * as family from '#proto/family';
import { readEntries } from '../../../../src/core/helpers/goods';
import { familyTables, type TbFamilyShare } from '../../../../src/modules/family/tables';
import { FamilyTip, ShareValue } from '../../../../src/modules/family/terms';
import { sceneTables } from '../../../../src/world/scene/tables';
import { tell } from '../../amounts';
import { on } from '../../feature';
import type { Player } from '../../Player';
import { demandGuild, guildChanged, guildOf, membersOf } from '../../rules/guilds';
import { trade } from '../../rules/trade';
import { rowsOf } from '../../tables';

const { UNDERWAY, NORECEIVE, RECEIVE } = RewardStatusEnum;

/** `value` has come to him from any member; `given` from him to all. */
const today = (player: Player) =>
  player.daily('guildShare', () => ({ value: 0, given: 0, claimed: [] as number[] }));
const rewards = () => Object.values(rowsOf(familyTables.familyShare));
const rules = () => Object.values(rowsOf(familyTables.familyShareRule));

function statusOf(player: Player, { id, shareValue }: TbFamilyShare): RewardStatusEnum {
  const { value, claimed } = today(player);
  if (claimed.includes(id)) return RECEIVE;
  return value >= shareValue ? NORECEIVE : UNDERWAY;
}

export const rewardOf = ({ rewardMagic, rewardPar }: TbFamilyShare) => readEntries(rewardMagic, rewardPar);

export const claimableShares = (player: Player) =>
  rewards().filter((row) => statusOf(player, row) === NORECEIVE);

/** The ranking of his next guild counts what he brings to that one. */
export function forgetGiven(player: Player) {
  today(player).given = 0;
}

/** Gives share value to a player's whole guild, or to those of it who pass a test; also to who is away. */
export function share(player: Player, value: number, isFor: (member: Player) => boolean = () => true) {
  const guild = guildOf(player);
  if (!guild) return;
  today(player).given += value;
  for (const member of membersOf(player.game, guild).filter(isFor)) today(member).value += value;
  guildChanged(player.game, guild);
}

/** The place of a world boss among the types that count; -1 for any other monster. */
export function worldBossPlace(monsterId: string): number {
  const type = rowsOf(sceneTables.monsterTemps)[monsterId]?.subType;
  return rules().findIndex(({ monsterType }) => monsterType === type);
}

/** A world boss counts for those whose band of levels has its type, or a higher one. */
export function shareKill(player: Player, place: number) {
  share(player, ShareValue.BOSS, ({ common }) =>
    rules()
      .slice(place)
      .some((rule) => rule.holds(common.lv)),
  );
}

const rankOf = (player: Player) => ({
  id: player.id,
  name: player.common.name,
  counter: today(player).given,
});

export const sharingMessages = [
  on(family.CS910_FamilyGongXiangPrizeListSchema, (player) => {
    const rewardVo = rewards().map((row) => ({ id: row.id, status: statusOf(player, row) }));
    player.send(family.SC910_FamilyGongXiangPrizeListSchema, { myVal: today(player).value, rewardVo });
  }),
  on(family.CS911_FamilyGongXiangRankSchema, (player) => {
    const guild = demandGuild(player);
    if (!guild) return;
    const ranks = membersOf(player.game, guild).map(rankOf);
    const rankList = ranks.filter(({ counter }) => counter > 0).sort((a, b) => b.counter - a.counter);
    player.send(family.SC911_FamilyGongXiangRankSchema, { myRank: rankOf(player), rankList });
  }),
  on(family.CS912_FamilyGongXiangPrizeGetSchema, (player, { id }) => {
    const row = rowsOf(familyTables.familyShare)[id];
    if (!row || !demandGuild(player)) return;
    const status = statusOf(player, row);
    if (status !== NORECEIVE)
      tell(player, status === RECEIVE ? FamilyTip.TAKEN_ALREADY : FamilyTip.NOT_REACHED);
    else if (trade(player, [], rewardOf(row))) today(player).claimed.push(id);
    player.send(family.SC912_FamilyGongXiangPrizeGetSchema, {
      myVal: today(player).value,
      rewardVo: { id, status: statusOf(player, row) },
    });
  }),
];
