import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { timer } from '../../kit/time/Timer';
import { AppModule } from '../../ui/AppModule';
import { GuideMediator } from './GuideMediator';

/** Milliseconds for a window to lay itself out before it is pointed into. */
const SETTLE = 100;

/** Where the game asks for guides. */
export class GuideManager {
  private readonly _tryShow = new Set<number>();
  private _shownMdr = '';

  onTaskChange() {
    if (Global.model.guide.getIsShowByTask()) timer.once(SETTLE, this, this.checkTask);
  }

  /** With the name of a window, or of a page. Of those without one only the alert has guides, and picks them itself. */
  onShowMdr(name: string) {
    if (!name || !guidesOf(name)) return;
    this._shownMdr = name;
    timer.once(SETTLE, this, this.checkMdr);
  }

  onHideMdr(name: string) {
    AppModule.getInstance().fetchView(GuideMediator)?.onMdrHidden(name);
  }

  /** In a moment. */
  onTryShowGuide(id: number) {
    this._tryShow.add(id);
    timer.once(SETTLE, this, this.showListed);
  }

  /** At once. */
  onShowGuide(id: number) {
    AppModule.getInstance().showView(GuideMediator, id);
  }

  /** One that stands while the player has the level that its row names. */
  followLevel(id: number) {
    const { tabBase, user } = Global.model;
    if (Number(tabBase.tbGuideData[id]?.openInfos[1]) === user.lv) this.onTryShowGuide(id);
    else this.onHideGuide(id);
  }

  onHideGuide(id: number, showNext = false) {
    this._tryShow.delete(id);
    MessageManager.event(EventEnum.GUIDE_HIDE, id, showNext);
  }

  /** Each once: side tasks move on with every kill, while the main task and its guides stay the same. */
  private checkTask() {
    const { guide, tabBase } = Global.model;
    this.showAll(guide.getIsShowByTask()?.filter((id) => !tabBase.tbGuideData[id].openTime));
  }

  private checkMdr() {
    this.showAll(guidesOf(this._shownMdr));
  }

  private showListed() {
    const ids = [...this._tryShow];
    this._tryShow.clear();
    this.showAll(ids);
  }

  private showAll(ids: readonly number[] = []) {
    for (const id of ids) this.onShowGuide(id);
  }
}

/** Those that wait for the window go before those of the task. */
function guidesOf(name: string): readonly number[] | undefined {
  const { guide } = Global.model;
  const armed = guide.getIsActByMdr(name, true);
  return armed?.length ? armed : guide.getIsShowByMdr(name);
}
