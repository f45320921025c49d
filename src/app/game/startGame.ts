import { contributions } from '../../core/contributions';
import { provideModels } from '../../core/ModelFacade';
import { startWorld } from '../../world/startWorld';
import { gameContributions, gameModels } from './features';
import { GameMain } from './GameMain';

/** Everything between the login and the first frame of the world. */
export function startGame() {
  provideModels(gameModels);
  Object.assign(contributions, gameContributions);
  startWorld();
  new GameMain();
}
