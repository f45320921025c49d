import type { SC2628_DiceProperty, StringIntKeyValue } from '#proto/base';

/** What dice have brought. */
export class UseItemModel {
  /** The bonus of the die that was asked about, by attribute. */
  propertyInfo: readonly StringIntKeyValue[] = [];
  /** The face that was rolled; 0 for none. */
  diceResult = 0;
  /** The bonuses of all dice, for the player and his pet. */
  buffProperty: SC2628_DiceProperty | undefined;
}
