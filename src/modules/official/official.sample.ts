import { create } from '@bufbuild/protobuf';
import { SC2380_XiangYaoInfoSchema } from '#proto/player';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { OfficialMediator } from './OfficialMediator';

/** Whatever the realm tells of him, he holds the highest office. */
class AtTheTop extends OfficialMediator {
  protected override registerN() {
    this.subscribe(EventEnum.RED_PACKET_INIT, () => {
      const { redPacket, user } = Global.model;
      user.userData!.xiangYaoId = Math.max(...Object.keys(redPacket.redPacketVo).map(Number));
    });
    super.registerN();
  }
}

export const windowSamples: WindowSamples = {
  OfficialAtTheTop: { type: AtTheTop, withoutRealm: true },
};

/** He has risen twice, and has begun with what the next office asks for. */
export const told: Told = () => [
  create(SC2380_XiangYaoInfoSchema, { xiangYaoId: 3, kills: [{ key: '1', value: 2 }] }),
];
