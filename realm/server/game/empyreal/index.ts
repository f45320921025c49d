/*
 * Ties the tower to the rest of the game: the way in by a ticket and a second socket, deaths,
 * revivals, and the messages for ranking and ascent. The round itself is kept in `tower`; the
 * first player to cross while the section runs begins it. A fall is handled in two steps, as
 * `died` notes the layer and `revived` takes the penalty from that note. Being on a layer and
 * having a cross status must agree, and `arrived` sends home whoever has just one of them.
 */
import * as empyreal from '#proto/empyreal';
import { CS453_InterServiceLogoutSchema, SC451_InterServiceLoginPrepareSchema } from '#proto/interservice';
import { ActivityIds } from '../../../../src/core/ActivityIds';
import { empyrealTables, type TbEmpyrealMap } from '../../../../src/modules/empyreal/tables';
import {
  CROSS_HALL_SYSTEM,
  EmpyrealTip,
  FIRST_LAYER,
  IN_CROSS_EVENT,
  Punish,
  RankMode,
} from '../../../../src/modules/empyreal/terms';
import { tell } from '../../amounts';
import type { Fighter } from '../../combat/Fighter';
import { PlayerFighter } from '../../combat/PlayerFighter';
import { endCrossing, issueTicket } from '../../crossing';
import { type Feature, on } from '../../feature';
import type { GameServer } from '../../GameServer';
import type { Player } from '../../Player';
import { chance } from '../../rules/draws';
import { demandSection, runningSection } from '../../rules/schedules';
import { demandOpen } from '../../rules/systems';
import { rowsOf } from '../../tables';
import {
  ascend,
  awaitTransfer,
  beginRound,
  climberOf,
  drop,
  layerOf,
  moveTo,
  rankings,
  roundOf,
  sendHome,
  showStanding,
} from './tower';

export { contests } from './tower';

/** Times the number of the layer. */
const SCORE = { monster: 1, player: 5 };
const PLACES = 100;
const CHANCE_TO_FALL = 0.5;

/** The layer where he lies dead. */
const fallOf = (player: Player) => player.visit<{ row?: TbEmpyrealMap }>('empyreal', () => ({}));

export const entrances: Feature['entrances'] = {
  [FIRST_LAYER](player) {
    // Who is on a layer already gets no second ticket.
    if (layerOf(player) || !demandOpen(player, CROSS_HALL_SYSTEM)) return;
    if (demandSection(player, ActivityIds.GUILD_BOSS))
      player.send(SC451_InterServiceLoginPrepareSchema, issueTicket(player));
  },
};

/** After a reload he stands on his layer already. */
export function crossed(player: Player) {
  const { game } = player;
  if (layerOf(player)) return;
  const section = runningSection(game, ActivityIds.GUILD_BOSS);
  // The section may have ended, or the player died, since the ticket was issued; then the crossing
  // is undone and he stays where he is.
  if (!section || player.common.death) return endCrossing(player);
  // Only the first to cross finds `end` at 0. To begin again for later ones would wipe the
  // climbers' scores.
  if (!roundOf(game).end) beginRound(game, section.end);
  // Set before the move, since `arrived` takes a player on a layer without this status for a stray
  // and sends him home.
  player.state.kuafuStatus = IN_CROSS_EVENT;
  // A newcomer starts on layer 1; who comes back in the same round goes on from the layer he had.
  moveTo(player, climberOf(player).layer);
}

export const lostCrossing = sendHome;

export function start(game: GameServer) {
  // The round is kept by the game, but its timer has to be set anew, or nobody would be
  // transferred and the round would never be settled.
  if (roundOf(game).end) awaitTransfer(game);
}

/** Who comes back after his round is over has nothing to rejoin. */
export function enter(player: Player) {
  const { end, climbers } = roundOf(player.game);
  // With the status cleared, a player who still stands on a layer no longer passes the comparison
  // in `arrived`.
  if (!end || !climbers[player.id] || !layerOf(player)) player.state.kuafuStatus = 0;
}

/** The tower and the second socket go together, by whichever way he has come or gone. */
export function arrived(player: Player) {
  const [isInside, hasCrossed] = [!!layerOf(player), !!player.state.kuafuStatus];
  if (isInside !== hasCrossed) sendHome(player);
  else if (isInside) showStanding(player);
}

export function died(victim: Fighter, { player }: Fighter) {
  const fallen = victim instanceof PlayerFighter ? victim.player : undefined;
  // Noted before the checks below, because the penalty is due whoever or whatever killed him, and
  // by his revival he may be on another map. Outside the tower it notes undefined, which means no
  // penalty.
  if (fallen) fallOf(fallen).row = layerOf(fallen);
  const row = player && layerOf(player);
  if (!player || !row || player === fallen || !roundOf(player.game).end) return;
  const climber = climberOf(player);
  const slain = (climber.slain ??= []);
  // Monsters count every time, a player only for his first fall to this climber in the round.
  const counts = !fallen || !slain.includes(fallen.id);
  // On layer 4 a monster gives 4 and a player 20.
  if (counts) climber.score += row.layer * (fallen ? SCORE.player : SCORE.monster);
  if (counts && fallen) slain.push(fallen.id);
  // A player slain again gives no score but still counts as a kill for the ascent. The comparison
  // is for equality, so that the tip comes once and not with each further kill.
  if (++climber.kills === row.killNum) tell(player, EmpyrealTip.EARNED_ASCENT);
  showStanding(player);
}

export const revival: Feature['revival'] = (player) => {
  const count = Number(rowsOf(empyrealTables.tbEmpyrealConfigData).rebirthConsume.value);
  // Outside the tower this gives undefined, so no price is set here.
  return layerOf(player) && { cost: [{ of: 'gold', count }] };
};

/** Who pays to rise where he fell keeps his layer; who has left the tower instead does not. */
export function revived(player: Player, isWhereHeFell: boolean) {
  const { row } = fallOf(player);
  // One fall is punished once: the note goes even when no penalty follows.
  delete fallOf(player).row;
  if (!row || isWhereHeFell || !roundOf(player.game).end) return;
  const { punishModel, layer } = row;
  // Any other value of `punishModel` leaves him on his layer. `drop` works for those outside the
  // tower as well, so leaving doesn't spare him.
  if (punishModel === Punish.FALLS_TO_FIRST) drop(player, 1);
  else if (
    punishModel === Punish.FALLS ||
    (punishModel === Punish.MAY_FALL && chance(player.game) < CHANCE_TO_FALL)
  )
    drop(player, layer - 1);
}

export const messages = [
  on(CS453_InterServiceLogoutSchema, sendHome),
  // The tower has one mode only, and no client reads an answer.
  on(empyreal.CS1110_GetEmpyrealModeSchema, () => {}),
  on(empyreal.CS1111_GetEmpyrealRankSchema, (player, { mode }) => {
    const { players, guilds } = rankings(player.game);
    // The rows also carry the player or the guild's id, so just the three fields for the client
    // are copied.
    const list = (mode === RankMode.PLAYERS ? players : guilds)
      .slice(0, PLACES)
      .map(({ serverId, name, score }) => ({ serverId, name, score }));
    player.send(empyreal.SC1111_GetEmpyrealRankSchema, { mode, list });
  }),
  on(empyreal.CS1114_EmpyrealJumpSchema, ascend),
];
