import { dialogs } from '../../kit/display/DialogManager';
import { Shape } from '../../kit/display/Shape';
import { stage } from '../../kit/stage/Stage';
import { HorizontalDrag } from '../../ui/widgets/HorizontalDrag';
import { lockSkins, LockUI } from './LockUI';

/** The knob's travel, and from where on it opens the lock. */
const MIN_X = -31;
const MAX_X = 133;
const OPEN_X = 123;
const SCALE = 1.6;

/** Covers the game, which runs on, until its knob is slid to the end. */
export class Lock extends LockUI {
  private readonly _backdrop = this.addChildAt(new Shape(), 0);

  constructor(private readonly _unlocked: () => void) {
    super();
    this.isPinned = true;
    this.isShowEffect = false;
    this.zOrder = Number.MAX_SAFE_INTEGER;
    this.clientScale = SCALE;
    this._backdrop.mouseEnabled = true;
    // In a pocket it is touched by nobody.
    this.on('down', this, (press) => press.stopPropagation());
    new HorizontalDrag(
      this.suo,
      (x) => this.moveKnob(x - this.suo.width / 2),
      () => this.suo.x > OPEN_X && this.supClose(),
    );
  }

  show() {
    // A field of the page stands above all that is drawn.
    stage.keyboard.leave();
    this.moveKnob(MIN_X);
    this.popup();
    this.cover();
    stage.on('resize', this, this.cover);
    addEventListener('keydown', swallow, true);
  }

  /** Only the knob opens it. */
  override close() {}

  supClose() {
    stage.off('resize', this, this.cover);
    removeEventListener('keydown', swallow, true);
    dialogs.close(this);
    this._unlocked();
  }

  /** The lettering is wiped away behind the knob. */
  private moveKnob(x: number) {
    const { suo, zi } = this;
    suo.x = Math.min(Math.max(x, MIN_X), MAX_X);
    suo.skin = suo.x > OPEN_X ? lockSkins.open : lockSkins.closed;
    const wiped = Math.max(suo.x + suo.width / 2 - zi.x, 0);
    zi.clipArea = { x: wiped, y: 0, width: zi.width - wiped, height: zi.height };
  }

  /** The layer's own shade would lie below a dialog that opens later. */
  private cover() {
    const { width, height } = stage;
    this._backdrop.pos((this.width - width) / 2, (this.height - height) / 2).size(width, height);
    this._backdrop.clear().rect(0, 0, width, height, dialogs.maskColor, dialogs.popupBgAlpha);
  }
}

function swallow(event: KeyboardEvent) {
  event.stopImmediatePropagation();
}
