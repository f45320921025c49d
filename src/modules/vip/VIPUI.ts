/*
 * Lays out the VIP page as one fixed view. A column on the left carries the level, its progress,
 * attributes and grants; the rest of the page belongs to the current trial with its boss, rewards
 * and entry button. Nodes with a name are handles for the code that fills the page, so renaming
 * one breaks that code, while unnamed ones are fixed decoration or captions.
 */
import { box, image, label, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { progressBox } from '../../ui/frame/taskPage';
import { gap, text } from '../../ui/theme';
import { attributeTable } from '../../ui/widgets/AttributeTable';
import { mainButton, sideButton } from '../../ui/widgets/controls';
import { emptyNote } from '../../ui/widgets/EmptyNote';
import { figureBox } from '../../ui/widgets/FigureBox';
import { rewardRow } from '../../ui/widgets/RewardRow';

const LEFT = 440;
/**
 * Shared by the stage picture, the note and the trial box, so that all three cover the same
 * rectangle up to the page's right edge. The note and the box lie over each other and are
 * alternatives.
 */
const trial = {
  x: LEFT + gap.item,
  width: pageSize.width - LEFT - gap.item,
  height: pageSize.height,
} as const;
const centred = { width: LEFT, align: 'center' } as const;
/**
 * Width of the boss's name and figure, measured inside the trial box. The reward panel begins
 * where it ends, so a change here moves the whole right part along.
 */
const SIDE = 350;

export const VIPUI = view(
  'ui.modules.VIP.VIPUI',
  box(pageSize, [
    image({ skin: 'Common/panel.png', width: LEFT, height: pageSize.height }),
    image({ skin: 'VIP/crest.png', x: 130, y: gap.item, width: 180, height: 180 }),
    label({ name: 'lb_level', ...text.title, ...centred, y: 188 }),
    progressBox({ name: 'box_progress', x: 50, y: 230, width: LEFT - 100 }),
    attributeTable({ name: 'attributes', x: gap.edge, y: 272, width: LEFT - 2 * gap.edge }),
    label({ name: 'lb_grants', ...text.body, x: 2 * gap.edge, y: 406, leading: 10 }),
    sideButton({ name: 'btn_lilian', label: '侠名晋升', x: 142, bottom: gap.edge }),

    image({ skin: 'bigImage/VIP/stage.jpg', ...trial }),
    emptyNote({ name: 'note', ...trial, text: '暂无可以挑战的试炼首领' }),
    box({ name: 'box_trial', ...trial }, [
      label({ name: 'lb_boss', ...text.title, y: gap.wide, width: SIDE, align: 'center' }),
      figureBox({ name: 'figure', y: 70, width: SIDE, height: 470, turn: -50 }),
      image({ skin: 'Common/panel.png', left: SIDE, top: gap.edge, right: gap.edge, bottom: gap.edge }),
      label({ ...text.heading, text: '首通奖励', x: SIDE + gap.edge, y: 40 }),
      rewardRow({ name: 'list_a', x: SIDE + gap.edge, y: 76, width: 204, align: 'left' }),
      label({ ...text.heading, text: '完美通关', x: SIDE + gap.edge, y: 170 }),
      rewardRow({ name: 'list_s', x: SIDE + gap.edge, y: 206, width: 204, align: 'left' }),
      label({ name: 'lb_condition', ...text.caption, x: SIDE + gap.edge, y: 284 }),
      label({ name: 'lb_power', ...text.body, x: SIDE + gap.edge, y: 410 }),
      label({ name: 'lb_soul', ...text.body, x: SIDE + gap.edge, y: 410 + gap.line }),
      mainButton({ name: 'btn_enter', label: '挑 战', x: SIDE + 40, bottom: 2 * gap.edge }),
    ]),
  ]),
);
