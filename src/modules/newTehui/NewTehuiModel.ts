/** Which of the discount packs is meant. */
export class NewTehuiModel {
  /** The place, from 0, that a link has asked for; −1 for none. */
  curSubType = -1;
}
