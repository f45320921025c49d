import type { UIBase } from './UIBase';

export class UiModel {
  static readonly UI_PATH = 'res/atlas/';

  /** Every window and page that was made, by its own name (`mdrName`). */
  static readonly allMdr: Record<string, UIBase | undefined> = {};

  /** The notice of a new level shows: it stands where pop-ups do, and is gone in a moment. */
  static get isLevelTold(): boolean {
    return !!this.allMdr.RoleLvUpTipMediator?.isShow;
  }

  /** Somebody of the main line speaks in passing, without a window. */
  static get isStoryTold(): boolean {
    return !!this.allMdr.PassingTalk?.isShow;
  }

  /** Words stand below the hero. */
  static get isSpokenTo(): boolean {
    return this.isStoryTold || !!this.allMdr.FarWords?.isShow;
  }

  /** Numbers of what has risen fly over the middle of the screen. */
  static get isGrowthTold(): boolean {
    const { AttributeChangeMediator: attributes, FightChangeMediator: power } = this.allMdr;
    return this.isLevelTold || !!attributes?.isShow || !!power?.isShow;
  }

  /** A page of the chat window shows: parts of the main screen give way. */
  static isPageShown = false;
}
