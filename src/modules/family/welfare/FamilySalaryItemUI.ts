/*
 * Lays out one salary row: the level, a caption and the rewards.
 */
import { box, image, label, view } from '../../../kit/display/layout';
import { text } from '../../../ui/theme';
import { rewardRow } from '../../../ui/widgets/RewardRow';
import { whole } from '../look';

/**
 * The rewards end at 168 + 252 = 420, just inside the width of 423; a wider caption or row needs
 * both numbers changed.
 */
export const FamilySalaryItemUI = view(
  'ui.modules.Family.FamilySalaryItemUI',
  box({ width: 423, height: 75 }, [
    image({ name: 'img_bg', skin: 'Common/row.png', ...whole }),
    label({ name: 'lb_lv', ...text.value, width: 56, align: 'right', centerY: 0 }),
    label({ text: '宗门可领：', ...text.caption, x: 58, centerY: 0 }),
    rewardRow({ name: 'list_award', x: 168, y: 6, width: 252, align: 'left' }),
  ]),
);
