/*
 * Takes the server's progress message of the dungeon, stores it in the model and then raises
 * COPY_INFO_NOTICE. The event carries no data, so the model must be filled before it goes out.
 */
import { type SC1071_MammonCopyDataUpdate, SC1071_MammonCopyDataUpdateSchema } from '#proto/copymap';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

export class GoldGodProxy extends Single {
  static get instance(): GoldGodProxy {
    return single(GoldGodProxy);
  }

  init() {
    ClientSocket.listen(SC1071_MammonCopyDataUpdateSchema, this, this.onProgress);
  }

  private onProgress(info: SC1071_MammonCopyDataUpdate) {
    const { goldGod } = Global.model;
    goldGod.goldGodCopyInfo = info;
    // Replaces all the kills instead of adding to them: a template that the new message leaves out
    // has none.
    goldGod.goldGodKillMonsters = Object.fromEntries(info.killMonsters.map(({ key, value }) => [key, value]));
    MessageManager.event(EventEnum.COPY_INFO_NOTICE);
  }
}
