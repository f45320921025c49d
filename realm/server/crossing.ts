// The second socket of a cross-server event. All servers are this one process, so it only joins the player's visit.
import { randomBytes, timingSafeEqual } from 'node:crypto';
import {
  type CS452_InterServiceLogin,
  SC451_InterServiceLoginPrepareSchema,
  SC453_InterServiceLogoutSchema,
} from '#proto/interservice';
import type { Connection } from './Connection';
import type { GameServer } from './GameServer';
import type { Player } from './Player';
import { STAY } from './scene/SceneMap';

declare module './feature' {
  interface Feature {
    /** His second socket has logged in. */
    crossed?(player: Player): void;
    /** It is gone and has not come again, while he plays on. */
    lostCrossing?(player: Player): void;
  }
}

/** Milliseconds in which requests may still be under way. */
const GRACE = 3000;

const ticketOf = (player: Player) => player.visit<{ token?: string }>('crossTicket', () => ({}));

/** Good once, and only in this visit. */
export function issueTicket(player: Player) {
  const token = (ticketOf(player).token = randomBytes(16).toString('hex'));
  const url = URL.parse(`http://${player.connection?.host}`);
  return { token, address: url?.hostname ?? '', port: Number(url?.port) || 0 };
}

export function redeemTicket(game: GameServer, { id, token }: CS452_InterServiceLogin): Player | undefined {
  const player = game.players.get(id);
  // Without his first connection there is no visit to join.
  if (!player?.isOnline) return undefined;
  const [issued, shown] = [Buffer.from(ticketOf(player).token ?? ''), Buffer.from(token)];
  if (!issued.length || issued.length !== shown.length || !timingSafeEqual(issued, shown)) return undefined;
  delete ticketOf(player).token;
  return player;
}

export function beginCrossing(player: Player, connection: Connection) {
  player.cross?.close();
  player.cross = connection;
  player.game.callHooks('crossed', (crossed) => crossed(player));
}

/** From here on he hears everything at home again. */
export function endCrossing(player: Player) {
  const { cross } = player;
  player.state.kuafuStatus = 0;
  delete ticketOf(player).token;
  if (!cross) return;
  player.send(SC453_InterServiceLogoutSchema);
  player.cross = undefined;
  player.game.clock.after(GRACE, () => cross.close());
}

/** His client may come again, and until then he hears everything at home. */
export function loseCrossing(player: Player) {
  const { game, connection } = player;
  player.cross = undefined;
  player.send(SC451_InterServiceLoginPrepareSchema, issueTicket(player));
  game.clock.after(STAY, () => {
    if (player.connection !== connection || player.cross) return;
    game.callHooks('lostCrossing', (lostCrossing) => lostCrossing(player));
  });
}
