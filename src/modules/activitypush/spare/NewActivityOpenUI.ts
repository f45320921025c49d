/*
 * Lays out a fixed panel of 219 by 268 with its texts, icon and buttons. The owning module reaches
 * the named parts as fields: it fills in the name and the icon, whereas the description and the
 * button's label are set here.
 */
import { box, image, label, view } from '../../../kit/display/layout';
import { closeButton } from '../../../ui/frame/dialogFrame';
import { fontSize, gap, text } from '../../../ui/theme';
import { mainButton } from '../../../ui/widgets/controls';

const size = { width: 219, height: 268 } as const;
/**
 * The label spans the whole panel, so its text is centred whatever its length.
 */
const centred = { width: size.width, align: 'center' } as const;

/** A notice of the main screen: a name, an icon, and a button that leads there. */
export const NewActivityOpenUI = view(
  'ui.modules.NewActivity.NewActivityOpenUI',
  box(size, [
    image({ skin: 'bigImage/Buff/bg.png', ...size }),
    label({ name: 'lb_name', ...text.heading, fontSize: 24, ...centred, y: gap.wide }),
    image({ name: 'img_icon', centerX: 0, y: 68, width: 84, height: 84 }),
    label({
      name: 'lb_desc',
      ...text.body,
      fontSize: fontSize.small,
      ...centred,
      y: 166,
      text: '活动已开启，请马上进入',
    }),
    mainButton({ name: 'btn_go', label: '进 入', centerX: 0, bottom: gap.edge }),
    closeButton('but_close'),
  ]),
);
