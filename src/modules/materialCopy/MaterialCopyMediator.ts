/*
 * Runs the hall's page of material dungeons, with one card for each dungeon's current level.
 * Opening it asks the server for the day's counts and shows what is known meanwhile; the answer
 * comes back through MaterialCopyProxy as an event that rebuilds the list. Cards start their own
 * challenges, while this class handles scrolling, links, guiding and the way to the sweep window.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { TaskConditionType } from '../../core/tasks/TaskConditionType';
import { AppModule } from '../../ui/AppModule';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { challenge, currentLevels, hasSweeping, maySweep } from './challenges';
import { CARDS_IN_VIEW, MaterialCopyUI } from './MaterialCopyUI';
import { MaterialSweepMediator } from './MaterialSweepMediator';

/** The hall's page of the material dungeons. */
export class MaterialCopyMediator extends UIBase<InstanceType<typeof MaterialCopyUI>, unknown> {
  /** The dungeon that a link points at. */
  private _wanted = '';

  override get mdrName() {
    return 'MaterialCopyMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new MaterialCopyUI());
    // Runs for each card as it is drawn, so _wanted must be set before the list is filled.
    ui.list_copy.renderHandler = (cell) => cell.btnFlash(cell.dataSource?.id === this._wanted);
    ui.btn_left.on('click', this, () => this.imgDirect(-1));
    ui.btn_right.on('click', this, () => this.imgDirect(1));
    ui.btn_sweep.on('click', this, this.onClickHandler);
    ui.lal_go.on('click', this, this.eventToCard);
  }

  protected override registerN() {
    this.subscribe(EventEnum.MATERIAL_COPY_UPDATE, this.onUpdateList);
    this.subscribe(EventEnum.LIMIT_SHOP_COUNT, this.onUpdateList);
    this.subscribe(EventEnum.BAG_CHANGE, this.onUpdateList);
    this.subscribe(EventEnum.UPDATE_LV, this.onUpdateList);
    this.subscribe(EventEnum.PRIVILEGE_INFO, this.showOffer);
    this.subscribe(EventEnum.MATERIAL_COPY_AUTO, this.onGuide);
  }

  protected override opened(params: unknown) {
    const { materialCopy, materialCopyProxy, user } = Global.model;
    // Accepts a bare value or an array, and takes the part before the first comma: both '1001,3'
    // and ['1001,3'] give '1001'. Anything but a string gives '', which matches no dungeon.
    const [first] = [params].flat();
    [this._wanted] = typeof first === 'string' ? first.split(',') : [''];
    if (user.curTaskVo?.conditiontype === TaskConditionType.TIAOZHANZHANQI)
      materialCopy.isShowMaterialCopyForOutCopy = false;
    materialCopyProxy.sendMaterialCopyInfo();
    this.showOffer();
    this.onUpdateList();
    // A dungeon that is not in the list is found at -1, which becomes 0, the first card.
    this._view.list_copy.scrollTo(
      Math.max(
        currentLevels().findIndex(({ id }) => id === this._wanted),
        0,
      ),
    );
  }

  override hide() {
    // Ends sweep mode with the page. While it is on, MaterialCopyProxy opens no reward window for
    // a result that comes outside a dungeon.
    Global.model.materialCopy.isSweepIng = false;
    super.hide();
  }

  private showOffer() {
    this._view.lal_go.visible = !hasSweeping();
  }

  private onUpdateList() {
    this._view.list_copy.array = currentLevels();
  }

  private imgDirect(step: number) {
    const { list_copy } = this._view;
    const first = list_copy.startIndex + step;
    // The last four cards must still fill the view: with 6 cards the first may be 0 to 2. With
    // fewer than four the upper limit is negative and nothing moves.
    if (first >= 0 && first <= list_copy.length - CARDS_IN_VIEW) list_copy.tweenTo(first);
  }

  private onGuide(copyId: string) {
    const level = Global.model.materialCopy.getCurMaterialCopyByType(copyId);
    if (level) challenge(level);
  }

  private onClickHandler() {
    if (maySweep()) AppModule.getInstance().showView(MaterialSweepMediator);
  }

  private eventToCard() {
    UIManager.hide(UIEnum.BOUNTY_TASK);
    UIManager.show(UIEnum.PRIVILEGE);
  }
}
