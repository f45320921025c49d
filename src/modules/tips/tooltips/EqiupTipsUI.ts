/*
 * Lays out the equipment tooltip whose named nodes `EquipTipMediator` and its base `PropTip` fill.
 * The buttons stay outside `box_tips`, since that box has the mouse disabled and would keep clicks
 * from them.
 */
import { box, dialog, embed } from '../../../kit/display/layout';
import { color } from '../../../ui/theme';
import { TipButtons } from './TipButtons';
import { buttonsX, foot, ground, headRow, tipSize } from './tipLayout';

export const EqiupTipsUI = dialog(
  'ui.tips.EqiupTipsUI',
  box({ ...tipSize, mouseThrough: true, zOrder: 500 }, [
    box({ name: 'box_tips', mouseEnabled: false }, [
      ground('lb_name'),
      headRow('lb_term1', '基础战力：', 0),
      headRow('lb_term2', '装备战力：', 1, color.gold),
      headRow('lb_term3', '装备类型：', 2, color.enough),
      box({ name: 'box_text' }),
      foot,
      box({ name: 'box_effect' }),
    ]),
    embed(TipButtons, { name: 'buttons', x: buttonsX }),
  ]),
);
