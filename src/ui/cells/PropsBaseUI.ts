import { box, image, label, rare, richText, view } from '../../kit/display/layout';
import { fontSize } from '../theme';

/** An item's icon with all its marks, and its name below. Most cells show one or two of the marks. */
export const PropsBaseUI = view(
  'ui.PropsBaseUI',
  box({ width: 62, height: 78 }, [
    image({ name: 'img_bg', skin: 'GameMain/Cell_01.png', x: 1, y: 1, width: 60, height: 60 }),
    image({ name: 'img_color', x: 1, y: 1, width: 60, height: 60 }),
    image({ name: 'img_icon', x: 3, y: 3, width: 56, height: 56 }),
    box({ name: 'box_effect', x: 1, y: 1, width: 60, height: 60 }),
    rare(image({ name: 'img_itemflag', x: 1, y: 1, visible: false })),
    rare(
      image({
        name: 'img_pahse',
        skin: 'Common/fontBack.png',
        x: 25,
        y: 2,
        width: 34,
        height: 17,
        visible: false,
      }),
    ),
    rare(
      label({
        name: 'txt_phase',
        x: 25,
        y: 2,
        width: 34,
        height: 17,
        align: 'center',
        valign: 'middle',
        fontSize: fontSize.small,
        color: '#fbe28a',
        stroke: 2,
      }),
    ),
    rare(box({ name: 'box_star', x: 4, y: 3, visible: false })),
    rare(
      image({
        name: 'img_bind',
        skin: 'Common/cellLock.png',
        x: 4,
        y: 43,
        width: 13,
        height: 15,
        visible: false,
      }),
    ),
    rare(
      image({
        name: 'img_limit',
        skin: 'Common/limitTime.png',
        x: 42,
        y: 22,
        width: 16,
        height: 16,
        visible: false,
      }),
    ),
    richText({
      name: 'html_num',
      x: 0,
      y: 42,
      width: 58,
      height: 16,
      align: 'right',
      fontSize: fontSize.small,
      stroke: 3,
    }),
    rare(image({ name: 'img_better', x: 40, y: 38, visible: false })),
    rare(
      image({
        name: 'sp_not',
        alpha: 0.75,
        skin: 'Common/notUse.png',
        x: 3,
        y: 3,
        width: 56,
        height: 56,
        visible: false,
      }),
    ),
    rare(image({ name: 'img_lock', skin: 'GameMain/img_lock.png', x: 13, y: 11, visible: false })),
    rare(image({ name: 'orderWarLock', skin: 'GameMain/img_lock.png', x: 13, y: 11, visible: false })),
    rare(
      label({
        name: 'activiteTxt',
        x: 1,
        y: 24,
        width: 60,
        align: 'center',
        fontSize: fontSize.small,
        stroke: 2,
        visible: false,
      }),
    ),
    rare(
      image({
        name: 'img_name',
        skin: 'Common/fontBack.png',
        x: -6,
        y: 62,
        width: 74,
        height: 16,
        visible: false,
      }),
    ),
    label({
      name: 'lb_name',
      fontSize: fontSize.small,
      x: -9,
      y: 58,
      width: 80,
      align: 'center',
      stroke: 3,
    }),
  ]),
);
