// The guild as its windows play it. Membership itself is in `rules/guilds.ts`, where other features find it too.
import { standIns } from '../../../../src/core/helpers/goods';
import { isName } from '../../../../src/core/helpers/playerText';
import { FamilyDot, FamilyQuanxian, FamilyTip, MemberChange } from '../../../../src/modules/family/terms';
import type { Monster } from '../../combat/Monster';
import type { Feature } from '../../feature';
import type { GameServer } from '../../GameServer';
import { isCount } from '../../items/Inventory';
import type { Player } from '../../Player';
import type { Deed } from '../../rules/deeds';
import {
  addFunds,
  foundGuild,
  guildById,
  guildOf,
  guildsOf,
  hasRight,
  joinGuild,
  leaveGuild,
  membershipOf,
  showMember,
  welcomeLate,
} from '../../rules/guilds';
import { type Terms, trade } from '../../rules/trade';
import { awaitResidents, inviteAgain, joiningMessages } from './joining';
import { awaitPackets, countPackets, extraOf, forgetPackets, givePacket, packetMessages } from './packets';
import { runGuilds, seedGuilds } from './residentGuilds';
import { hasFundsToRise, isAtTop, runningMessages } from './running';
import { isSalaryDue, salaryMessages, salaryOf } from './salary';
import {
  claimableShares,
  forgetGiven,
  rewardOf,
  share,
  shareKill,
  sharingMessages,
  worldBossPlace,
} from './sharing';
import { countForTask, dropTask, huntsForGuild, isTaskDone, showTasks, taskMessages } from './tasks';
import { showXinfa, xinfa, xinfaMessages } from './xinfa';

/** What a world boss brings its slayers' guild; the packet only once a day for each member. */
const BOSS_FUNDS = 20;
const BOSS_PACKET = 20;
/** A top-up gives the guild a red packet with this share of its gold. */
const TOP_UP_PACKET = 0.1;

export const messages = [
  ...joiningMessages,
  ...runningMessages,
  ...salaryMessages,
  ...packetMessages,
  ...sharingMessages,
  ...xinfaMessages,
  ...taskMessages,
];

export function start(game: GameServer) {
  seedGuilds(game);
  for (const guild of guildsOf(game)) if (guild.applicants.length) awaitResidents(game, guild);
}

export const midnight = runGuilds;

function tellTasks(player: Player) {
  if (guildOf(player)) showTasks(player);
}

export const newDay = tellTasks;

export function away(player: Player) {
  const guild = guildOf(player);
  if (guild) showMember(guild, player, MemberChange.CHANGED);
}

export function ready(player: Player) {
  away(player);
  // While his line was lost, the last monster of his task may have fallen.
  tellTasks(player);
  inviteAgain(player);
  welcomeLate(player);
  const guild = guildOf(player);
  if (guild) awaitPackets(player, guild);
}

export function happened(player: Player, deed: Deed) {
  const { game } = player;
  if (deed.kind === 'leaveGuild') {
    dropTask(player);
    forgetGiven(player);
    if (!guildById(game, deed.guildId)) forgetPackets(game, deed.guildId);
  }
  const guild = guildOf(player);
  if (!guild) return;
  countForTask(player, deed);
  if (deed.kind === 'gain' && deed.id === standIns.familyMoney) {
    membershipOf(player).contribution += deed.count;
    // The page shows the money as this message tells it, and may have just bought more.
    showXinfa(player);
  } else if (deed.kind === 'topUp') givePacket(player, Math.floor(deed.gold * TOP_UP_PACKET));
  else if (deed.kind === 'kill' && worldBossPlace(deed.monsterId) >= 0) {
    const today = player.daily('guildBosses', () => ({ slain: 0 }));
    if (++today.slain === 1) givePacket(player, BOSS_PACKET);
  }
}

/** A world boss counts once for each guild, however many of it were there: it is the deed of who struck hardest. */
export function slain({ ledger, map, template }: Monster) {
  const place = worldBossPlace(template.id);
  if (place < 0) return;
  for (const { familyId, members } of ledger.byGuild()) {
    const best = members.find(({ player }) => map.players.includes(player));
    const guild = guildById(map.game, familyId);
    if (!best || !guild) continue;
    shareKill(best.player, place);
    addFunds(map.game, guild, BOSS_FUNDS);
  }
}

export const hunts = huntsForGuild;

export const attributes = (player: Player) => xinfa.attributes(player);

export function redDots(player: Player) {
  const guild = guildOf(player);
  return {
    [FamilyDot.APPLICATIONS]:
      guild && hasRight(player, FamilyQuanxian.SAW_APPLY) ? guild.applicants.length : 0,
    [FamilyDot.UPGRADE]:
      !!guild && hasRight(player, FamilyQuanxian.UPGRADE) && !isAtTop(guild) && hasFundsToRise(guild),
    [FamilyDot.SALARY]: !!guild && isSalaryDue(player),
    [FamilyDot.PACKETS]: guild ? countPackets(player, guild) : 0,
    [FamilyDot.SHARE]: guild ? claimableShares(player).length : 0,
    [FamilyDot.XINFA]: !!guild && xinfa.canRaise(player),
    [FamilyDot.TASK]: !!guild && isTaskDone(player),
  };
}

export function unclaimed(player: Player): Record<string, Terms> {
  const guild = guildOf(player);
  if (!guild) return {};
  return {
    宗门俸禄: isSalaryDue(player) ? salaryOf(guild) : [],
    额外红包: extraOf(player),
    宗门共享奖励: claimableShares(player).flatMap(rewardOf),
  };
}

export const purses: Feature['purses'] = {
  familyFunds: {
    // The guild's funds are never a player's price. Without a guild, what he earns for one is lost.
    held: () => 0,
    add(player, count) {
      const guild = guildOf(player);
      if (guild) addFunds(player.game, guild, count);
    },
  },
};

export const uses: Feature['uses'] = {
  M_FamilyMoney: (player, amount, times) =>
    guildOf(player) && trade(player, [], [{ of: 'familyMoney', count: Number(amount) }], { times })
      ? 0
      : FamilyTip.NO_FAMILY,
};

/** "@guildFunds 500" */
const withAmount = (work: (player: Player, amount: number) => void) => (player: Player, amount: string) => {
  if (!guildOf(player) || !isCount(Number(amount))) return false;
  work(player, Number(amount));
  return true;
};

export const commands: Feature['commands'] = {
  /** Joins the guild of that name, or founds it; without a name he leaves his own. No penalty follows. */
  guild(player, name) {
    const own = guildOf(player);
    if (name && !isName(name)) return false;
    if (name && own?.name === name) return true;
    if (own) leaveGuild(player, own);
    const named = guildsOf(player.game).find((guild) => guild.name === name);
    if (named) joinGuild(player, named);
    else if (name) foundGuild(player, name);
    return true;
  },
  guildFunds: withAmount((player, count) => trade(player, [], [{ of: 'familyFunds', count }])),
  guildPacket: withAmount(givePacket),
  guildShare: withAmount(share),
};
