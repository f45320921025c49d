import { tell } from '../amounts';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';

/** Does what a developer asks, with the words after its name. False when it can make nothing of them. */
export type Command = (player: Player, ...words: string[]) => boolean;

declare module '../feature' {
  interface Feature {
    /** Developers' commands, by name: `level` is the chat text "@level 80". */
    commands?: Record<string, Command>;
  }
}

const TIP_TEXT = 1104;

function read(game: GameServer, text: string) {
  const [name, ...words] = text.trim().split(/[\s,]+/);
  return { obey: name.startsWith('@') ? game.named('commands', name.slice(1)) : undefined, words };
}

export const isCommand = (game: GameServer, text: string) => !!read(game, text).obey;

/** Obeys, whoever asks: `command(player, '@item I0100001 5')`. Answers whether it was done. */
export function command(player: Player, text: string): boolean {
  const { game } = player;
  const { obey, words } = read(game, text);
  return game.turn.run(() => {
    const isDone = !!obey?.(player, ...words);
    if (!isDone) tell(player, TIP_TEXT, '命令未能执行');
    player.changed();
    return isDone;
  });
}
