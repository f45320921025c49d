/*
 * Lists the guilds a player can join, shows details of the selected one and lets him apply to it,
 * apply to all at once, or found his own. Opening empties the list and asks the server for it;
 * `listArrived` fills it and keeps the selection. `redraw` derives the visibility of buttons and
 * details from the selection, its application status and whether the founding panel is open, so
 * each change to one of these has to end there. Once the player has a guild, the guild window is
 * opened.
 */
import type { FamilyInfo } from '#proto/family';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { DateUtils } from '../../../core/helpers/DateUtils';
import { Lang } from '../../../core/Lang';
import { SECOND } from '../../../core/timeUnits';
import { CloseHandle } from '../../../ui/CloseHandle';
import { layers } from '../../../ui/layers';
import { LayoutManager } from '../../../ui/LayoutManager';
import { UIBase } from '../../../ui/UIBase';
import { UIEnum } from '../../../ui/UIEnum';
import { UIManager } from '../../../ui/UIManager';
import { CountDownTimer } from '../../../ui/widgets/CountDownTimer';
import { ScrollLabel } from '../../../ui/widgets/ScrollLabel';
import { showDetails } from '../lists/familyDirectory';
import { familyAtlas } from '../look';
import { FamilyApplyStatus, FamilyTip, GUIDE_ONE_KEY } from '../terms';
import { FamilyFounding } from './FamilyFounding';
import { CREATE_X, FamilyNoInUI } from './FamilyNoInUI';

const TEXT_UNTIL_JOINING = 3734;
const ONE_KEY_PAUSE = 5 * SECOND;

const applyCaptions = {
  NONE: '申请加入',
  IS_APPLY: '已申请',
  CAN_NOT: '条件不足',
  FULL: '已满员',
};

const askForList = () => Global.model.familyProxy.send871_familyList();

/** For a player without a guild: he applies to one, or founds his own. */
export class FamilyNoInModule extends UIBase<InstanceType<typeof FamilyNoInUI>> {
  protected override _loadAssets = [familyAtlas()];
  protected override _needHideMain = true;
  private _guilds: readonly FamilyInfo[] = [];
  private _oneKeyPause!: CountDownTimer;

  constructor() {
    super(layers.layUiContainer);
  }

  override get mdrName() {
    return 'FamilyNoInModule';
  }

  /**
   * Undefined while the list is empty or nothing is selected.
   */
  private get selected(): FamilyInfo | undefined {
    return this._guilds[this._view.list_1.selectedIndex];
  }

  protected override initMdr() {
    const ui = (this._view = new FamilyNoInUI());
    const founding = new FamilyFounding(ui);
    new CloseHandle(this, ui.btn_close);
    new ScrollLabel(ui.text_notice);
    ui.list_1.selectHandler = () => this.redraw();
    // The counter runs one ahead of the text, so its last second is shown as zero.
    ui.lb_punish.format = (seconds) =>
      DateUtils.secondsFormat('h:m:s', seconds - 1) + Lang.get(TEXT_UNTIL_JOINING);
    // After a press it runs from 6 to 0: 6 shows "5秒", 1 shows "0秒" with the button still
    // disabled, and 0 clears the text and enables it.
    this._oneKeyPause = new CountDownTimer(ui, (seconds) => {
      ui.btn_onkeyApply.disabled = seconds > 0;
      ui.lb_onekeyCountdown.text = seconds ? `${seconds - 1}秒` : '';
    });
    ui.btn_apply.on('click', this, this.apply);
    ui.btn_onkeyApply.on('click', this, this.applyToAll);
    ui.btn_closeCreate.on('click', this, this.hideCreate);
    // The fields are filled before the panel appears; `redraw` then hides the buttons that belong
    // to choosing a guild.
    ui.btn_create.on('click', this, () => {
      founding.fill();
      ui.box_create.visible = true;
      this.redraw();
    });
  }

