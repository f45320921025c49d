/*
 * Lays out the dialog that sells a sure raise: one line of text on a panel, with the price and the
 * button below. `price`, `btn_up` and the frame's `btn_close` are what its mediator works with.
 */
import { box, dialog, image, label } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { priced } from '../../ui/widgets/Price';

const { top, side, bottom } = dialogInset;

export const SwordRateUpTipUI = dialog(
  'ui.modules.Sword.SwordRateUpTipUI',
  box({ width: 420, height: 257 }, [
    dialogFrame('Tipscommon/rateUpTitle.png'),
    image({ skin: 'Common/panel.png', left: side, right: side, y: top, height: 76 }),
    label({ ...text.body, text: '消耗天币提升 100% 成功率', centerX: 0, y: top + gap.wide }),
    priced({ centerX: 0, bottom }, { name: 'price' }, mainButton({ name: 'btn_up', label: '提 升' })),
  ]),
);
