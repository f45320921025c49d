import { UIModule } from '../../ui/frame/UIModule';
import { UiModel } from '../../ui/UiModel';
import { lentPage } from '../../ui/windows';

/** What the character wears, and what grows on it. Its pages stand in the order of `EquipmentPage`. */
export class EquipmentModule extends UIModule<readonly unknown[] | undefined> {
  protected override _loadAssets = ['Bag', 'RoleSkill'].map((name) => `${UiModel.UI_PATH}${name}.atlas`);
  protected override readonly pages = [
    async () => (await import('./panel/EquipmentMediator')).EquipmentMediator,
    lentPage('RoleSkillActivationMediator'),
    lentPage('LegendEquipMediator'),
    lentPage('GemMediator'),
    async () => (await import('./titles/FenghaoMediator')).FenghaoMediator,
    async () => (await import('./zodiac/ZodiacSignsMediator')).ZodiacSignsMediator,
  ];

  /** Without a row of the relevancy table: the panel and the skills. */
  override get tabNum() {
    return 2;
  }

  /** A server's row may list more systems. */
  override hasPage(page: number) {
    return !!this.pages[page];
  }

  protected override get firstPage() {
    return this.redPointIndex;
  }
}
