/*
 * Draws one notice button and recycles it through a pool. `create` hands out a cell without a
 * valid row, so `initData` has to follow before anything else is read; it sets the picture, then
 * the mark, then starts the count-down that fits the row's clock. The ticking label calls
 * `readEnd` or `readWait` for its text, and these also set its colour. `recovery` undoes all of
 * it, since the next row gets the same nodes.
 */
import { contributions } from '../../../core/contributions';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { DateUtils } from '../../../core/helpers/DateUtils';
import { Lang } from '../../../core/Lang';
import { LoaderManager } from '../../../core/load/LoaderManager';
import { build, image, label } from '../../../kit/display/layout';
import { pool } from '../../../kit/events/Pool';
import { playCommonEffect, removeCommonEffectByKey } from '../../../ui/effects/commonEffects';
import { HongdianManager } from '../../../ui/hongdian/HongdianManager';
import { IconButton } from '../../../ui/main/IconButton';
import type { NoticeClock } from '../../../ui/main/noticeButtons';
import { tickingLabel } from '../../../ui/main/TickingLabel';
import { color, text } from '../../../ui/theme';
import type { TbNoticeButton } from '../tables';

const { NOTICE_BUTTON_21 } = GameEnum;

const noticeSize = 60;
/** What a finger may touch of each, without a gap to the next. */
export const noticeCell = 74;
/** To each side of the button, for its count-down is wider. */
export const noticeMargin = (noticeCell - noticeSize) / 2;

const POOL = 'MainNoticeButtonRender';
/**
 * Values of the first part of `redpoint`; any other value means a plain picture.
 */
const Mark = { EFFECT: '1', COUNT: '2' };
const CLEAN_TIME = 60_000;
/** The end of what runs out turns red. */
const SOON = 10 * DateUtils.ONE_MINUTE_MILLISECONDS;
const TEXT_READY = 3064;

const centred = { align: 'center', valign: 'middle' } as const;
/**
 * Reaches 2 past the button on both sides and overlaps its lower edge by 2, from y 58 to 76.
 */
const timeBand = { x: -2, y: noticeSize - 2, width: noticeSize + 4, height: 18 };

/** A notice button, from a pool: its picture, its mark, and its count-down, if a feature gave one. */
export class MainNoticeButtonRender extends IconButton {
  /**
   * Set by `initData`; `Sort` and `clock` read it. It stays after `recovery`, until the next row
   * replaces it.
   */
  row!: TbNoticeButton;
  private readonly _mark = this.addChild(build(image({ name: 'mark' })));
  private readonly _lb_num = this.addChild(
    build(label({ name: 'lb_num', ...text.overlay, ...centred, width: 20, height: 22 })),
  );
  /**
   * Added before the label, so the text is drawn over it.
   */
  private readonly _time_bg = this.addChild(build(image(timeBand)));
  private readonly _time = this.addChild(build(tickingLabel({ name: 'lb_time', ...timeBand, ...centred })));
  /**
   * What `clearNotice` needs to take the running effect away.
   */
  private _effectKey = '';

  static create(): MainNoticeButtonRender {
    return pool.take<MainNoticeButtonRender>(POOL) ?? new MainNoticeButtonRender();
  }

  constructor() {
    super({ width: noticeSize, height: noticeSize });
    // From x -7 to 67; the next cell starts 74 further on, so the areas meet without overlapping.
    // Below, it takes in most of the count-down.
    this.hitArea = { x: -noticeMargin, y: 0, width: noticeCell, height: noticeCell };
    this._time.onTick = () => {
      // An empty text gives an empty skin, so no bare band is left when there is no time to show.
      this._time_bg.skin = this._time.text && `${Global.uiModulesPath}noticeButton/Addbg.png`;
    };
  }

  get Sort(): number {
    return this.row.sort;
  }

