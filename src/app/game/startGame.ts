import { contributions } from '../../core/contributions';
import { provideModels } from '../../core/ModelFacade';
import { startWorld } from '../../world/startWorld';
import { GameMain } from './GameMain';
import { gameContributions, gameModels } from './features';

/** Everything between the login and the first frame of the world. */
export function startGame() {
  provideModels(gameModels);
  Object.assign(contributions, gameContributions);
  startWorld();
  new GameMain();
}