  protected override registerN() {
    LayoutManager.center(this._view);
    this.subscribe(EventEnum.FAMILY_LIST, this.listArrived);
    this.subscribe(EventEnum.FAMILY_APPLY, this.redraw);
    // A refused application suggests that the list is out of date, so it is fetched again.
    this.subscribe(EventEnum.SERVER_TIP, (id) => id === FamilyTip.APPLICATION_REFUSED && askForList());
    this.subscribe(EventEnum.FAMILY_CREATE, this.hideCreate);
    this.subscribe(EventEnum.UPDATE_LV, this.checkGuide);
    // Guilds ask for both.
    this.subscribe(EventEnum.UPDATE_LV, this.redraw);
    this.subscribe(EventEnum.UPDATE_POWER, this.redraw);
    // The event can also come without a guild, hence the check.
    this.subscribe(EventEnum.FAMILY_ATTRIBUTE, () => {
      if (Global.model.user.data.commonData.familyId) UIManager.show(UIEnum.FAMILY);
    });
  }

  protected override opened() {
    // Drops the rows of the last visit, so that they cannot be applied to before the new list is
    // here.
    this._view.list_1.array = this._guilds = [];
    this._view.img_empty.showIf(false);
    this.hideCreate();
    this.inquire(askForList);
    this.countOneKeyPause();
    this.checkGuide();
  }

  private checkGuide() {
    Global.model.guideManager.followLevel(GUIDE_ONE_KEY);
  }

  private listArrived() {
    const { list_1, img_empty, btn_create } = this._view;
    // Has to be read before the array is replaced, because `selected` looks into `_guilds` by
    // index.
    const chosen = this.selected?.familyId;
    list_1.array = this._guilds = Global.model.family.familyDatas ?? [];
    const index = this._guilds.findIndex(({ familyId }) => familyId === chosen);
    // If the chosen guild is gone, `findIndex` gives -1 and the first row is selected; an empty
    // list gets no selection.
    if (list_1.length) list_1.selectedIndex = Math.max(0, index);
    img_empty.showIf(!list_1.length);
    btn_create.x = list_1.length ? CREATE_X.beside : CREATE_X.alone;
    this.redraw();
  }

  private hideCreate() {
    this._view.box_create.visible = false;
    this.redraw();
  }

  private redraw() {
    const { _view: ui, selected } = this;
    const { family } = Global.model;
    const isChoosing = !ui.box_create.visible;
    // Undefined without a selection, which below hides the details and all buttons for applying.
    const status = selected && family.getApplyStatus(selected);
    const isPunished = status === FamilyApplyStatus.PUNISH;
    ui.box_familyInfo.visible = !!selected;
    ui.btn_create.visible = isChoosing;
    ui.btn_onkeyApply.visible = ui.lb_onekeyCountdown.visible = isChoosing && !!selected;
    ui.btn_apply.visible = isChoosing && !!selected && !isPunished;
    ui.lb_punish.visible = isPunished;
    // When the bar runs out, the page redraws itself and the apply button takes the countdown's
    // place.
    if (isPunished) ui.lb_punish.until(family.backFamilyTime ?? 0, () => this.redraw());
    else ui.lb_punish.stop();
    if (selected) showDetails(ui, selected);
    // While the player is barred the apply button is hidden, so its caption need not be set.
    if (!status || isPunished) return;
    // Only a status of NONE leaves the button usable; the other captions tell why it is not.
    ui.btn_apply.disabled = status !== FamilyApplyStatus.NONE;
    ui.btn_apply.label = applyCaptions[status];
  }

  private apply() {
    if (this.selected) Global.model.familyProxy.send852_familyApplyOrCancel(this.selected.familyId);
  }

  private applyToAll() {
    // Stored before the countdown starts, since that reads it. It lies in the model, so closing
    // and reopening the window does not shorten the pause.
    Global.model.family.lastOneKeyApplyTime = Global.serverTime;
    this.countOneKeyPause();
    Global.model.familyProxy.send870_familyOnekeyApply();
  }

  private countOneKeyPause() {
    // Right after a press 5 seconds are left and the timer gets 6; with 3 left it gets 4 and shows
    // "3秒". Once the pause is over it gets 0, which enables the button at once.
    const left = Global.model.family.lastOneKeyApplyTime + ONE_KEY_PAUSE - Global.serverTime;
    // The 0 stands for a second of its own.
    this._oneKeyPause.start(left > 0 ? left / SECOND + 1 : 0);
  }
}
