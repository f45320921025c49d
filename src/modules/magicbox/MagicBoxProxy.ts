/*
 * Sends the requests of a box to the server and writes the answers into the model. The answer to
 * an opening brings the list of prizes and the bound money, the answer to a start brings the id of
 * the drawn prize. Each ends in an event without data, so listeners read the result from the
 * model.
 */
import {
  CS2000_MagicBoxOpenSchema,
  CS2001_MagicBoxStartSchema,
  CS2002_MagicBoxEndSchema,
  type SC2000_MagicBoxOpen,
  SC2000_MagicBoxOpenSchema,
  type SC2001_MagicBoxStart,
  SC2001_MagicBoxStartSchema,
} from '#proto/item';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

export class MagicBoxProxy extends Single {
  static get instance(): MagicBoxProxy {
    return single(MagicBoxProxy);
  }

  init() {
    ClientSocket.listen(SC2000_MagicBoxOpenSchema, this, this.onOpen);
    ClientSocket.listen(SC2001_MagicBoxStartSchema, this, this.onStart);
  }

  /** Asks what a box may hold. */
  sendMagicBoxOpen(realId: string, position: number) {
    ClientSocket.send(CS2000_MagicBoxOpenSchema, { realId, position });
  }

  /** Pays with box and key. */
  sendMagicBoxStart() {
    ClientSocket.send(CS2001_MagicBoxStartSchema);
  }

  /** Has the prize handed out. */
  sendMagicBoxEnd() {
    ClientSocket.send(CS2002_MagicBoxEndSchema);
  }

  private onOpen({ bindMoney, itemList }: SC2000_MagicBoxOpen) {
    const { magicBox } = Global.model;
    magicBox.rewardMonsy = bindMoney;
    magicBox.rewardList = itemList.map(({ key, value }) => [key, value]);
    MessageManager.event(EventEnum.MAGICBOX_UPDATE_LIST);
  }

  private onStart({ itemId }: SC2001_MagicBoxStart) {
    const { magicBox } = Global.model;
    // The place is looked up in the list that `onOpen` stored, so that answer has to come first.
    // With ids a, b, c an answer of b gives 1.
    magicBox.curSelIndex = magicBox.rewardIDS.indexOf(itemId);
    MessageManager.event(EventEnum.MAGICBOX_UPDATE_START);
  }
}
