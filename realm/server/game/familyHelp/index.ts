// Guild members help each other against shared bosses. The fight itself is in `bosses/BossFight.ts`.
import { PkModeEnum } from '#proto/base';
import * as family from '#proto/family';
import { TIP_LEAVE_FIRST } from '../../../../src/core/commonWords';
import { HelpJoin, HelpTip, truceAt } from '../../../../src/modules/familyHelp/terms';
import { isDungeon } from '../../../../src/world/scene/mapKinds';
import { refuse, resultOf, tell } from '../../amounts';
import { endHelp, fightOf } from '../../bosses/BossFight';
import { fieldRows, mapOf } from '../../bosses/bossStates';
import type { Fighter } from '../../combat/Fighter';
import type { Hit } from '../../combat/hooks';
import { Monster } from '../../combat/Monster';
import { type Feature, on } from '../../feature';
import type { Player } from '../../Player';
import type { Deed } from '../../rules/deeds';
import { demandEntry } from '../../rules/entering';
import { demandGuild } from '../../rules/guilds';
import { trade } from '../../rules/trade';
import { mapRow } from '../../scene/mapRow';
import { Comrade } from './Comrade';
import { askedBy, HelpRequest, joinedBy, requestsOf } from './HelpRequest';
import { helpSetting, oweThanks, settingFor, stationMessages } from './postStation';

/** The contribution that helping has earned him. */
export const earnedToday = (player: Player) => player.daily('guildHelp', () => ({ value: 0 }));

/**
 * A request keeps the guild id its asker had when he called, and is matched by that, not by his
 * present guild.
 */
const requestsFor = ({ game, common }: Player) =>
  requestsOf(game).filter(({ guildId }) => guildId === common.familyId);

function show(player: Player) {
  player.send(family.SC941_GetFamilyHelpInfoSchema, {
    helpList: requestsFor(player).map(({ info }) => info),
    helpValue: earnedToday(player).value,
    helperHelpPlayerId: joinedBy(player)?.asker.id,
  });
}

/**
 * Nobody is asker and helper at once: this refuses who already helps, and join refuses who already
 * asks. So a player has at most one open request.
 */
function ask(player: Player): boolean {
  if (!demandGuild(player)) return false;
  if (askedBy(player)) return refuse(player, HelpTip.ASKED_ALREADY);
  if (joinedBy(player)) return refuse(player, HelpTip.HELPS_ANOTHER);
  const fight = fightOf(player);
  if (!fight?.boss) return refuse(player, HelpTip.NO_BOSS);
  new HelpRequest(player, fight.row.id, fight.map.facts.id);
  return true;
}

function join(player: Player, askerId: string): boolean {
  // Only his own guild's requests are searched, so the id of another guild's asker gets the same
  // answer as a request that has ended.
  const request = requestsFor(player).find(({ asker }) => asker.id === askerId);
  if (!request) return refuse(player, HelpTip.REQUEST_GONE);
  if (askedBy(player))
    return refuse(player, request.asker === player ? HelpTip.OWN_REQUEST : HelpTip.ASKS_HIMSELF);
  // Joining the same request again succeeds without telling the asker a second time; a second
  // request is refused.
  if (joinedBy(player)) return request.helpers.has(player) || refuse(player, HelpTip.HELPS_ANOTHER);
  if (isDungeon(mapRow(player))) return refuse(player, TIP_LEAVE_FIRST);
  if (!demandEntry(player, request.mapId)) return false;
  // While helpers is not empty, callComrade sends nobody, even if the helper has not reached the
  // boss yet.
  request.helpers.add(player);
  request.showAsker(player);
  tell(request.asker, HelpTip.HELPER_COMES, player.common.name);
  return true;
}

export const messages = [
  ...stationMessages,
  on(family.CS941_GetFamilyHelpInfoSchema, show),
  on(family.CS945_FamilyHelpRequestHelpSchema, (player) =>
    player.send(family.SC945_FamilyHelpRequestHelpSchema, { result: resultOf(ask(player)) }),
  ),
  on(family.CS946_FamilyHelpJoinOrOutHelpSchema, (player, { join: way, requestPlayerId }) => {
    const request = joinedBy(player);
    // He is deleted first, so joinedBy no longer finds him while endHelp runs; that is why the
    // request is read beforehand.
    if (way === HelpJoin.LEAVE && request?.helpers.delete(player)) endHelp(player, request.asker);
    // Leaving succeeds also for who helps nobody, and does not reach join. Every other value of
    // way is taken as a wish to join.
    const result = resultOf(way === HelpJoin.LEAVE || join(player, requestPlayerId));
    player.send(family.SC946_FamilyHelpJoinOrOutHelpSchema, { result, join: way, requestPlayerId });
  }),
];

