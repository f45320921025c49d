/*
 * Lays out the task page: a banner with a help button, a row of task cards, and below it a panel
 * with the selected task's description, rewards and buttons. FamilyTaskMediator finds the parts by
 * the names given here, fills them in, and moves the main button between the two places of
 * ACTION_X.
 */
import { box, button, image, label, list, view } from '../../../kit/display/layout';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { goldButton, mainButton, sideButton } from '../../../ui/widgets/controls';
import { PRICE_LINE, priced } from '../../../ui/widgets/Price';
import { rewardRow } from '../../../ui/widgets/RewardRow';
import { whole } from '../look';
import { taskCard } from './FamilyTaskItemUI';
import { FamilyTaskRender } from './FamilyTaskRender';

/** Of the main button: alone, and beside the one that walks. */
export const ACTION_X = { alone: 717, beside: 650 } as const;
/**
 * The size of all three buttons, and the height of the row that holds them.
 */
const action = { width: 142, height: 52 } as const;

/**
 * The numbers depend on each other. Five cards of 180 with four gaps of 28 make the list's width
 * of 1012, and the cards end at 162 + 196 = 358, 12 above the panel at 370. The main button placed
 * beside the other ends at 650 + 142 = 792, 6 before the walking button at 798; both are counted
 * from a box that itself starts at 100. The main button has no label here and the walking button
 * starts hidden, because showSelected decides both.
 */
export const FamilyTaskUI = view(
  'ui.modules.Family.FamilyTaskUI',
  box(pageSize, [
    image({ skin: 'bigImage/Family/taskBanner.jpg', width: pageSize.width, height: 150 }),
    button({ name: 'btn_help', skin: 'Common/btn_help.png', x: gap.edge, y: gap.edge }),
    list({
      name: 'list_task',
      cell: FamilyTaskRender,
      x: 20,
      y: 162,
      width: 1012,
      height: taskCard.height,
      repeatX: 5,
      spaceX: 28,
    }),
    box({ y: 370, width: pageSize.width, height: 210 }, [
      image({ skin: 'Common/panel.png', ...whole }),
      label({ text: '任务详情', ...text.heading, x: 2 * gap.edge, y: 20 }),
      label({ name: 'lb_progress', ...text.value, color: color.enough, x: 140, y: 23 }),
      label({
        name: 'lb_taskDesc',
        ...text.body,
        x: 2 * gap.edge,
        y: 60,
        width: 560,
        wordWrap: true,
        leading: gap.item,
      }),
      label({ text: '任务奖励', ...text.heading, x: 640, y: 20 }),
      rewardRow({ name: 'list_award', x: 762, y: 22, width: 260, align: 'left', names: true }),
      image({ skin: 'Common/line.png', left: gap.edge, right: gap.edge, y: 108 }),
      box({ y: 146, width: pageSize.width, height: action.height }, [
        box({ x: 2 * gap.edge, y: -PRICE_LINE, width: action.width }, [
          label({ name: 'lb_freeRefresh', ...text.body, fontSize: fontSize.small, centerX: 0, y: 4 }),
          priced(
            {},
            { name: 'lb_money' },
            sideButton({ name: 'btn_refresh', singleClick: true, label: '刷 新', ...action }),
          ),
        ]),
        label({ text: '今日剩余：', ...text.caption, x: 590, centerY: 0 }),
        label({ name: 'lb_challengeTime', ...text.value, x: 689, centerY: 0 }),
        box({ x: 100 }, [
          mainButton({ name: 'btn_taskInfo1', singleClick: true, x: ACTION_X.alone, ...action }),
          goldButton({
            name: 'btn_taskInfo2',
            label: '前 往',
            labelSize: fontSize.heading,
            x: 798,
            ...action,
            visible: false,
          }),
        ]),
      ]),
    ]),
  ]),
);
