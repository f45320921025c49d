import { provideModels } from '../../core/ModelFacade';
import { TabBaseModel } from '../../core/tables/TabBaseModel';
import { UserModel } from '../../modules/user/UserModel';
import { GameMain } from './GameMain';

/** Everything between the login and the first frame of the world. */
export function startGame() {
  provideModels({ tabBase: TabBaseModel, user: UserModel });
  new GameMain();
}
