/*
 * Carries the handbook's messages between server and model. init() has to run before an answer can
 * be heard. Each answer is written into the model before its event is raised, so that listeners
 * read the new levels.
 */
import {
  CS2370_HandBookInfoSchema,
  CS2371_HandBookUpSchema,
  type SC2370_HandBookInfo,
  SC2370_HandBookInfoSchema,
  type SC2371_HandBookUp,
  SC2371_HandBookUpSchema,
} from '#proto/handbook';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

export class HandBookProxy extends Single {
  init() {
    ClientSocket.listen(SC2370_HandBookInfoSchema, this, this.infoRspd);
    ClientSocket.listen(SC2371_HandBookUpSchema, this, this.upRspd);
  }

  inforqst() {
    ClientSocket.send(CS2370_HandBookInfoSchema);
  }

  raise(key: string) {
    ClientSocket.send(CS2371_HandBookUpSchema, { key });
  }

  private infoRspd({ info }: SC2370_HandBookInfo) {
    const { handBook } = Global.model;
    // Starting from an empty record drops cards that the answer leaves out, and even an answer
    // without cards counts as told.
    handBook._handbookInfo = {};
    for (const { key, value } of info) handBook.setLevel(key, value);
    MessageManager.event(EventEnum.HANDBOOK_INFO);
  }

  private upRspd({ key, level }: SC2371_HandBookUp) {
    Global.model.handBook.setLevel(key, level);
    MessageManager.event(EventEnum.HANDBOOK_UP);
  }
}