export const helps: Feature['helps'] = (player, bossId) => {
  const request = joinedBy(player);
  return request?.bossId === bossId ? request.asker : undefined;
};

/**
 * Gives false to forbid the attack and undefined to leave the question open; it never grants one.
 */
export function mayAttack(attacker: Fighter, target: Fighter) {
  const { player, map } = attacker;
  if (attacker instanceof Comrade) return attacker.helpsAgainst(target) ? undefined : false;
  if (!player) return undefined;
  if (target instanceof Comrade) return false;
  const request = askedBy(player) ?? joinedBy(player);
  // Without a request this compares undefined with the map's id and returns, so request is set in
  // all that follows. On other maps the truce does not hold.
  if (request?.mapId !== map.facts.id) return undefined;
  const truce = truceAt({
    // What falls without its asker would be nobody's: here it waits for him, in whichever mode his helpers are.
    mode: PkModeEnum.NOLIMIT,
    isWithMate: !!target.player && request.isAmong(target.player),
    isWithMonster: !target.player,
    isAskerThere: request.isAskerThere,
  });
  return truce ? false : undefined;
}

export function struck({ caster, target, lost }: Hit) {
  if (!(caster instanceof Comrade && target instanceof Monster)) return;
  // The ledger credits the asker instead of the comrade: if the comrade takes 500, those 500 are
  // entered for the asker.
  target.ledger.add(caster.request.asker, lost);
  // A set, so many blows earn one thanks. callComrade also sorts those in it behind residents who
  // have not struck yet.
  caster.request.comrades.add(caster.resident);
}

export function died(victim: Fighter) {
  if (!(victim instanceof Monster) || !victim.isBoss) return;
  const { game, facts, players } = victim.map;
  // The helpers are picked now, at the boss's death: those who have hurt it and are still on this
  // map. Comrades are added without that check. Only the thanks and the end of the request wait.
  for (const request of requestsOf(game).filter(({ mapId }) => mapId === facts.id)) {
    const helpers = [
      ...[...request.helpers].filter((one) => victim.ledger.has(one) && players.includes(one)),
      ...request.comrades,
    ];
    // After the fight's result, for which realm and clients must still know who helps whom.
    game.turn.later(() => {
      if (helpers.length && request.isAskerThere) oweThanks(request.asker, request.bossId, helpers);
      request.end();
    });
  }
}

export function arrived(player: Player) {
  const { mapId } = player.common;
  const [own, joined] = [askedBy(player), joinedBy(player)];
  // A helper may accept from afar and then travel: arriving on the request's own map keeps his
  // help, arriving on any other ends it.
  if (joined && joined.mapId !== mapId) joined.dismiss(player);
  if (!own) return;
  // At another boss he must be free to ask again.
  if (!own.isAskerThere && fieldRows().some((row) => mapOf(row) === mapId)) own.end();
  else own.followAsker();
}

/** Not before he has left his map, which still asks whom he has helped. */
export function gone(player: Player) {
  player.game.turn.later(() => {
    joinedBy(player)?.dismiss(player);
    // The request holds the guild's id itself, so the old guild hears of the end even if he has
    // left it by now.
    askedBy(player)?.end();
  });
}

export function happened(player: Player, deed: Deed) {
  if (deed.kind === 'joinGuild') show(player);
  else if (deed.kind === 'leaveGuild') gone(player);
  else if (deed.kind === 'bossHelp') {
    // With a maximum of 300 and 280 already earned, 20 are left, and a larger reward is cut to 20.
    const left = Number(helpSetting('maxValue')) - earnedToday(player).value;
    const count = Math.min(Number(settingFor('helperreward', deed.bossId)), left);
    // The day's value grows only when the trade succeeds, and a count of 0 or less is not traded
    // at all.
    if (count > 0 && trade(player, [], [{ of: 'familyMoney', count }])) earnedToday(player).value += count;
  }
}

export const newDay = show;
