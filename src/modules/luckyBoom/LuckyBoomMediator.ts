/*
 * Shows how many drops are left, the energy gathered and a row of today's drops that turns by
 * pages. It draws what the model holds at once and asks the server for news; the reply comes back
 * as `LUCKYBOOM_INFO` and draws it again. The description and the ways to more come from game
 * settings and are read once, when the view is built.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { CloseHandle } from '../../ui/CloseHandle';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { LuckyBoomUI, PAGE } from './LuckyBoomUI';
import { LuckySetting } from './terms';

const WAY_TO_PRIVILEGE = '698';

/**
 * A setting that isn't there gives an empty list, so its part of the window gets no entries.
 */
const entriesOf = (key: string) => Global.model.user.getGameSetVo(key)?.value.split(';') ?? [];

/** The drops that are left, those of today, and the ways to more. */
export class LuckyBoomMediator extends UIBase<InstanceType<typeof LuckyBoomUI>> {
  protected override _needHideMain = true;
  /** The first drop of the page that is seen. */
  private _first = 0;

  constructor() {
    super(layers.layUiContainer);
  }

  override get mdrName() {
    return 'LuckyBoomMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new LuckyBoomUI());
    this.mobileScaleShow(ui);
    new CloseHandle(this, ui.btn_close);
    ui.leftBtn.on('click', this, () => this.turnPage(-1));
    ui.rightBtn.on('click', this, () => this.turnPage(1));
    ui.list_dec.array = entriesOf(LuckySetting.luckyequip);
    const ways = entriesOf(LuckySetting.access);
    // Only as many labels as there are entries get words and a click; entries after the third are
    // left out.
    [ui.getWayTxt0, ui.getWayTxt1, ui.getWayTxt2].slice(0, ways.length).forEach((way, i) => {
      const [words, link] = ways[i].split(',');
      way.text = words;
      way.on('click', this, () => this.follow(link));
    });
  }

  protected override registerN() {
    LayoutManager.center(this._view);
    this.subscribe(EventEnum.LUCKYBOOM_INFO, this.redraw);
    // A fight goes on behind the window, and may bring a drop.
    this.subscribe(EventEnum.LUCKYBOOM_ICON, () => Global.model.luckyBoomProxy.getLuckyBoomInfo());
  }

  protected override opened() {
    this.redraw();
    this.inquire(() => Global.model.luckyBoomProxy.getLuckyBoomInfo());
  }

  private redraw() {
    const { luckyBoom } = Global.model;
    // The row has a place for each drop the day may bring: with a most of 10 and 3 drops so far,
    // seven places hold an empty id and are drawn empty.
    const length = luckyBoom.setting('dayMaxCount');
    this._view.fc_num.value = luckyBoom.iconcount;
    this._view.lb_energy.text = `能量：${luckyBoom.energy}/${luckyBoom.ringProgress}`;
    this._view.itemList.array = Array.from({ length }, (_, i) => luckyBoom.showItemList[i] ?? '');
  }

  private turnPage(step: number) {
    const { itemList } = this._view;
    const first = this._first + step * PAGE;
    // Of 10 places, a step from 0 leads to 7, while 14 and -7 are refused and the page stays.
    if (first >= 0 && first < itemList.array.length) this._first = first;
    itemList.tweenTo(this._first);
  }

  private follow(link: string) {
    this.hide();
    if (link === WAY_TO_PRIVILEGE) UIManager.show(UIEnum.PRIVILEGE);
    else Global.model.assist.toLink(Number(link));
  }
}
