import type { Player } from './Player';

/** Until the page is loaded anew, he begins no fight by himself where a map would have him. */
export function standBy(player: Player) {
  return player.ask(({ autoPlay }) => void (autoPlay.delayShow = () => {}));
}
