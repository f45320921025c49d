import type { Socket } from '../../realm/server/Connection';
import type { GameServer } from '../../realm/server/GameServer';

/** Where a message of the client has its clock: behind length, type and id. */
const CLOCK = 5;

/**
 * The realm's clock, which stands still by itself, goes to the moment at which each message was sent. While the line is
 * cut, nobody gets in.
 */
export function followPage(game: GameServer, isCut: () => boolean) {
  const accept = game.accept.bind(game);
  game.accept = (socket: Socket, host?: string) => {
    if (isCut()) return socket.terminate();
    socket.on('message', (data) => {
      const sentAt = Buffer.from(data.buffer, data.byteOffset, data.length).readDoubleBE(CLOCK);
      if (sentAt > game.now()) game.clock.advance(sentAt - game.now());
    });
    accept(socket, host);
  };
}
