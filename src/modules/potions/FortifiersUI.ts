import { box, dialog, image, list } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { gap } from '../../ui/theme';
import { FortifiersInfoRender, POTION_ROW } from './FortifiersInfoRender';

const TAB = { width: 170, height: 88 } as const;
const TOP = dialogInset.top + 118;
const ROOM = { x: dialogInset.side + TAB.width + gap.item, y: TOP, width: 632, height: 376 } as const;

export const FortifiersUI = dialog(
  'ui.modules.Fortifiers.FortifiersUI',
  box({ width: 870, height: TOP + ROOM.height + dialogInset.bottom }, [
    dialogFrame('Fortifiers/title.png'),
    image({ skin: 'Fortifiers/head.png', x: dialogInset.side, y: dialogInset.top }),
    list({
      name: 'list_type',
      cell: box(TAB, [
        image({ skin: 'Common/row.png', ...TAB }),
        image({ name: 'selectBox', skin: 'Common/rowLight.png', ...TAB }),
        image({ name: 'btn_bottom', ...TAB }),
        image({ name: 'img_point', skin: 'GameMain/RedPoint.png', right: gap.tight, y: gap.tight }),
      ]),
      x: dialogInset.side,
      y: TOP,
      width: TAB.width,
      height: ROOM.height,
      spaceY: gap.item,
    }),
    image({ skin: 'Common/panel.png', ...ROOM }),
    list({
      name: 'list_info',
      cell: FortifiersInfoRender,
      x: ROOM.x + gap.edge,
      y: TOP + 12,
      width: POTION_ROW.width + 14,
      height: 3 * POTION_ROW.height + 2 * gap.item,
      spaceY: gap.item,
      scrollBarSkin: 'Common/vscroll.png',
      selectEnable: false,
    }),
  ]),
);
