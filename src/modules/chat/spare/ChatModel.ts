/*
 * Extends the chat model with a view of the channel table in which the private channel's row also
 * carries its limits.
 */
import { Global } from '../../../core/Global';
import { ChatEnum } from '../ChatEnum';
import { ChatModel as Used } from '../ChatModel';
import { type ChatVoA } from '../tables';
import { levelsOf, type Settings } from '../terms';

const { SECRET } = ChatEnum.CHANNEL;
const settings: Settings = (key) => Global.model.user.getGameSetVo(key)?.value;

/** `ChatModel` with the channels and the limits of private talk in one. */
export class ChatModel extends Used {
  get chatVoA(): Record<number, ChatVoA | undefined> {
    const secret = this.channels[SECRET];
    if (secret) {
      // Limits already on the row are kept. A level setting of "30;2" gives `conditionParam` [30,
      // 2], and "30" gives [30].
      secret.inputLimit ??= {
        conditionParam: levelsOf(SECRET, settings).map(Number),
        interval: this.getInterval(SECRET),
      };
    }
    return this.channels;
  }
}
