import { create } from '@bufbuild/protobuf';
import { SC2617_RedPacketRecordInfoSchema } from '#proto/redpacket';
import { RedPacketDataSchema } from '#proto/redpacket';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { PositionRedpacketMediator } from './PositionRedpacketMediator';
import { MAIN_POSITION_REDPACKET } from './terms';

/** One has come, and some have grabbed of it. */
function drop() {
  const { positionRedpacket: packets } = Global.model;
  const [id] = Object.keys(packets.OfficialRedPacket).map(Number);
  packets.allRedPacketkey.set('sample', true);
  packets.surplus = 3;
  packets.currentInfo = create(RedPacketDataSchema, {
    uid: 'sample',
    id,
    param: '2',
    name: '风清扬',
    sex: 1,
    count: 1,
    list: [
      { key: '沈青崖', value: 120 },
      { key: '一剑霜寒十四州君', value: 12_000 },
    ],
  });
}

class Grabbed extends PositionRedpacketMediator {
  protected override opened() {
    super.opened();
    Global.model.positionRedpacket.goldnum = 120;
    this['refresh']();
  }
}

export const windowSamples: WindowSamples = {
  [MAIN_POSITION_REDPACKET]: { withoutRealm: true, params: drop },
  RedPacket: { type: PositionRedpacketMediator, withoutRealm: true, params: drop },
  RedPacketGrabbed: { type: Grabbed, withoutRealm: true, params: drop },
};

export const told: Told = () => [
  create(SC2617_RedPacketRecordInfoSchema, {
    totalMoney: 320,
    moneyRecordList: [200, 120],
    count: 2,
  }),
];
