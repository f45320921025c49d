/*
 * Draws the task page from the model and sends what the player taps. `updateView` runs on opening
 * and on the info event; it includes `updateTaskStep`, which also runs alone on a change of level,
 * as the locks depend on it. A tap changes nothing here: its outcome comes back through the proxy,
 * the model and the info event.
 */
import { TaskStatusEnum } from '#proto/task';
import type { ZhuanShengTaskData } from '#proto/zhuansheng';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { Tween } from '../../kit/time/Tween';
import { HostedView } from '../../ui/HostedView';
import { UIProgressBar } from '../../ui/UIProgressBar';
import { KeptPlaces } from '../../ui/widgets/KeptPlaces';
import { LAST_STAGE, RebirthStep } from './tables';
import { rebirthText } from './terms';
import { ZhuanshengTaskUI } from './ZhuanshengTaskUI';

/**
 * Filled with one value, the level that opens the stage.
 */
const TEXT_OPENS_AT = 2011;
/**
 * Filled with two values, the next stage's level and its number.
 */
const TEXT_NEXT_STAGE = 3932;
/** The mark over a waiting reward rises so far, in so many milliseconds. */
const MARK = { rise: 70, time: 2000 };

/** Which level opens a stage. */
const levelOf = (stage: number) => Global.model.zhuansheng.getStage(stage)?.openLv ?? 0;

/** The three stages of a run: their tasks, their points and their rewards. */
export class ZhuanshengTaskMediator extends HostedView<InstanceType<typeof ZhuanshengTaskUI>> {
  private _bar!: UIProgressBar;
  /**
   * The mark's height in the layout, read once before a tween can move it.
   */
  private _markY = 0;
  /** For as long as a stage lasts: who comes back from a task finds the next one where it was. */
  private readonly _places = new KeptPlaces<ZhuanShengTaskData>(({ id }) => id);

  override get mdrName() {
    return 'ZhuanshengTaskMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new ZhuanshengTaskUI());
    this._bar = new UIProgressBar(ui.box_progress, 'scroll');
    this._markY = ui.img_statusCanyu.y;
    ui.propsView.hasName = false;
    ui.sp_prop.on('click', this, this.takeReward);
    ui.btn_openZs.on('click', this, () =>
      Global.model.zhuanshengProxy.send215_ZhuanShengOpenStep(RebirthStep.WAITING),
    );
  }

  protected override registerN() {
    this.subscribe(EventEnum.ZHUAN_SHENG_INFO, this.updateView);
    this.subscribe(EventEnum.UPDATE_LV, this.updateTaskStep);
  }

  protected override opened() {
    this.updateView();
  }

  private updateView() {
    const { user, zhuansheng: model } = Global.model;
    const { _view: ui } = this;
    const { zhuanshengTaskStep: stage, zhuanshengTaskStepStatus: status } = model;
    // COMPLETED at stage 1 or 2 makes `waits` true, and a line about the next stage replaces the
    // bar and the reward. COMPLETED at stage 3 shows `btn_openZs` instead. At ACCEPTED the mark
    // moves over the reward.
    const isStageDone = status === TaskStatusEnum.COMPLETED;
    const isAllDone = isStageDone && stage === LAST_STAGE;
    const waits = isStageDone && !isAllDone;
    this.updateTaskStep();
    ui.lb_says.text = Lang.get(rebirthText(user.userData!.zhuanshengLv, stage));
    this._bar.changeValue(model.zhuanshengTaskStepPoint, model.getStage()?.targetPoint ?? 0);
    this.imgCanayuEffect(status === TaskStatusEnum.ACCEPTED);
    ui.list_task.array = this._places.keep(model.zhuanshengTask);
    ui.empty.showIf(!model.zhuanshengTask.length);
    ui.btn_openZs.visible = ui.img_title01.visible = isAllDone;
    ui.img_title02.visible = !isAllDone;
    ui.box_taskStep.visible = !waits;
    ui.lb_taskStepDesc.text = waits ? Lang.get(TEXT_NEXT_STAGE, levelOf(stage + 1), stage + 1) : '';
  }

  private updateTaskStep() {
    const { props, user, zhuansheng: model } = Global.model;
    const { _view: ui } = this;
    for (const i of [0, 1, 2] as const) {
      // Names count from 0 and stages from 1, so `lb_lock1` belongs to stage 2. If that opens at
      // 90, a player at 80 reads the level there. At 90 the text goes, but lock and grey stay
      // while the run is still at stage 1. A stage without a row does not count as too low.
      const isTooLow = !(model.getStage(i + 1)?.isOpenAt(user.lv) ?? true);
      ui[`lb_lock${i}`].text = isTooLow ? Lang.get(TEXT_OPENS_AT, levelOf(i + 1)) : '';
      ui[`img_lock${i}`].visible = ui[`img_stage${i}`].gray = isTooLow || i + 1 > model.zhuanshengTaskStep;
    }
    const row = model.getStage();
    // The cell shows the first reward only, while `takeReward` checks the bag for the whole list.
    ui.propsView.dataSource = row && props.formatReward(row.awardMagic, row.awardParams)[0];
  }

  /** While the reward waits, a tap takes it, and opens no tooltip. */
  private imgCanayuEffect(on: boolean) {
    const { img_statusCanyu: mark, propsView: cell } = this._view;
    // This runs again with each info event while the reward waits. Without the stop and the reset,
    // a new tween would start from wherever the last had lifted the mark. From 22 in the layout it
    // rises to 22 - 70 = -48, over and over.
    Tween.stopAll(mark);
    mark.y = this._markY;
    mark.visible = on;
    cell.mouseEnabled = !on;
    if (on) Tween.to(mark, { y: this._markY - MARK.rise }, MARK.time, { repeat: Infinity });
  }

  private takeReward() {
    const { props, zhuansheng, zhuanshengProxy } = Global.model;
    const row = zhuansheng.getStage();
    const gains = row ? props.formatReward(row.awardMagic, row.awardParams) : [];
    // The status comes first, so a tap at another time does not even check the bag.
    if (zhuansheng.zhuanshengTaskStepStatus === TaskStatusEnum.ACCEPTED && props.checkBagCellNum(gains))
      zhuanshengProxy.send213_ZhuanShengReceive();
  }

  override hide() {
    // The tween repeats without end and has to be stopped here; the view may not be built yet when
    // `hide` is called.
    if (this._view) this.imgCanayuEffect(false);
    super.hide();
  }
}
