import { GameEnum } from '../GameEnum';
import { Global } from '../Global';
import { checkPlatformAct } from './requirements';

/** Pays for a good of the top-up table. */
export function doPay(goodsIndex: number | string) {
  const { user } = Global.model;
  const goods = user.topUpVo[goodsIndex];
  if (goods) user.topUp(goods.id, goods.diamondNum, goods.index);
}

export function getRideStatus() {
  const { user } = Global.model;
  return { can: !!user.userData?.existActivatedHorse, isRide: !!user.isRiseIng };
}

/** The memberships of the platform that a record of another player carries. */
interface Membership {
  vessmarInfo?: {
    highYellow: boolean;
    yearYellow: boolean;
    yellowLevel: number;
    highBlue: boolean;
    yearBlue: boolean;
    blueLevel: number;
  };
}

/** The badge pictures of a player's platform membership; nothing without one. */
export function getPlatformIcon(info: Membership | null | undefined): string[] | undefined {
  const member = info?.vessmarInfo;
  if (!member) return undefined;
  if (checkPlatformAct(String(GameEnum.VZ_YELLOW_ENUM))) {
    return badges('zemloZone', member.highYellow, member.yearYellow, member.yellowLevel);
  }
  if (checkPlatformAct(String(GameEnum.VZ_BLUE_ENUM))) {
    return badges('zemloGame', member.highBlue, member.yearBlue, member.blueLevel);
  }
  return undefined;
}

function badges(folder: string, isHigh: boolean, isYearly: boolean, level: number): string[] | undefined {
  const path = `${Global.uiModulesPath}vessmar/${folder}/`;
  if (isHigh) return [`${path}Hv${level}.png`];
  if (isYearly) return [`${path}V${level}.png`, `${path}Year.png`];
  return level > 0 ? [`${path}V${level}.png`] : undefined;
}
