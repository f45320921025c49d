/** What the player has gained on the bubble map, as the server has last told it. */
export class BubblePointModel {
  bubblePointGlory = 0;
  bubbleKillNum: number | undefined;
  bubblePointMoney: number | undefined;
  bubblePointRate: number | undefined;
}
