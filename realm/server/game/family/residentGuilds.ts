import { FamilyPosition } from '../../../../src/modules/family/terms';
import type { GameServer } from '../../GameServer';
import type { Player } from '../../Player';
import {
  appoint,
  foundGuild,
  type Guild,
  guildsOf,
  joinGuild,
  leaderOf,
  membershipOf,
  membersOf,
} from '../../rules/guilds';
import { isResident, residentsOf } from '../../rules/residents';
import { givePacket } from './packets';
import { hasFundsToRise, hasSeat, isAtTop, raiseGuild } from './running';

const { VICE_LEADER, ELDER, HALL_MASTER, ELITE } = FamilyPosition;

const seeds = [
  {
    name: '凌霄阁',
    lv: 4,
    funds: 9200,
    applyLevel: 60,
    notice: '凌霄之上，唯剑而已。每晚九点共讨宗门首领，望诸位准时。',
  },
  {
    name: '青云门',
    lv: 3,
    funds: 3600,
    autoJoin: true,
    notice: '青云门广纳四方侠士，来者不拒。\n每日做完宗门任务，莫忘领取俸禄与红包。',
  },
  { name: '听雨楼', lv: 2, funds: 1500, notice: '小楼一夜听春雨。楼主稍后便会批阅申请。' },
  { name: '铁血盟', lv: 1, funds: 400, applyLevel: 40 },
];
/** Of those who follow the leader, by their level. */
const offices = [VICE_LEADER, ELDER, HALL_MASTER, ELITE];
/** So many of the lowest stay without a guild. */
const LONERS = 6;
const CONTRIBUTION_PER_LEVEL = 45;
/** For each level of the guild. */
const DAILY_PACKET = 20;

/** Once, when the realm is new. */
export function seedGuilds(game: GameServer) {
  const seeding = game.keep('guildSeeding', () => ({ isDone: false }));
  if (seeding.isDone) return;
  seeding.isDone = true;
  const people = residentsOf(game)
    .sort((a, b) => b.common.lv - a.common.lv)
    .slice(0, -LONERS);
  seeds.forEach((seed, place) => {
    const [leader, ...others] = people.filter((_, i) => i % seeds.length === place);
    const guild = Object.assign(foundGuild(leader, seed.name), seed);
    others.forEach((member, i) => joinGuild(member, guild, offices[i]));
    for (const member of [leader, ...others])
      membershipOf(member).contribution = member.common.lv * CONTRIBUTION_PER_LEVEL;
  });
  giveDailyPackets(game);
}

/** The realm's own leaders look after their guilds: these rise as soon as they can, and free offices go to who earns most. */
export function runGuilds(game: GameServer) {
  for (const guild of guildsOf(game)) {
    const leader = leaderOf(game, guild);
    if (!leader || !isResident(leader)) continue;
    while (!isAtTop(guild) && hasFundsToRise(guild)) raiseGuild(guild, leader);
    for (const office of offices) fillOffice(leader, guild, office);
  }
  giveDailyPackets(game);
}

function fillOffice(leader: Player, guild: Guild, office: number) {
  const { game } = leader;
  const earned = (member: Player) => membershipOf(member).contribution;
  const next = membersOf(game, guild)
    .filter((member) => member.common.familyOffice > office && earned(member) > 0)
    .sort((a, b) => earned(b) - earned(a));
  for (const member of next) {
    if (!hasSeat(game, guild, office)) return;
    appoint(guild, member, office, leader);
  }
}

/**
 * For a player who has earned it: where the leader is one of the realm's own people, he gives him the highest office that
 * another of them holds above his. They change places, so no office has more holders than before.
 */
export function promote(player: Player, guild: Guild): boolean {
  const leader = leaderOf(player.game, guild);
  if (!leader || !isResident(leader)) return false;
  const lower = player.common.familyOffice;
  const [other] = membersOf(player.game, guild)
    .filter((one) => isResident(one) && one !== leader && one.common.familyOffice < lower)
    .sort((a, b) => a.common.familyOffice - b.common.familyOffice);
  if (!other) return false;
  appoint(guild, player, other.common.familyOffice, leader);
  appoint(guild, other, lower, leader);
  return true;
}

function giveDailyPackets(game: GameServer) {
  for (const guild of guildsOf(game)) {
    const leader = leaderOf(game, guild);
    if (leader && isResident(leader)) givePacket(leader, DAILY_PACKET * guild.lv);
  }
}
