/*
 * Joins the siege to the rest of the realm: it answers the players' requests, decides who may come
 * and who may strike whom, and scores the fallen. The timer and the handing over of the castle lie
 * in castle, the drawing up of the realm's own fighters in muster; what happens here starts them
 * or passes arrivals and deaths on. All share the state behind castleOf, where a nonzero end means
 * that a siege runs. The first arrival in an open section sets it, start resumes it, and without
 * it a kill earns nothing.
 */
import * as sandcity from '#proto/sandcity';
import { ActivityIds } from '../../../../src/core/ActivityIds';
import { GameEnum } from '../../../../src/core/GameEnum';
import { shobakTables } from '../../../../src/modules/shobak/tables';
import { SHOBAK_REWARD_DOT, ShobakTip, TRANSFER_ID_SHOBAK } from '../../../../src/modules/shobak/terms';
import { refuse, setAmounts, tell } from '../../amounts';
import type { Fighter } from '../../combat/Fighter';
import type { Hit } from '../../combat/hooks';
import { PlayerFighter } from '../../combat/PlayerFighter';
import { type Feature, on } from '../../feature';
import type { GameServer } from '../../GameServer';
import type { Player } from '../../Player';
import type { Deed } from '../../rules/deeds';
import { demandGuild, guildOf } from '../../rules/guilds';
import { itemPairs } from '../../rules/itemPairs';
import { demandUse } from '../../rules/needless';
import { runningSection } from '../../rules/schedules';
import { trade } from '../../rules/trade';
import { sceneOf } from '../../scene/Scene';
import { rowsOf } from '../../tables';
import {
  besiegerOf,
  callPeople,
  castleOf,
  gain,
  guardTreasury,
  isAtSiege,
  leadOut,
  runSiege,
  showHolders,
  showReward,
  showSiege,
  spoilsOf,
} from '../shobak/castle';
import { Combatant } from '../shobak/Combatant';
import { hasFallen } from '../shobak/muster';

const FOR_A_KILL = { score: 20, gold: 2 };
/** For one of the realm's own people who comes again: between players, two friends could feed each other. */
const FOR_THE_SAME = 5;
/** The realm's own people only hold each other up: what the players do decides. */
const AMONG_THEMSELVES = 0.1;

const sectionOf = (game: GameServer) =>
  runningSection(game, ActivityIds.SIEGE) ?? runningSection(game, ActivityIds.SIEGE_AGAIN);

function claim(player: Player, type: number) {
  const castle = castleOf(player.game);
  const { rewards } = castle;
  const reward = rewards[player.id] === type && spoilsOf(player);
  if (!reward || !trade(player, [], reward)) return;
  // Deleted only once the trade has gone through: a failed one leaves the reward to claim, and a
  // second request no longer finds its type.
  delete rewards[player.id];
  (castle.claimed ??= {})[player.id] = type;
}

function exchange(player: Player, id: number) {
  const row = rowsOf(shobakTables.tbSandCityExchangeData)[id];
  if (!row) return;
  // The price is checked first but taken last, so a useless or failed purchase costs nothing: 80
  // points against a price of 100 leave -20 and end in the tip.
  const left = player.state.sandCityScore - Number(row.consumeMagicAtt);
  if (left < 0) return tell(player, ShobakTip.SHORT_OF_SCORE, row.consumeMagicAtt);
  const reward = itemPairs(row.getMagicAtt);
  if (!demandUse(player, reward) || !trade(player, [], reward)) return;
  setAmounts(player, { sandCityScore: left });
  showHolders(player);
}

export const messages = [
  on(sandcity.CS691_SandCityInfoSchema, showHolders),
  on(sandcity.CS693_SandCityExchangeSchema, (player, { id }) => exchange(player, id)),
  on(sandcity.CS694_SandCityRewardInfoSchema, showReward),
  on(sandcity.CS695_SandCityRewardInfoSchema, (player, { type }) => claim(player, type)),
];

export function start(game: GameServer) {
  const { end } = castleOf(game);
  // The timer dies with the process, the end is kept. If that has passed meanwhile, the first tick
  // settles the siege.
  if (end) runSiege(game, end);
}

export const ready = showHolders;

export function mayTransfer(player: Player, transferId: string): boolean {
  if (transferId !== TRANSFER_ID_SHOBAK) return true;
  return sectionOf(player.game) ? !!demandGuild(player) : refuse(player, ShobakTip.CLOSED);
}

export function transfersOut(player: Player) {
  if (isAtSiege(player)) leadOut(player);
}

/** Also who logs in there after the end is put out. */
export function arrived(player: Player) {
  if (!isAtSiege(player)) return guardTreasury(player);
  const section = sectionOf(player.game);
  if (!section || !guildOf(player)) return leadOut(player);
  // runSiege calls the people itself, so only those who come later need callPeople.
  if (!castleOf(player.game).end) runSiege(player.game, section.end);
  else callPeople(player.game);
  // By way of besiegerOf this also enters him among the besiegers, and settle rewards just those.
  showSiege(player);
}

export function happened(player: Player, { kind }: Deed) {
  if (kind !== 'leaveGuild') return;
  transfersOut(player);
  guardTreasury(player);
}

/** The guild for which somebody fights in the siege. */
function sideOf(fighter: Fighter): string | undefined {
  if (fighter instanceof Combatant) return fighter.guildId;
  return fighter.player && isAtSiege(fighter.player) ? fighter.player.common.familyId : undefined;
}

export function mayAttack(attacker: Fighter, target: Fighter): boolean | undefined {
  const [own, other] = [sideOf(attacker), sideOf(target)];
  // Without a side for both there is no verdict, neither yes nor no.
  return own === undefined || other === undefined ? undefined : own !== other;
}

export function softens(hit: Hit) {
  if (hit.caster instanceof Combatant && hit.target instanceof Combatant) hit.amount *= AMONG_THEMSELVES;
}

export function died(victim: Fighter, { player }: Fighter) {
  // Noted whoever struck him down, since muster reckons the rest and the next wave from this time.
  if (victim instanceof Combatant) hasFallen(victim);
  else if (!(victim instanceof PlayerFighter) || player === victim.player) return;
  if (!player || !isAtSiege(player) || !castleOf(player.game).end) return;
  const { slain } = besiegerOf(player);
  // The list lasts for one siege. The same resident felled twice brings 20 + 5 points, the same
  // player 20 + 0.
  if (slain.includes(victim.id)) {
    if (victim instanceof Combatant) gain(player, FOR_THE_SAME);
    return;
  }
  slain.push(victim.id);
  gain(player, FOR_A_KILL.score, FOR_A_KILL.gold);
}

/** Who has fallen in the palace has to storm it anew. */
export function revived(player: Player) {
  if (player.common.mapId === GameEnum.MAP_ID_SHOBAK_PALACE)
    sceneOf(player).switchMap(player, GameEnum.MAP_ID_SHOBAK);
}

export const conditions: Feature['conditions'] = {
  // Who has no guild yields undefined, which equals no holderId, as that is a string even while
  // nobody holds the castle.
  checkEnterSandCityMine: (player) => guildOf(player)?.id === castleOf(player.game).holderId,
};

export const redDots = ({ game, id }: Player) => ({ [SHOBAK_REWARD_DOT]: !!castleOf(game).rewards[id] });