  /** Also to bring it up to date: a running effect goes on. */
  initData(row: TbNoticeButton): this {
    // `a.png` becomes `a_mobile.png`; the name must hold a single dot, as further parts would be
    // lost.
    const [path, ending] = row.skin.split('.');
    // Comes before the rest, for `clock` looks up the id of the current row.
    this.row = row;
    this.name = `notice${row.id}`;
    this.skin = `${path}_mobile.${ending}`;
    LoaderManager.setCleanTime(this.skin, CLEAN_TIME);
    // Both are needed: the table describes a mark, and nothing has cleared it since.
    const isMarked = !!row.redpoint && row.isShowNotice;
    if (isMarked) this.showMark(row);
    else this.clearNotice();
    // A waiting clock hides and shows `_mark`, which is the mark itself just for plain pictures.
    const isPlain = row.noticeType !== Mark.EFFECT && row.noticeType !== Mark.COUNT;
    const { clock } = this;
    // A clock that runs out is shown with or without a mark, a waiting one just with it.
    if (clock && !clock.isWait) this._time.follow(() => this.readEnd(clock));
    else if (clock && isMarked && isPlain) this._time.follow(() => this.readWait(clock));
    return this;
  }

  private get clock(): NoticeClock | undefined {
    return contributions.noticeClocks?.[this.row.id];
  }

  /** What runs out keeps its count-down. */
  clearNotice() {
    this._mark.skin = this._lb_num.text = '';
    removeCommonEffectByKey(this._effectKey);
    this._effectKey = '';
    if (!this.clock || this.clock.isWait) this.clearTime();
  }

  recovery() {
    // This may leave a count-down running, so `clearTime` has to follow; otherwise the old clock
    // would go on in the next button.
    this.clearNotice();
    this.clearTime();
    this.skin = '';
    this.image.scale = 1;
    // The cell leaves its parent before it is handed back, so the pool holds none that is still
    // displayed.
    pool.put(POOL, this.removeSelf());
  }

  private clearTime() {
    this._time.stop();
    this._time_bg.skin = '';
  }

  private showMark({ id, noticeID, noticeType, noticeUrl, noticePos, noticeScale }: TbNoticeButton) {
    const [x = 0, y = 0] = noticePos;
    if (noticeType === Mark.EFFECT) {
      // A missing scale is read as NaN, and NaN or 0 falls back to 1.
      const options = { autoRemove: false, scaleX: noticeScale || 1, scaleY: noticeScale || 1 };
      this._effectKey = playCommonEffect(this, noticeUrl, x, y, options);
      return;
    }
    this._mark.pos(x, y).skin = noticeUrl;
    // `readWait` may have hidden it for an earlier row or an earlier time.
    this._mark.visible = true;
    if (noticeType !== Mark.COUNT) return;
    // Kind 21 counts under its whole `noticeID`; for others `a,b` counts under `b`, the key that
    // also lights the mark.
    const key = id === NOTICE_BUTTON_21 ? noticeID : noticeID.split(',')[1];
    this._lb_num.pos(x, y).text = String(HongdianManager.instance.getHongdianNum(key));
  }

  private readEnd(clock: NoticeClock): string {
    // In milliseconds, while the format takes seconds: 90,000 left reads 00:01:30. Exactly ten
    // minutes still has the colour for enough time.
    const left = clock.end() - Global.serverTime;
    this._time.color = left < SOON ? color.short : color.enough;
    return DateUtils.countDownFormat1(left / 1000);
  }

  /** The mark waits for the end. */
  private readWait(clock: NoticeClock): string {
    // Rounding up keeps 00:00 from showing early: 400 milliseconds left count as 1 second. At 0
    // the text changes and the mark appears in the same call.
    const left = clock.end() - Global.serverTime;
    this._mark.visible = left <= 0;
    this._time.color = left > 0 ? color.short : color.enough;
    return left > 0 ? DateUtils.countDownFormat(Math.ceil(left / 1000)) : Lang.get(TEXT_READY);
  }
}
