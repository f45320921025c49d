/*
 * Compares one cost or level with the player's data and, where it falls short, shows the fitting
 * tip before it answers false. Having exactly the amount is enough, and an unknown type is refused
 * without a tip.
 */
import { Global } from '../Global';

const TIP_NEEDS_VIP_LEVEL = 150;
const TIP_SHORT_OF_COINS = 663;

const icons: Record<string, string | undefined> = {
  consumGold: 'Common/Main_Money02.png',
  consumMoney: 'Common/Main_Money01.png',
};

/** Single costs that tell the player what is missing. */
export class ConditionUtils {
  static getConsumeIcon(type: string): string | undefined {
    return icons[type];
  }

  static checkCondition(type: string, value: number): boolean {
    const { user, tips } = Global.model;
    switch (type) {
      case 'consumGold':
        if (Number(user.gold) >= value) return true;
        user.diamondNotEnoughTip();
        return false;
      case 'checkVipLv':
        // Without player data the level counts as 0, so only a demand of 0 or less passes.
        if ((user.userData?.playerData?.vipLv ?? 0) >= value) return true;
        tips.showTip(TIP_NEEDS_VIP_LEVEL, null, value);
        return false;
      case 'consumMoney':
        if (Number(user.money) >= value) return true;
        tips.showTip(TIP_SHORT_OF_COINS);
        return false;
      default:
        return false;
    }
  }
}
