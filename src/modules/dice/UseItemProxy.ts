/*
 * Carries the dice messages between the server and the useItem model. A reply is written to the
 * model first and its event raised after, because DICE_PROPERTY_INFO has no data and its listeners
 * read the model.
 */
import {
  CS2627_DicePropertyInfoSchema,
  type SC2627_DicePropertyInfo,
  SC2627_DicePropertyInfoSchema,
  type SC2628_DiceProperty,
  SC2628_DicePropertySchema,
} from '#proto/base';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

/** Asks what a die has brought. Rolling it is using the item. */
export class UseItemProxy extends Single {
  static get instance(): UseItemProxy {
    return single(UseItemProxy);
  }

  init() {
    ClientSocket.listen(SC2627_DicePropertyInfoSchema, this, this.dicePropertyInfoRspd);
    ClientSocket.listen(SC2628_DicePropertySchema, this, this.dicePropertyRspd);
  }

  dicePropertyInfoRqst(itemId: string) {
    const { useItem } = Global.model;
    // The last answer is cleared before asking, so the bonus and face of one die can't be taken
    // for those of the next.
    useItem.propertyInfo = [];
    useItem.diceResult = 0;
    ClientSocket.send(CS2627_DicePropertyInfoSchema, { itemId });
  }

  private dicePropertyInfoRspd({ pro, num }: SC2627_DicePropertyInfo) {
    const { useItem } = Global.model;
    useItem.propertyInfo = pro;
    useItem.diceResult = num;
    MessageManager.event(EventEnum.DICE_PROPERTY_INFO);
  }

  private dicePropertyRspd(bonuses: SC2628_DiceProperty) {
    // Replaces the whole set of bonuses; it is undefined until the first such message.
    Global.model.useItem.buffProperty = bonuses;
    MessageManager.event(EventEnum.UPDATE_BUFF_COUNT, true);
  }
}
