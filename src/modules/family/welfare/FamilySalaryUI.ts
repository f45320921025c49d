/*
 * Lays out the salary dialog: a banner, a panel with the guild's level and its rewards, a button
 * to claim them and a mark for rewards already received. It holds no behaviour; the parts that
 * change carry a name, by which the owner of the dialog reaches them to fill, show or hide them. A
 * second window with the salaries of the levels lies over all this and starts hidden.
 */
import { box, dialog, image, label, list } from '../../../kit/display/layout';
import { closeButton, dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { color, gap, text } from '../../../ui/theme';
import { mainButton } from '../../../ui/widgets/controls';
import { rewardRow } from '../../../ui/widgets/RewardRow';
import { heading, whole } from '../look';
import { FamilySalaryItem } from './FamilySalaryItem';

const { top, side, bottom } = dialogInset;
/**
 * Width of the content alone. The dialog adds `side` at the left and at the right, so content that
 * starts at x = side keeps equal margins.
 */
const WIDTH = 540;

/**
 * `box_more` has to stay the last child, since later children are drawn over earlier ones. The
 * button and the received mark stand at the same bottom inset near the right edge.
 */
export const FamilySalaryUI = dialog(
  'ui.modules.Family.FamilySalaryUI',
  box({ width: WIDTH + 2 * side, height: 470 }, [
    dialogFrame('Family/salaryTitle.png'),
    image({ skin: 'Family/salaryBanner.png', x: side, y: top }),
    box({ name: 'box_award', x: side, y: 204, width: WIDTH, height: 170 }, [
      image({ skin: 'Common/panel.png', ...whole }),
      label({ text: '宗门等级：', ...text.caption, x: gap.wide, y: 18 }),
      label({ name: 'lb_lv', ...text.value, x: 123, y: 18 }),
      label({
        name: 'lb_more',
        text: '各级俸禄',
        ...text.body,
        color: color.link,
        underline: true,
        right: gap.edge,
        y: 6,
        width: 96,
        height: gap.thumb,
        align: 'center',
        valign: 'middle',
        mouseEnabled: true,
      }),
      rewardRow({ name: 'list_award', y: 66, width: WIDTH, names: true }),
    ]),
    label({ name: 'lb_huoyuedu', ...text.body, x: side + gap.wide, y: 406 }),
    mainButton({ name: 'btn_reward', singleClick: true, label: '领 取', right: side + gap.wide, bottom }),
    image({ name: 'img_awarded', skin: 'Common/labelReceived.png', right: 86, bottom }),
    box(
      { name: 'box_more', centerX: 0, y: 44, width: 490, height: 410, visible: false, mouseEnabled: true },
      [
        image({ skin: 'Common/window.png', ...whole }),
        heading('各级俸禄', 22),
        list({
          name: 'list_more',
          cell: FamilySalaryItem,
          x: 26,
          y: 64,
          width: 441,
          height: 316,
          repeatX: 1,
          spaceY: gap.tight,
          selectEnable: false,
          scrollBarSkin: 'Common/vscroll.png',
        }),
        closeButton('btn_closeMore'),
      ],
    ),
  ]),
);
