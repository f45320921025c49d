import { UIModule } from '../../ui/frame/UIModule';

/** The player's skills: learning them, raising their branches, and the books that are worn. */
export class RoleSkillModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./RoleSkillActivationMediator')).RoleSkillActivationMediator,
    async () => (await import('./RoleSkillUpLevelMediator')).RoleSkillUpLevelMediator,
    async () => (await import('./SkillBooksMediator')).SkillBooksMediator,
  ];

  protected override get firstPage() {
    return this.redPointIndex;
  }
}
