import { GameMain } from './GameMain';

/** Everything between the login and the first frame of the world. */
export function startGame() {
  new GameMain();
}
