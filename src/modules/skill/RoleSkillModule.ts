import { UIModule } from '../../ui/frame/UIModule';

/** The player's skills: learning them, and raising their branches. */
export class RoleSkillModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./RoleSkillActivationMediator')).RoleSkillActivationMediator,
    async () => (await import('./RoleSkillUpLevelMediator')).RoleSkillUpLevelMediator,
  ];

  protected override get firstPage() {
    return this.redPointIndex;
  }
}
