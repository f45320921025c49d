import { EventEnum } from '../../core/EventEnum';
import { ModuleTemplate } from '../../ui/frame/ModuleTemplate';
import { UIModule } from '../../ui/frame/UIModule';
import { LayoutManager } from '../../ui/LayoutManager';

/** How far it moves to make room for the guide. */
const ASIDE = -150;

/** Four ways to gold: collecting equipment, killing bosses, handing in red packets, and the ranking of it all. */
export class GoldRecoveryModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./EquipCollectionMediator')).EquipCollectionMediator,
    async () => (await import('./BossFirstKillMediator')).BossFirstKillMediator,
    async () => (await import('./RedpackRecoveryMediator')).RedpackRecoveryMediator,
    async () => (await import('./RecoveryRankMediator')).RecoveryRankMediator,
  ];
  protected override readonly turnsOnShow = true;

  constructor() {
    super(undefined, ModuleTemplate.BIG_COMMON);
  }

  protected override get firstPage() {
    return this.redPointIndex;
  }

  protected override registerN() {
    this.subscribe(EventEnum.RED_PACK, this.makeRoom);
  }

  private makeRoom(isGuideOpen: boolean) {
    LayoutManager.remove(this._view);
    LayoutManager.center(this._view, isGuideOpen ? ASIDE : 0);
  }
}
