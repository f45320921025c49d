/*
 * Adds further balances and checks of what the player can afford, read straight from `userData`.
 */
import { UserModel as Used } from '../UserModel';

/** `UserModel` with the rarer purses. */
export class UserModel extends Used {
  /**
   * Needs `userData`, which the login fills; before that, this getter throws.
   */
  get unBoundMoney(): string {
    return String(this.userData!.money);
  }

  get yiwangbi(): number {
    return this.userData!.forgottenCoin;
  }

  /**
   * Exactly the price is enough: 500 against 500 gives true.
   */
  checkUnBoundkMoneyEnough(money: number): boolean {
    return this.userData!.money >= money;
  }

  checkHeavenlyCoinEnough(coins: number): boolean {
    return this.userData!.heavenlyCoin >= coins;
  }

  checkFamilyMoneyEnough(money: number): boolean {
    return this.userData!.familyMoney >= money;
  }

  checkPointsEnough(points: number): boolean {
    return this.userData!.points >= points;
  }
}
