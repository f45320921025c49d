import { UIModule } from '../../ui/frame/UIModule';
import type { SkillData } from './SkillData';

/** The player's skills: learning them, raising their branches, and the books that are worn. */
export class RoleSkillModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./RoleSkillActivationMediator')).RoleSkillActivationMediator,
    async () => (await import('./RoleSkillUpLevelMediator')).RoleSkillUpLevelMediator,
    async () => (await import('./SkillBooksMediator')).SkillBooksMediator,
  ];

  /** The skill that the player has picked: whichever page he turns to is about that one. */
  private readonly _picked = this.choice<SkillData>(() => undefined);

  protected override pageParams() {
    return this._picked;
  }

  protected override get firstPage() {
    return this.redPointIndex;
  }
}
