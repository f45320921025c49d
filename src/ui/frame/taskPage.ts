import { box, image, label } from '../../kit/display/layout';
import type { NodeProps } from '../../kit/display/Node';
import { gap, text } from '../theme';
import { taskList } from '../widgets/TaskList';
import { pageSize } from './CommonModuleUI';

const SIDE = 264;
const HEAD = 96;

/** The head of a page of tasks, for what else the page puts there. */
export const taskHead = {
  x: SIDE + gap.item,
  width: pageSize.width - SIDE - gap.item,
  height: HEAD,
} as const;

/** A page of tasks: a painted side, a head with a title, and the list. */
export const taskPage = () =>
  box(pageSize, [
    image({ name: 'img_banner', width: SIDE, height: pageSize.height }),
    image({ skin: 'Common/panel.png', ...taskHead }),
    label({ name: 'lb_head', ...text.title, x: taskHead.x + gap.wide, y: 14 }),
    taskList({
      name: 'tasks',
      ...taskHead,
      y: HEAD + gap.item,
      height: pageSize.height - HEAD - gap.item,
    }),
  ]);

/** The box of a `UIProgressBar`, 22 high. */
export const progressBox = <const P extends NodeProps & { width: number }>(props: P) =>
  box({ height: 22, ...props }, [
    image({ skin: 'Common/barBg.png', width: props.width, height: 22 }),
    image({ name: 'progress', skin: 'Common/barGold.png', x: 3, y: 3, width: props.width - 6, height: 16 }),
    label({
      name: 'label',
      ...text.overlay,
      width: props.width,
      height: 22,
      align: 'center',
      valign: 'middle',
    }),
  ]);
