/*
 * Connects the server's messages about thanks and letters with `PostStationModel`. The full answer
 * replaces the records, an update deletes and adds some, and a successful thanking or claiming
 * removes one and closes its window. `init` has to run before the first request, or nobody hears
 * the answer.
 */
import { ResultTypeEnum } from '#proto/base';
import { type SC943_FamilyHelpGetReward, SC943_FamilyHelpGetRewardSchema } from '#proto/family';
import * as station from '#proto/poststation';
import { Single, single } from '../../../core/single';
import { ClientSocket } from '../../../net/ClientSocket';
import { UIManager } from '../../../ui/UIManager';
import { FamilyHelpSend, FamilyHelpThanksReceive } from '../terms';
import { PostStationModel } from './PostStationModel';

const { SUCCESS } = ResultTypeEnum;
const { FAMILYHELPBOSSREWARD, FAMILYHELPBOSSTHANKS } = station.PostStationEnum;

/** Thanking and claiming are requests of the guild: `send943_FamilyHelpGetReward`. */
export class PostStationProxy extends Single {
  static get instance(): PostStationProxy {
    return single(PostStationProxy);
  }

  init() {
    ClientSocket.listen(station.SC942_GetPostStationInfoSchema, this, this.onGetPostStationInfo);
    ClientSocket.listen(SC943_FamilyHelpGetRewardSchema, this, this.onThanks);
    ClientSocket.listen(station.SC944_UpdatePostStationSchema, this, this.onUpdatePostStation);
  }

  private onThanks({ result, postStationType, id }: SC943_FamilyHelpGetReward) {
    // After a failure the record and the window stay, so the player can try again.
    if (result !== SUCCESS) return;
    PostStationModel.instance.removeRecord(postStationType, id);
    const isLetter = postStationType === FAMILYHELPBOSSREWARD;
    // A letter closes the window for receiving; every other kind closes the one for sending.
    UIManager.hide(isLetter ? FamilyHelpThanksReceive : FamilyHelpSend);
  }

  sendGetPostStationInfo() {
    // Both kinds are asked for together, because `replace` clears the whole map and would drop a
    // kind that the answer lacks.
    ClientSocket.send(station.CS942_GetPostStationInfoSchema, {
      requestEnums: [FAMILYHELPBOSSREWARD, FAMILYHELPBOSSTHANKS],
    });
  }

  private onGetPostStationInfo({ data }: station.SC942_GetPostStationInfo) {
    PostStationModel.instance.replace(data);
  }

  private onUpdatePostStation(update: station.SC944_UpdatePostStation) {
    PostStationModel.instance.update(update.delIds, update.datas);
  }
}
