/*
 * Lays out the dialog with a rebirth's result: title, attributes and rewards on a panel, and a
 * button below. `ZhuanShengResultMediator` fills the named elements.
 */
import { box, dialog, image, label } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { color, text } from '../../ui/theme';
import { attributeTable } from '../../ui/widgets/AttributeTable';
import { mainButton } from '../../ui/widgets/controls';
import { rewardRow } from '../../ui/widgets/RewardRow';

/**
 * Heights are counted from `top`: the panel takes 384 from there, and title, text, table and
 * rewards stand at fixed steps below it, so a change of the inset moves them together.
 */
const { top, side, bottom } = dialogInset;

export const ZhuanShengResultUI = dialog(
  'ui.modules.ZhuanSheng.ZhuanShengResultUI',
  box({ width: 540, height: 530 }, [
    dialogFrame('ZhuanSheng/resultTitle.png'),
    image({ skin: 'Common/panel.png', left: side, right: side, y: top, height: 384 }),
    image({ skin: 'ZhuanSheng/glory.png', x: side + 4, y: top + 4, width: 472, height: 130 }),
    image({
      name: 'img_zsTitle',
      skin: 'ZhuanSheng/img_zsTitle1.png',
      x: 270,
      y: top + 68,
      anchorX: 0.5,
      anchorY: 0.5,
    }),
    label({ name: 'lb_left', ...text.hint, color: color.text, y: top + 140, width: 540, align: 'center' }),
    attributeTable({ name: 'attributes', x: 60, y: top + 170, width: 420 }),
    rewardRow({ name: 'rewards', x: 60, y: top + 280, width: 420, names: true }),
    mainButton({ name: 'btn_sure', label: '确 定', centerX: 0, bottom }),
  ]),
);
