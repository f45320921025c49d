/** What the player has gained on the bubble map, as the server has last told it. */
export class BubblePointModel {
  bubblePointGlory = 0;
}
