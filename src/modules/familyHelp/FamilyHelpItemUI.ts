/*
 * Lays out one row of the help list: asker, boss, reward and action. The button and `lb_lock`
 * share the action column, and `FamilyHelpItemRender` shows one of them at a time. The measures
 * are exported, so that other layouts can line up with the row.
 */
import { box, image, label, view } from '../../kit/display/layout';
import { color, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { rewardRow } from '../../ui/widgets/RewardRow';
import { portrait } from './look';

export const helpRow = { width: 1003, height: 100 } as const;
/**
 * Each column starts where the one before it ends: 290, 290 + 320 = 610, 610 + 170 = 780, and 780
 * + 223 = 1003, the row's width. A changed width has to be carried through the columns after it.
 */
export const helpColumns = {
  asker: { x: 0, width: 290 },
  boss: { x: 290, width: 320 },
  reward: { x: 610, width: 170 },
  action: { x: 780, width: 223 },
} as const;

const { boss, reward, action } = helpColumns;

export const FamilyHelpItemUI = view(
  'ui.modules.FamilyHelp.FamilyHelpItemUI',
  box(helpRow, [
    image({ skin: 'Common/row.png', ...helpRow }),
    portrait(22, 8, 84),
    label({ name: 'lbl_name', ...text.heading, x: 120, y: 22 }),
    label({ name: 'lbl_lv', ...text.caption, x: 120, y: 56 }),
    label({ name: 'lbl_bosstype', ...text.value, color: color.gold, x: boss.x + 60, y: 24 }),
    label({ ...text.caption, text: '击败', x: boss.x + 60, y: 56 }),
    label({ name: 'lbl_bossinfo', ...text.value, x: boss.x + 104, y: 56 }),
    rewardRow({ name: 'list_item1', ...reward, y: 19 }),
    mainButton({ name: 'btn_award1', x: action.x + 33, centerY: 0 }),
    label({
      name: 'lb_lock',
      ...text.body,
      color: color.short,
      ...action,
      y: 40,
      align: 'center',
      visible: false,
    }),
  ]),
);
