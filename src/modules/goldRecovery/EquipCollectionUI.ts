/*
 * Lays out the page of collection tasks: a full-height column of levels on the left, and beside it
 * a banner with the task list below. The sizes are worked out from the page size, the level cell
 * and the banner height, so a change to one of them moves the rest along.
 */
import { box, image, label, list, richText, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { emptyNote } from '../../ui/widgets/EmptyNote';

const level = { width: 104, height: 52 } as const;
const x = level.width + gap.item;
const width = pageSize.width - x;
const HEAD = 150;
/**
 * One rectangle for both the task list and the note for an empty list, so that the note stands
 * just where the rows would be.
 */
const tasks = { x, y: HEAD + gap.item, width, height: pageSize.height - HEAD - gap.item } as const;

/**
 * The selected background covers the plain one, and the text comes after both, so it stays
 * readable in either state.
 */
const LevelUI = view(
  'ui.modules.GoldRecovery.CollectionLevelUI',
  box(level, [
    image({ skin: 'Common/row.png', ...level }),
    image({ name: 'sp_select', skin: 'Common/paper.png', ...level }),
    label({ name: 'lb_zs', ...text.heading, ...level, align: 'center', valign: 'middle' }),
    image({ name: 'sp_lock', skin: 'GameMain/img_lock.png', x: 6, y: 14, width: 22, height: 24 }),
  ]),
);

/**
 * btn_reward and img_receive share the right end of the row; the mediator shows one or the other
 * by the task's status.
 */
export const CollectionTaskUI = view(
  'ui.modules.GoldRecovery.CollectionTaskUI',
  box({ width, height: 80 }, [
    image({ skin: 'Common/row.png', width, height: 80 }),
    richText({
      name: 'html_desc',
      ...text.body,
      color: '#ebe4ca',
      stroke: 1,
      leading: 8,
      x: gap.wide,
      y: 29,
      width: 540,
    }),
    image({ skin: 'Common/Main_Money02.png', x: 600, y: 25 }),
    label({ name: 'lb_count', ...text.heading, x: 636, height: 80, valign: 'middle' }),
    mainButton({ name: 'btn_reward', singleClick: true, right: gap.wide, y: 16, width: 146, height: 48 }),
    image({ name: 'img_receive', skin: 'Common/labelReceived.png', right: 56, centerY: 0 }),
  ]),
);

/**
 * Task rows cannot be selected, since only their button acts; the level list keeps its selection.
 */
export const EquipCollectionUI = view(
  'ui.modules.GoldRecovery.EquipCollectionUI',
  box(pageSize, [
    list({ name: 'list_zs', cell: LevelUI, width: level.width, height: pageSize.height, spaceY: 6 }),
    image({ skin: 'bigImage/GoldRecovery/collection.jpg', x, width, height: HEAD }),
    list({
      name: 'list_task',
      cell: CollectionTaskUI,
      ...tasks,
      spaceY: gap.tight,
      selectEnable: false,
    }),
    emptyNote({ name: 'note', ...tasks, text: '这一转暂无收集任务' }),
  ]),
);
