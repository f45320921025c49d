// What stands beside a requirement of a table ("checkVipLevel", 5): the player's own value, and the required one.
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';

const TEXT_STAGE = 3829;

/** Of "九品·校尉" the second part. */
function shortOffice(rank: string | number): string {
  const name = Global.model.redPacket.redPacketVo[rank]?.name;
  return name ? (name.split('·')[1] ?? name) : '无';
}

/** What the player has of it. */
export function getCurValueByMagicType(code: string): string | number {
  const { user, vipCopy } = Global.model;
  switch (code) {
    case 'checkLv':
    case 'checkLevel':
      return user.roleLvStr;
    case 'checkVipLevel':
      return String(user.data.vipLv ?? 0);
    case 'checkYaoTaLv':
      return String(user.userData?.fuwentaMaxIndex ?? 0);
    case 'checkGuanZhiLv':
      return shortOffice(user.data.huoyueduId);
    case 'checkVipTrialNum':
      return vipCopy.getVipTotalLv();
    default:
      return '';
  }
}

/** A required value. */
export function getNameByMagicType(code: string, value: string | number): string {
  switch (code) {
    case 'checkLv':
    case 'checkLevel':
      return Global.model.user.getRoleLvStrByLv(Number(value));
    case 'checkVipLevel':
    case 'checkYaoTaLv':
      return String(value);
    case 'checkGuanZhiLv':
      return shortOffice(value);
    case 'checkVipTrialNum':
      return value + Lang.get(TEXT_STAGE);
    default:
      return '';
  }
}

/** The items among costs or rewards, as pairs of id and count. */
export function getItemArrByAttAndPar(codes: readonly string[], params: readonly string[]) {
  return codes.flatMap((code, i): [id: string, count: string][] => {
    if (code === 'e_AddMoney' || code === 'consumBindMoney') return [[Global.model.props.coin_id, params[i]]];
    const [id, count] = params[i].split(',');
    return code === 'e_AddItem' || code === 'consumItem' ? [[id, count]] : [];
  });
}
