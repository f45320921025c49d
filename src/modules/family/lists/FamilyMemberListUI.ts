import { box, image, label, list, view } from '../../../kit/display/layout';
import { gap, text } from '../../../ui/theme';
import { titledButton } from '../../../ui/widgets/controls';
import { HEAD_HEIGHT, subPage, whole } from '../look';
import { FamilyMemberItem } from './FamilyMemberItem';
import { memberColumns, memberRow } from './FamilyMemberItemUI';

const ROWS = 7;

export const FamilyMemberListUI = view(
  'ui.modules.Family.FamilyMemberListUI',
  box(subPage, [
    box({ x: gap.edge, y: 12, width: memberRow.width, height: HEAD_HEIGHT }, [
      image({ skin: 'Common/band.png', ...whole }),
      ...memberColumns.map(({ title, x, width }) =>
        image({ skin: title, x: x + width / 2, anchorX: 0.5, centerY: 0 }),
      ),
    ]),
    list({
      name: 'list_1',
      cell: FamilyMemberItem,
      rowKey: 'id',
      x: gap.edge,
      y: 50,
      width: memberRow.width + 18,
      height: ROWS * (memberRow.height + gap.tight) - gap.tight,
      repeatX: 1,
      spaceY: gap.tight,
      scrollBarSkin: 'Common/vscroll.png',
    }),
    label({ ...text.hint, text: '点击同门，可查看装备、添加好友或任免职位', x: 2 * gap.edge, bottom: 32 }),
    titledButton(
      { name: 'btn_exit', skin: 'Common/btn_blue.png', right: gap.wide, bottom: gap.edge },
      'img_exit',
      'ButtonTitle/btnFont_tczm.png',
    ),
  ]),
);
