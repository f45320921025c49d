import * as station from '#proto/poststation';
import { Single, single } from '../../../core/single';
import { ClientSocket } from '../../../net/ClientSocket';
import { PostStationModel } from './PostStationModel';

const { FAMILYHELPBOSSREWARD, FAMILYHELPBOSSTHANKS } = station.PostStationEnum;

/** Thanking and claiming are requests of the guild: `send943_FamilyHelpGetReward`. */
export class PostStationProxy extends Single {
  static get instance(): PostStationProxy {
    return single(PostStationProxy);
  }

  init() {
    ClientSocket.listen(station.SC942_GetPostStationInfoSchema, this, this.onGetPostStationInfo);
    ClientSocket.listen(station.SC944_UpdatePostStationSchema, this, this.onUpdatePostStation);
  }

  sendGetPostStationInfo() {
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
