import { TabBaseModel } from '../../core/tables/TabBaseModel';
import { PropsModel } from '../../modules/bag/PropsModel';
import { PropsProxy } from '../../modules/bag/PropsProxy';
import { UserModel } from '../../modules/user/UserModel';

/** The classes behind `Global.model`, from the player's login on. The gallery of windows uses them, too. */
export const gameModels = {
  tabBase: TabBaseModel,
  user: UserModel,
  props: PropsModel,
  propsProxy: PropsProxy,
};
