import { Global } from '../../core/Global';
import { build, box, control, image, label } from '../../kit/display/layout';
import { Node, type NodeProps } from '../../kit/display/Node';
import { color, gap, text } from '../theme';
import { sideButton } from './controls';

const WIDTH = 360;
const PICTURE = { width: 150, height: 130 };

export interface EmptyNoteProps extends NodeProps {
  /** Why there is nothing. */
  text: string;
  /** The button's caption; without one there is no button. */
  goLabel?: string;
  /** The link that the button follows, unless there is an `onGo`. */
  link?: number;
}

/**
 * What an empty list shows: why it is empty, and where to go. It stands in the middle of its size, or of its parent
 * when it has none, and is hidden until `showIf`.
 */
export class EmptyNote extends Node {
  link = 0;
  onGo: (() => void) | undefined;
  readonly button = build(sideButton({ name: 'btn_go' }));
  private readonly _note = this.addChild(
    build(
      box({ width: WIDTH, centerX: 0, centerY: 0 }, [
        image({ skin: 'Common/empty.png', ...PICTURE, centerX: 0 }),
        label({
          name: 'lb_text',
          ...text.body,
          color: color.caption,
          stroke: 3,
          strokeColor: color.outline,
          y: PICTURE.height,
          width: WIDTH,
          align: 'center',
          wordWrap: true,
          leading: gap.item,
        }),
      ]),
    ),
  );

  constructor() {
    super();
    this.visible = this.button.visible = false;
    this._note.addChild(this.button).centerX = 0;
    this.button.on('click', this, () => (this.onGo ? this.onGo() : Global.model.assist.toLink(this.link)));
    this.on('added', this, () => {
      if (isNaN(this._width)) this.left = this.right = this.top = this.bottom = 0;
    });
  }

  get text(): string {
    return this._note.lb_text.text;
  }
  set text(value: string) {
    this._note.lb_text.text = value;
    this.arrange();
  }

  get goLabel(): string {
    return this.button.label;
  }
  set goLabel(value: string) {
    this.button.label = value;
    this.button.visible = !!value;
    this.arrange();
  }

  /** `why` replaces the text, for lists that can be empty for several reasons. */
  showIf(isEmpty: boolean, why = this.text) {
    this.visible = isEmpty;
    this.text = why;
  }

  private arrange() {
    const { button, _note: note } = this;
    const textEnd = note.lb_text.y + note.lb_text.height;
    button.y = textEnd + gap.edge;
    note.height = button.visible ? button.y + button.height : textEnd;
  }
}

export const emptyNote = control<EmptyNote, EmptyNoteProps>(EmptyNote);
