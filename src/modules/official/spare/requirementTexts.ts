import type { Contributions } from '../../../core/contributions';
import { Global } from '../../../core/Global';

/** Of "九品·校尉" the second part. */
function shortOffice(rank: string | number): string {
  const name = Global.model.redPacket.redPacketVo[rank]?.name;
  return name ? (name.split('·')[1] ?? name) : '无';
}

/** For the door, once a window shows requirements. */
export const requirementTexts: Contributions['requirementTexts'] = {
  checkGuanZhiLv: { held: () => shortOffice(Global.model.user.data.huoyueduId), asked: shortOffice },
};
