/*
 * Frames the pass: level and progress on top, the next showcase reward at the left, and one of two
 * pages in a shared box. The pages are created once in `initMdr`, and `choose` hides both before
 * it shows the picked one. `refresh` follows `ORDER_WAR_INFO` and redraws the frame alone, as each
 * page subscribes for itself. The picked tab is kept in `_page` and shown again at the next
 * opening.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { CloseHandle } from '../../ui/CloseHandle';
import { LoopingEffect } from '../../ui/effects/LoopingEffect';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { UIBase } from '../../ui/UIBase';
import { UIProgressBar } from '../../ui/UIProgressBar';
import { OrderWarMediator } from './OrderWarMediator';
import { OrderWarPanelUI } from './OrderWarPanelUI';
import { OrderWarTaskMediator } from './OrderWarTaskMediator';
import { ShowcaseType } from './terms';

const NO_SHOWCASE = { type: ShowcaseType.IMAGE, icon: 'ui/module/OrderWar/pass', name: '' };

/** The pass: level, the next great reward, and the pages of rewards and tasks. */
export class OrderWarModule extends UIBase<InstanceType<typeof OrderWarPanelUI>> {
  protected override _needHideMain = true;
  private _pages: UIBase[] = [];
  private readonly _page = this.choice(() => 0);
  private _bar!: UIProgressBar;
  /**
   * Not fixed: `showShowcase` puts a new one here for each showcase effect, because the folder is
   * given at construction.
   */
  private _effect!: LoopingEffect;

  constructor() {
    super(layers.layUiContainer);
  }

  override get mdrName() {
    return 'OrderWarModule';
  }

  override hide() {
    // The pages are windows of their own within `box_ui`, so they are hidden along with the frame.
    for (const page of this._pages) page.hide();
    super.hide();
  }

  protected override initMdr() {
    const ui = (this._view = new OrderWarPanelUI());
    // The order is the index that `choose` takes: 0 for rewards, 1 for tasks.
    this._pages = [new OrderWarMediator(ui.box_ui), new OrderWarTaskMediator(ui.box_ui)];
    this._bar = new UIProgressBar(ui.proBar);
    this._effect = new LoopingEffect(ui.box_effect, 'assets/');
    new CloseHandle(this, ui.btn_close);
    ui.btnWar.on('click', this, () => this.choose(0));
    ui.btnTask.on('click', this, () => this.choose(1));
  }

  protected override registerN() {
    LayoutManager.center(this._view);
    this.subscribe(EventEnum.ORDER_WAR_INFO, this.refresh);
  }

  protected override opened() {
    this.refresh();
    this.choose(this._page.value!);
  }

  private choose(index: number) {
    this._page.pick(index);
    // The chosen page is hidden too, so a click on the tab that is already open closes and reopens
    // its page.
    for (const page of this._pages) page.hide();
    this._view.btnWar.selected = index === 0;
    this._view.btnTask.selected = index === 1;
    this._pages[index].show();
  }

  private refresh() {
    const { curLv, maxLv, curExp, datasLV } = Global.model.orderWar;
    const isTop = curLv === maxLv;
    // The row at the current level holds what the next one costs: at level 3 that is row 3. The
    // top has no next level, so at 50 of 50 row 49 is used and the bar stands full. A missing row
    // counts as 0.
    const needed = datasLV[isTop ? curLv - 1 : curLv]?.exp ?? 0;
    const shown = isTop ? needed : curExp;
    this._view.warLv.text = `${curLv}/${maxLv}`;
    this._view.proBarTxt.text = `${shown}/${needed}`;
    this._bar.changeValue(shown, needed);
    this.showShowcase();
  }

  private showShowcase() {
    const ui = this._view;
    const { awardShow, awardShowLv, highWarBuyState } = Global.model.orderWar;
    const { type, icon, name } = awardShow ?? NO_SHOWCASE;
    // It stands on the track that is paid for.
    const track = highWarBuyState ? '' : '高级 · ';
    ui.showLvC.text = awardShow ? `${track}${awardShowLv}级可得` : '大奖已领完';
    ui.itemNameTxt.text = name;
    ui.model.visible = type === ShowcaseType.MODEL;
    ui.box_effect.visible = type === ShowcaseType.EFFECT;
    // The image is the fallback for a type that is neither model nor effect, so one of the three
    // is in sight.
    ui.showImg.visible = !ui.model.visible && !ui.box_effect.visible;

    const models = icon.split(';');
    // The icon may list one model for each sex: of 'a;b', sex 1 gets b. A single entry serves
    // both.
    if (ui.model.visible) ui.model.showRole(models[Global.model.user.data.sex] ?? models[0]);
    else ui.model.clear();
    if (ui.showImg.visible) ui.showImg.skin = `assets/${icon}.png`;
    // The old effect has to be ended before the field is overwritten, as nothing else refers to it
    // afterwards.
    this._effect.show(undefined);
    if (!ui.box_effect.visible) return;
    // Splits the path behind its last slash: 'effect/boss/fire' has it at 11, so the cut is 12,
    // the folder 'effect/boss/' and the name 'fire'. Without a slash the cut is 0 and the whole
    // text is the name.
    const cut = icon.lastIndexOf('/') + 1;
    this._effect = new LoopingEffect(ui.box_effect, `assets/${icon.slice(0, cut)}`);
    this._effect.show(icon.slice(cut));
  }
}
