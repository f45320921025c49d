/*
 * Carries the request for another player's record to the server and its answer into the model,
 * then announces it. `init` has to come before the first request, or nobody listens for the
 * answer.
 */
import {
  CS799_ViewPlayerInfoSchema,
  type SC799_ViewPlayerInfo,
  SC799_ViewPlayerInfoSchema,
} from '#proto/player';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

export class ViewPlayerProxy extends Single {
  static get instance(): ViewPlayerProxy {
    return single(ViewPlayerProxy);
  }

  init() {
    ClientSocket.listen(SC799_ViewPlayerInfoSchema, this, this.onPlayerInfo);
  }

  /** Asks for a player's record, also of one who is away; `VIEW_PLAYER_INFO` brings it. */
  viewPlayerInfo(id: string) {
    ClientSocket.send(CS799_ViewPlayerInfoSchema, { id });
  }

  private onPlayerInfo({ playerInfo }: SC799_ViewPlayerInfo) {
    // An answer without a record leaves the previous player in the model and raises no event.
    if (!playerInfo) return;
    // Comes before the event, so that listeners find the model already filled.
    Global.model.viewPlayer.viewPlayerInfoResult(playerInfo);
    MessageManager.event(EventEnum.VIEW_PLAYER_INFO, playerInfo);
  }
}
