import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { fillAnew } from '../../ui/frame/fillAnew';
import { UIModule } from '../../ui/frame/UIModule';
import { levelTabs } from './levels/levelTabs';
import { SYNTHESIS_PAGE } from './terms';

const levelPage = async () => (await import('./levels/ForgingMediator')).ForgingMediator;

/** Strengthening, casting souls, stars, luck and synthesis. A jump may name a recipe, or a group of them. */
export class ForgingModule extends UIModule<readonly unknown[] | undefined> {
  protected override readonly pages = [
    ...levelTabs.map(() => levelPage),
    async () => (await import('./stars/UpstarMediator')).UpstarMediator,
    async () => (await import('./luck/EquipLuckMediator')).EquipLuckMediator,
    async () => (await import('./synthesis/SynthesisMediator')).SynthesisMediator,
  ];

  protected override get firstPage(): number {
    return Global.model.equipStrengThen.curSelect;
  }

  protected override registerN() {
    this.subscribe(EventEnum.EQUIP_STRENG, this.equipinfo);
  }

  protected override opened() {
    Global.model.equipStrengThen.curSelect = Math.max(0, this.redPointIndex);
  }

  /** The pages of levels wait for these, once after each opening. */
  override tabHandler(page: number) {
    const { equipStrengThen, equipStrengThenProxy } = Global.model;
    if (!levelTabs[page] || equipStrengThen.getinfo) return super.tabHandler(page);
    super.tabHandler(-1);
    this._curPage = page + 1;
    equipStrengThenProxy.eqiupstrenginit();
  }

  /** The player may have gone on to another tab meanwhile. A new connection brings them again. */
  private equipinfo() {
    const page = this._curPage - 1;
    if (levelTabs[page]) fillAnew(this._view.box_ui, () => super.tabHandler(page));
  }

  protected override pageParams(page: number) {
    return levelTabs[page];
  }

  override jump(page: number, params?: readonly unknown[]) {
    // A recipe that was asked for on another page would still be chosen at the next visit.
    Global.model.synthesis._paramtype = page === SYNTHESIS_PAGE ? String(params?.[0] ?? '') : '';
    super.jump(page, params);
  }

  override hide() {
    super.hide();
    Global.model.equipStrengThen.getinfo = 0;
  }
}
