import type { DescMessage, MessageShape } from '@bufbuild/protobuf';
import type { GameServer } from './GameServer';
import type { Player } from './Player';

export interface MessageHandler {
  schema: DescMessage;
  handle(player: Player, message: never): void;
  /** It comes many times a second: see `onFleeting`. */
  isFleeting?: boolean;
  /** It changes nothing: see `onQuestion`. */
  isQuestion?: boolean;
}

/**
 * What a file in `game/` may export. The rules add their own hooks, and so may a feature from its own file:
 * `declare module '../feature' { interface Feature { … } }`. It finds those who export it by `game.hooks(name)`.
 */
export interface Feature {
  /** The answers to the client's messages. */
  messages?: MessageHandler[];
  /** The realm has started: the time to fill what belongs to all, and to set the clock's timers. */
  start?(game: GameServer): void;
  /** The player logs in. Nothing reaches him yet: what is put into `player.state` comes with the login reply. */
  enter?(player: Player): void;
  /** The client stands in the world (message 5): the time to push what it never asks for. */
  ready?(player: Player): void;
  /**
   * Milliseconds for which his character stays in the world when his connection is lost. Until then nothing of his visit
   * ends, and others may hurt him.
   */
  stays?(player: Player): number;
  /** His connection has been lost for some seconds, so for the others he is away; his character may still stay. */
  away?(player: Player): void;
  /** After `enter`, unless the others have not missed him. */
  appeared?(player: Player): void;
  /** His visit ends: he has left, or logs in anew where his character has stayed. */
  leave?(player: Player): void;
  /** After `leave`: his character leaves the world, too. */
  gone?(player: Player): void;
  /** At midnight; for who was away then, once at the next login, before `enter`. `days` have passed. */
  newDay?(player: Player, days: number): void;
  /** At midnight, before the players' new day; once at the start if the realm was not running then. */
  midnight?(game: GameServer, days: number): void;
}

/** One answer: `on(CS6_PingSchema, (player, message) => …)`. */
export function on<T extends DescMessage>(
  schema: T,
  handle: (player: Player, message: MessageShape<T>) => void,
): MessageHandler {
  return { schema, handle };
}

/**
 * An answer to walking or fighting. What it changes is saved with the period, not before the answer leaves; and
 * attributes and red dots are looked at only after a transaction, a deed or `player.changed()`.
 */
export const onFleeting: typeof on = (schema, handle) => ({ schema, handle, isFleeting: true });

/** An answer that only tells, to what is asked often: nobody's attributes and red dots are looked at after it. */
export const onQuestion: typeof on = (schema, handle) => ({ schema, handle, isQuestion: true });
