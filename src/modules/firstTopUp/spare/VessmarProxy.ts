import { GameEnum } from '../../../core/GameEnum';
import { checkPlatformAct } from '../../../core/helpers/requirements';
import { pageFunction } from '../../../core/page';
import { Single } from '../../../core/single';

/** The memberships of the hosting platform. */
export class VessmarProxy extends Single {
  /** Opens the page of the platform's membership, where the hosting page has one. */
  openVessmarDiamond(text: string) {
    if (checkPlatformAct(String(GameEnum.VZ_YELLOW_ENUM))) pageFunction('openVzAmberCrest')?.(text);
    else if (checkPlatformAct(String(GameEnum.VZ_BLUE_ENUM))) pageFunction('openVzAzureCrest')?.(text);
  }
}
