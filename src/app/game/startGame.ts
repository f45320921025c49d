import { provideModels } from '../../core/ModelFacade';
import { startWorld } from '../../world/startWorld';
import { GameMain } from './GameMain';
import { gameModels } from './features';

/** Everything between the login and the first frame of the world. */
export function startGame() {
  provideModels(gameModels);
  startWorld();
  new GameMain();
}
