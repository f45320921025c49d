/*
 * Draws one card of a lucky box and handles the press on it. The card is given only its position
 * and looks up the prize in the model, so it shows its face or its back as the model stands at
 * that draw. A press sends a request after a confirmation; the card turns only once the reply has
 * been stored and the list is drawn again.
 */
import { Global } from '../../core/Global';
import { readCost } from '../../core/helpers/goods';
import { box, embed, image, label, view } from '../../kit/display/layout';
import { PropsView } from '../../ui/cells/PropsView';
import { text } from '../../ui/theme';
import { checkCost } from '../../ui/widgets/currency';

const TIP_REALLY_FLIP = 649;
const size = { width: 128, height: 144 } as const;
const caption = { ...text.overlay, y: 110, width: size.width, align: 'center' } as const;

const LuckyBoxItemUI = view(
  'ui.modules.LuckBox.LuckyBoxItemUI',
  box(size, [
    image({ name: 'box_bg', skin: 'LuckBox/card02.png', ...size, mouseEnabled: true }),
    embed(PropsView, { name: 'box_icon', x: 33, y: 30 }),
    label({ name: 'lb_num', ...caption }),
    label({ name: 'lal_tip', ...caption, text: '点我打开宝箱' }),
  ]),
);

/** A card of a lucky box. It takes its position, from 1. */
export class LuckBoxRender extends LuckyBoxItemUI {
  private _posId = 0;

  constructor() {
    super();
    this.box_icon.hasName = this.box_icon.hasNum = this.box_icon.hasBg = false;
    this.box_bg.on('click', this, this.flip);
  }

  set dataSource(position: number | undefined) {
    this._posId = position ?? 0;
    const prize = position ? Global.model.luckBox.curIconInfo(position) : false;
    this.box_bg.skin = prize ? 'LuckBox/card01.png' : 'LuckBox/card02.png';
    this.box_icon.visible = this.lb_num.visible = !!prize;
    this.lal_tip.visible = !prize;
    this.box_icon.dataSource = prize ? Global.model.props.getPropVoByID(prize.id) : undefined;
    if (prize) this.lb_num.text = `数量：${prize.count}`;
  }

  private flip() {
    const { luckBox, luckBoxProxy, tips } = Global.model;
    // Both are taken before the question, so a yes flips a card of the box that was pressed, even
    // if `curBoxId` changes meanwhile.
    const { nextFlip: cost, curBoxId } = luckBox;
    const position = this._posId;
    // A press does nothing when no flip is left, while an earlier flip is unanswered, or on a card
    // that lies open.
    if (!cost || luckBox.flip.isWaiting || luckBox.curIconInfo(position)) return;
    // A flip without `consumPar` is free and skips the check.
    if (cost.consumPar && !checkCost(readCost(cost.consumItem, cost.consumPar))) return;
    tips.showTip(TIP_REALLY_FLIP, (yes) => {
      if (!yes) return;
      // Kept for the reply: the mediator plays the turning effect on this card.
      luckBox.boxIndex = position;
      luckBoxProxy.extractLuckBox(curBoxId, position);
    });
  }
}
