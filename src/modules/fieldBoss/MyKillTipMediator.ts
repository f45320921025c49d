import { Lang } from '../../core/Lang';
import { box, button, image, richText, view } from '../../kit/display/layout';
import { CloseHandle } from '../../ui/CloseHandle';
import { layers } from '../../ui/layers';
import { fontSize, gap, text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { CountDownTimer } from '../../ui/widgets/CountDownTimer';

const TEXT_KILLED = 3475;
const SECONDS_SHOWN = 3;
const size = { width: 520, height: 72 } as const;

export const MyKillTipUI = view(
  'ui.modules.FieldBoss.MyKillTipUI',
  box({ ...size, centerX: 0, bottom: 500, mouseThrough: true }, [
    image({ name: 'img_kill', skin: 'bigImage/MyKillTip/BulletFrameBg.png', ...size }),
    richText({
      name: 'lb_boss',
      ...text.overlay,
      fontSize: fontSize.heading,
      y: 24,
      width: size.width,
      align: 'center',
    }),
    button({
      name: 'btn_close',
      skin: 'Common/btn_close.png',
      right: gap.edge,
      centerY: 0,
      width: gap.thumb,
      height: gap.thumb,
    }),
  ]),
);

/** The player has killed the one with this name. */
export class MyKillTipMediator extends UIBase<InstanceType<typeof MyKillTipUI>, string> {
  private _closing!: CountDownTimer;

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'MyKillTipMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new MyKillTipUI());
    this._closing = new CountDownTimer(ui);
    new CloseHandle(this, ui.btn_close);
  }

  protected override opened(name: string) {
    this._view.lb_boss.html = Lang.getSafe(TEXT_KILLED, name);
    this._closing.start(SECONDS_SHOWN, () => this.hide());
  }
}
