import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { DateUtils } from '../../../core/helpers/DateUtils';
import { gameSetNumber } from '../../../core/helpers/gameSetNumber';
import { SECOND } from '../../../core/timeUnits';
import { CloseHandle } from '../../../ui/CloseHandle';
import { Turns } from '../../../ui/Turns';
import { UIBase } from '../../../ui/UIBase';
import { CountDownTimer, withSeconds } from '../../../ui/widgets/CountDownTimer';
import { petLinks } from '../terms';
import { PetInvalidUI } from './PetInvalidUI';
import { showElves } from './showElves';

/** Opened at the page `ID_ELVES` it offers the elves' trial, and starts it however it closes; else it tells how the trial stands. */
export class PetInvalidModule extends UIBase<InstanceType<typeof PetInvalidUI>> {
  protected override _needHideMain = true;
  private _owesTrial = false;
  private _beginning!: CountDownTimer;

  override get mdrName() {
    return 'PetInvalidModule';
  }

  /**
   * Offer and end come by themselves: the fight that an opening has waited for may go on after it. How long the trial still
   * runs only he asks.
   */
  override show() {
    const { pet } = Global.model;
    const [page, told] = [this._jumpPage, pet.ElvesTrialTime];
    if (page !== GameEnum.ID_ELVES && told > Global.serverTime) return super.show();
    Turns.take(this, () => {
      this._jumpPage = page;
      // The player may have bought the elves while this window waited for its turn.
      const isNeedless = page === GameEnum.ID_ELVES && pet.curElves.isActivation;
      if (pet.ElvesTrialTime === told && !isNeedless) super.show();
    });
  }

  /** It is about them, and shows for a few seconds only. */
  override prepare() {
    const { figures, pet } = Global.model;
    return Promise.all([super.prepare(), figures.ready(pet.curElves.baseData.act)]);
  }

  protected override initMdr() {
    const ui = (this._view = new PetInvalidUI());
    this.mobileScaleShow(ui);
    new CloseHandle(this, ui.btn_close);
    new CloseHandle(this, ui.btnTry);
    this._beginning = new CountDownTimer(
      ui,
      (seconds) => (ui.btnTry.label = withSeconds('立即体验', seconds)),
    );
    ui.btn_go.on('click', this, () => {
      this.hide();
      Global.model.assist.toLink(petLinks.ownElves);
    });
  }

  protected override opened() {
    const ui = this._view;
    const offers = (this._owesTrial = this._jumpPage === GameEnum.ID_ELVES);
    ui.btnTry.visible = offers;
    // The other has its own time.
    ui.btn_go.visible = ui.lb_leaving.visible = !offers;
    ui.box_exp.visible = ui.box_pet.visible = offers || Global.model.pet.ElvesTrialTime > 0;
    if (offers) this.offer();
    else this.showState();
    if (!ui.box_pet.visible) return ui.box_pet.clear();
    showElves(ui.box_pet);
    ui.box_pet.playOnce('dance');
  }

  override hide() {
    if (this._owesTrial) Global.model.petProxy.sendElvesShowOut();
    this._owesTrial = false;
    super.hide();
  }

  private offer() {
    const ui = this._view;
    ui.box_geniusexp.visible = true;
    ui.box_expinvalid.visible = false;
    ui.lb_time.text = DateUtils.secondsFormat('h:m:s', gameSetNumber('ElvesExperience') * 60);
    this._beginning.start(gameSetNumber('SysOpenDelay') / SECOND, () => this.hide());
  }

  private showState() {
    const ui = this._view;
    const { ElvesTrialTime } = Global.model.pet;
    const runs = ElvesTrialTime > Global.serverTime;
    ui.box_geniusexp.visible = runs;
    ui.box_expinvalid.visible = !runs;
    if (runs) ui.lb_time.until(ElvesTrialTime, () => this.showState());
  }
}
