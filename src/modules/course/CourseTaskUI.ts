import { box, image, label, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { progressBox, taskHead, taskPage } from '../../ui/frame/taskPage';
import { color, gap, text } from '../../ui/theme';
import { attributeTable } from '../../ui/widgets/AttributeTable';
import { mainButton } from '../../ui/widgets/controls';
import { emptyNote } from '../../ui/widgets/EmptyNote';

/**
 * Lays out the course page. `CoursePage` reaches the parts by the names given here, so a renamed
 * part must be renamed there too. The panel comes before the label and the table that lie on it.
 * The table is centred on it: 20 pixels remain on either side, 32 - 12 and 252 - 232.
 */
export const CourseTaskUI = view(
  'ui.modules.course.CourseTaskUI',
  box(pageSize, [
    taskPage(),
    image({ skin: 'Common/panel.png', x: 12, y: 410, width: 240, height: 158 }),
    label({ name: 'lb_gives', ...text.value, color: color.gold, x: 12, y: 422, width: 240, align: 'center' }),
    attributeTable({ name: 'attributes', x: 32, y: 452, width: 200 }),
    progressBox({ name: 'box_progress', x: taskHead.x + gap.wide, y: 58, width: 540 }),
    mainButton({ name: 'btn_complete', singleClick: true, label: '突 破', right: gap.edge, y: 22 }),
    emptyNote({ name: 'note', text: '所有历程都已走完，江湖任你来去', ...taskHead, height: pageSize.height }),
  ]),
);
