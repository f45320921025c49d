/*
 * Lays out the page of a single offer that is paid for by a top-up, and switches it between for
 * sale and bought. `paidOfferView` makes the view class from a name and a picture prefix, which
 * yields both the stage and the head picture. `showPayment` then works on an instance of it,
 * touching only the buy button and the bought mark; the text, figure, rewards and countdown are
 * left as they are.
 */
import { Global } from '../../core/Global';
import { box, image, label, view } from '../../kit/display/layout';
import { pageSize } from '../frame/CommonModuleUI';
import { color, gap, text } from '../theme';
import { figureBox } from '../widgets/FigureBox';
import { payButton } from '../widgets/PayButton';
import { rewardRow } from '../widgets/RewardRow';

const STAGE = 500;
/**
 * The right column takes what the stage and one gap leave of the page, so it follows when `STAGE`
 * changes.
 */
const right = { x: STAGE + gap.item, width: pageSize.width - STAGE - gap.item } as const;

/** The sizes of the two pictures of a `paidOfferView`. */
const paidOfferPictures = {
  stage: { width: STAGE, height: pageSize.height },
  head: { width: right.width, height: 190 },
} as const;

/** An offer that is bought once, by a top-up: its figure on a stage, what comes with it, and its price. */
export const paidOfferView = (name: string, picture: string, action?: string) =>
  view(
    name,
    box(pageSize, [
      image({ skin: `bigImage/GameActivity/${picture}Stage.jpg`, ...paidOfferPictures.stage }),
      figureBox({ name: 'figure', x: 70, y: 130, width: 360, height: 400, turn: 20, action }),
      image({ skin: `bigImage/GameActivity/${picture}.jpg`, ...right, ...paidOfferPictures.head }),
      box({ ...right, y: 198, height: 382 }, [
        image({ skin: 'Common/panel.png', left: 0, right: 0, top: 0, bottom: 0 }),
        label({
          name: 'lb_text',
          ...text.body,
          x: 36,
          y: 28,
          width: right.width - 72,
          wordWrap: true,
          leading: 8,
        }),
        image({ skin: 'Common/band.png', centerX: 0, y: 102 }),
        label({ ...text.value, text: '购买即得', centerX: 0, y: 108 }),
        rewardRow({ name: 'list_award', y: 154, width: right.width, names: true }),
        label({ name: 'lb_countdown', ...text.body, color: color.urgent, centerX: 0, y: 258 }),
        payButton({ name: 'btn_buy', centerX: 0, y: 300, width: 200, height: 56 }),
        image({ name: 'img_has', skin: 'Common/HasBuy.png', centerX: 0, y: 296, visible: false }),
      ]),
    ]),
  );

export type PaidOfferView = InstanceType<ReturnType<typeof paidOfferView>>;

/** `key` is that of its row in the top-up table. */
export function showPayment(ui: PaidOfferView, key: string, isBought: boolean) {
  // A key without a row in `topUpVoDic` falls back to index 0 instead of throwing.
  ui.btn_buy.show(Global.model.user.topUpVoDic[key]?.index ?? 0, '购买');
  // The button and the mark overlap in the same spot, so exactly one of them may be visible. Both
  // are set on every call, which lets the view go back to unbought as well.
  ui.btn_buy.visible = !isBought;
  ui.img_has.visible = isBought;
}
