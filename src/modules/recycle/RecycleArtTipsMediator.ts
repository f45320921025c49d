/*
 * Shows the coins and stones from a recycling, counts down three seconds, then fades out and
 * hides. `initMdr` builds the view and its close button; `opened` fills it and starts the count,
 * whose end starts the fade.
 */
import type { StringIntKeyValue } from '#proto/base';
import { Global } from '../../core/Global';
import { Tween } from '../../kit/time/Tween';
import { CloseHandle } from '../../ui/CloseHandle';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { UIBase } from '../../ui/UIBase';
import { RecycleTipUI } from './RecycleTipUI';
import { STONE } from './terms';

const SECONDS_SHOWN = 3;
const FADE = 1000;

type Params = readonly [size: number, gains: readonly StringIntKeyValue[]];

/** Tells what recycling has brought, and fades. */
export class RecycleArtTipsMediator extends UIBase<InstanceType<typeof RecycleTipUI>, Params> {
  constructor() {
    super(layers.layUiContainer);
  }

  override get mdrName() {
    return 'RecycleArtTipsMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new RecycleTipUI());
    this.mobileScaleShow(ui);
    LayoutManager.center(ui);
    new CloseHandle(this, ui.btn_close);
    // Closed in mid-fade, the tween would otherwise run on and call `hide` later.
    ui.on('undisplay', this, () => Tween.stopAll(ui));
  }

  protected override opened([, gains]: Params) {
    const ui = this._view;
    const shown = gains.filter(({ key }) => key === Global.model.props.coin_id || key === STONE).reverse();
    // A fade left from an earlier opening would dim and hide the new tip, and a finished one
    // leaves alpha at 0.
    Tween.stopAll(ui);
    ui.alpha = 1;
    // Two gains become one string such as "a,3600;b,14".
    ui.list_reward.showItems(shown.map(({ key, value }) => `${key},${value}`).join(';'));
    ui.lal_count.start(SECONDS_SHOWN, () =>
      Tween.to(ui, { alpha: 0 }, FADE, { onComplete: () => this.hide() }),
    );
  }
}
