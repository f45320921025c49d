/*
 * Sets a line of text and a button side by side within the node's width. `show` keeps the offer,
 * writes the text and places both by its measured width. The button's look is asked of
 * `addStateOf` with each `show`, on entering the stage and, while displayed, whenever the shop's
 * counts change. A click passes the same offer to `offerEntry`.
 */
import { EventEnum } from '../../core/EventEnum';
import { Lang } from '../../core/Lang';
import { MessageManager } from '../../core/MessageManager';
import { box, build, control, image, richText } from '../../kit/display/layout';
import { Node, type NodeProps } from '../../kit/display/Node';
import { color, gap, text } from '../theme';
import { UIHelper } from '../UIHelper';
import { AddState, addStateOf, type EntryOffer, offerEntry } from './EntryOffer';

const TEXT_LEFT = 2024;
const PLUS = 32;
const GLOW = { scaleX: 0.23, scaleY: 0.52 };

export interface EntriesLeftProps extends NodeProps {
  /** Within its width; "center" when absent. */
  align?: 'left' | 'center' | 'right';
}

/** "剩余次数：2", and the plus button behind it. That glows while entries can be bought, and is grey otherwise. */
export class EntriesLeft extends Node {
  /**
   * Read only in `show`, like the width: a later change moves nothing until the next call.
   */
  align: NonNullable<EntriesLeftProps['align']> = 'center';
  readonly htm_text = this.addChild(build(richText({ name: 'htm_text', ...text.caption, y: 13 })));
  readonly box_add = this.addChild(
    build(
      box({ name: 'box_add', width: gap.thumb, height: gap.thumb }, [
        image({ skin: 'Common/Add.png', centerX: 0, centerY: 0, width: PLUS, height: PLUS }),
      ]),
    ),
  );
  private _offer: EntryOffer | undefined;

  constructor() {
    super();
    this.height = gap.thumb;
    this.box_add.on('click', this, this.onAddHandler);
    this.on('display', this, this.entered);
    this.on('undisplay', this, this.departed);
  }

  /** A number, or a whole line of markup. Without an offer there is no button. */
  show(left: number | string, offer?: EntryOffer) {
    const { htm_text, box_add } = this;
    this._offer = offer;
    htm_text.html =
      typeof left === 'string' ? left : Lang.get(TEXT_LEFT, left > 0 ? color.enough : color.short, left);
    box_add.visible = !!offer;
    // Measured after the text is set. With a width of 300, a text of 120 and a button of 60, 120
    // is spare: centred, the text begins at 60 and the button at 180.
    const spare = this.width - htm_text.textWidth - (offer ? box_add.width : 0);
    htm_text.x = { left: 0, center: Math.round(spare / 2), right: spare }[this.align];
    box_add.x = htm_text.x + htm_text.textWidth;
    this.updateAddState();
  }

  onAddHandler() {
    // Also when the button is grey: `offerEntry` then tells why no entry can be bought.
    if (this._offer) offerEntry(this._offer);
  }

  private updateAddState() {
    const isOpen = !!this._offer && addStateOf(this._offer) === AddState.OPEN;
    this.box_add.gray = !isOpen;
    UIHelper.showBtnEffectWithoutRedDot(this.box_add, isOpen && this.onStage, 'CommBtnEffect01', GLOW);
  }

  /**
   * Listens only while displayed, so purchases made in the meantime are caught up with here.
   */
  private entered() {
    MessageManager.on(EventEnum.LIMIT_SHOP_COUNT, this, this.updateAddState);
    this.updateAddState();
  }

  private departed() {
    MessageManager.off(EventEnum.LIMIT_SHOP_COUNT, this, this.updateAddState);
  }
}

export const entriesLeft = control<EntriesLeft, EntriesLeftProps>(EntriesLeft);
