import type { DescMessage, MessageShape } from '@bufbuild/protobuf';
import type { Player } from './Player';

export interface MessageHandler {
  schema: DescMessage;
  handle(player: Player, message: never): void;
}

/** What a file in `game/` may export. */
export interface Feature {
  /** The answers to the client's messages. */
  messages?: MessageHandler[];
  /** The player has logged in; the client is not yet ready for other messages than the answers to its own. */
  enter?(player: Player): void;
  /** The player has left, or lost the connection. */
  leave?(player: Player): void;
}

/** One answer: `on(CS6_PingSchema, (player, message) => …)`. */
export function on<T extends DescMessage>(
  schema: T,
  handle: (player: Player, message: MessageShape<T>) => void,
): MessageHandler {
  return { schema, handle };
}
