import { UIModule } from '../../ui/frame/UIModule';
import { UiModel } from '../../ui/UiModel';
import { viewedPlayer } from '../../ui/Wearer';
import { lentPage } from '../../ui/windows';

/**
 * The player whose record `viewPlayer` holds: who opens it asks for that first. It may be shown with "id;page", the
 * page from 0.
 */
export class ViewPlayerInfoModule extends UIModule<string | undefined> {
  protected override _loadAssets = ['Bag', 'Equipment'].map((name) => `${UiModel.UI_PATH}${name}.atlas`);
  protected override readonly pages = [
    async () => (await import('./panel/OtherEquipMediator')).OtherEquipMediator,
    async () => (await import('./zodiac/OtherZodiacSignsMediator')).OtherZodiacSignsMediator,
    async () => (await import('./titles/OtherFengHaoMediator')).OtherFengHaoMediator,
    lentPage('OtherWingMediator'),
    lentPage('DualBladesMediator'),
  ];

  /** The last pages are of the wings and of the blades, which come late, one after the other. */
  override get tabNum() {
    const { wingLv, shuangRen } = viewedPlayer.info ?? {};
    return this.pages.length - Number(!wingLv) - Number(!shuangRen);
  }

  /** The blades' page is also the player's own. */
  protected override pageParams() {
    return viewedPlayer;
  }

  /** Shown again, it is about another player. */
  protected override readonly turnsOnShow = true;

  protected override get firstPage() {
    return parseInt(this._params?.split(';')[1] ?? '', 10) || 0;
  }
}
