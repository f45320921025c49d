import { box, image, richText, view } from '../../kit/display/layout';
import { color, fontSize } from '../../ui/theme';
import { countDown } from '../../ui/widgets/CountDown';

export const ROW = { width: 263, height: 59 } as const;

const line = {
  fontSize: fontSize.body,
  stroke: 2,
  strokeColor: color.outline,
  mouseEnabled: false,
} as const;

export const MainTaskRowUI = view(
  'ui.main.MainOnPhone.MainTaskRowUI',
  box({ ...ROW, mouseEnabled: true }, [
    image({ skin: 'NewGameMain/renwudi01.png', ...ROW }),
    image({ name: 'taskIcon', x: 8, y: 6 }),
    richText({ name: 'html_task', ...line, x: 48, y: 5, width: 260 }),
    richText({ name: 'task_content', ...line, x: 12, y: 31, width: 290 }),
    countDown({
      name: 'lb_haste',
      ...line,
      right: 8,
      y: 5,
      color: color.short,
      format: 'seconds',
    }),
  ]),
);
