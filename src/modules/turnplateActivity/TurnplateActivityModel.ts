import type { StringIntKeyValue } from '#proto/base';

/** The wheel, as the server has last told it. */
export class TurnplateActivityModel {
  rechargeGold = 0;
  turnplateID = 0;
  leftCount = 0;
  needRecharge = 0;
  turnplateIndex = 0;
  recordList: readonly StringIntKeyValue[] | undefined;
}
