import { EventEnum } from '../../core/EventEnum';
import { stage } from '../../kit/stage/Stage';
import { ModuleTemplate } from '../../ui/frame/ModuleTemplate';
import { UIModule } from '../../ui/frame/UIModule';
import { LayoutManager } from '../../ui/LayoutManager';

/** How far it moves to make room for the guide, as far as there is room on its other side. */
const ASIDE = 150;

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
    const { _view: ui } = this;
    LayoutManager.remove(ui);
    LayoutManager.center(ui);
    const room = ui.x - ui.pivotX * ui.scaleX - stage.safeArea.x;
    if (isGuideOpen) LayoutManager.center(ui, -Math.min(ASIDE, Math.max(room, 0)));
  }
}
