/*
 * Announces an active suit in a popup that closes on its button or when five seconds have run out.
 * The view, its button and its scaling are set up once in `initMdr`; `opened` runs for each suit
 * and only replaces the suit box and restarts the countdown. The frame has a fixed size, so
 * nothing but the content inside it is measured.
 */
import { box, dialog, image } from '../../../kit/display/layout';
import { CloseHandle } from '../../../ui/CloseHandle';
import { SerialPopup } from '../../../ui/SerialPopup';
import { color, gap, text } from '../../../ui/theme';
import { mainButton } from '../../../ui/widgets/controls';
import { countDown } from '../../../ui/widgets/CountDown';
import type { LegendSuitVo } from '../LegendSuitVo';
import { LegendEquipSuitBox } from './LegendEquipSuitBox';
import { BOX_WIDTH, stackBoxes } from './suitParts';

const SECONDS = 5;
/**
 * Handed on as the box's own line height: two rows of pieces take 60 here, not the usual 50.
 */
const LEAD = 30;
const WIDTH = 842;
const ROOM = { x: 370, y: 124, width: BOX_WIDTH + 2 * gap.edge, height: 246 } as const;

export const LegendSuitActiveUI = dialog(
  'ui.tips.LegendSuitActiveUI',
  box({ width: WIDTH, height: 454 }, [
    image({ name: 'mc_bg', skin: 'bigImage/SuitActivateTip/bg.png', y: 40, width: WIDTH, height: 370 }),
    image({ skin: 'SuitActivateTip/title.png', centerX: 0, y: 18 }),
    image({ skin: 'bigImage/Legend/crest.png', x: 110, y: 126 }),
    box(ROOM, [
      image({ skin: 'Common/panel.png', width: ROOM.width, height: ROOM.height }),
      box({ name: 'box_content', x: gap.edge, centerY: gap.tight }),
    ]),
    mainButton({ name: 'btn_guanbi', label: '确 定', centerX: 0, y: 398 }),
    countDown({
      name: 'lbl_time',
      ...text.overlay,
      color: color.enough,
      format: 'seconds',
      pattern: '{time}后自动关闭',
      centerX: 0,
      y: 370,
    }),
  ]),
);

/** Announces a tier of a legend suit; of several that one step reaches, one after the other. */
export class LegendSuitActiveTip extends SerialPopup<InstanceType<typeof LegendSuitActiveUI>, LegendSuitVo> {
  protected override readonly lineUp = 'answer';

  protected override initMdr() {
    const ui = (this._view = new LegendSuitActiveUI());
    new CloseHandle(this, ui.btn_guanbi);
    // Nothing is lost by emptying the box, as `opened` builds a new one for each suit.
    ui.closeHandler = () => ui.box_content.destroyChildren();
    this.mobileScaleShow(ui);
  }

  protected override opened(suit: LegendSuitVo) {
    const { box_content, lbl_time } = this._view;
    // The height has to be set because `centerY` places the box by it. With no title and a lead of
    // its own, the suit box shows neither title nor closing line.
    box_content.height = stackBoxes(box_content, [new LegendEquipSuitBox().updateView(suit, false, LEAD)]);
    lbl_time.start(SECONDS, () => this.hide());
  }
}
