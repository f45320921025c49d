/*
 * Lays out the bottom bar of the main screen as a tree of named boxes, with no behaviour of its
 * own. Its sizes derive from the shared places and from `slotSize`, so a change there shifts the
 * rows, the slots and the arrows together. Other code reaches the parts by their names, and
 * SkillRow also relies on the order of the slots in the panel.
 */
import { box, embed, image, panel, view } from '../../kit/display/layout';
import { iconButton } from '../../ui/main/IconButton';
import { mainPlaces, menuCell } from '../../ui/main/mainPlaces';
import { slotSize } from './quickBar/ShortcutarItemUI';
import { RowButton } from './RowButton';

const { width, height } = mainPlaces.bottomBar;
const edge = 6;
const slotStep = slotSize;
/** Four slots are seen at a time. */
const panelWidth = 3 * slotStep + slotSize;
const padWidth = 412;
/**
 * With slots of 84 the panel is 336 wide, which leaves (412 - 336) / 2 = 38 on either side; each
 * arrow fills just that strip.
 */
const margin = (padWidth - panelWidth) / 2;

/** From the right. */
const line = <const N extends string>(name: N, count: number, band: number, skipped = 0) =>
  box(
    { name, x: width - edge - (count + skipped) * menuCell.width, y: band * (menuCell.height - 2) },
    Array.from({ length: count }, (_, i) =>
      embed(RowButton, { name: `item${i}`, x: (count - 1 - i) * menuCell.width }),
    ),
  );

/**
 * SkillRow hides the first child once the slot is filled, so the frame must stay first.
 */
const slot = <const N extends number>(index: N) =>
  box({ name: `box_skill${index}` as const, x: (index - 1) * slotStep, width: slotSize, height: slotSize }, [
    image({ name: `img_bg${index}` as const, skin: 'NewGameMain/skillEmpty.png' }),
  ]);

const turn = { y: 4, width: margin, height: slotSize };
const extensionStep = 68;

/**
 * The last button stands outside `box_content`, so it does not depend on that box being shown; it
 * takes the cell that `box_line1` skips at the right end.
 */
export const MainBottomUI = view(
  'ui.main.MainOnPhone.MainBottomUI',
  box({ ...mainPlaces.bottomBar, mouseThrough: true }, [
    box({ name: 'box_content', width, height, mouseThrough: true }, [
      line('box_line1', 3, 0, 1),
      line('box_line2', 5, 1),
      line('box_line3', 5, 2),
      box({ name: 'box_skill', x: width - padWidth - 2, y: height - slotSize - 2 }, [
        image({
          skin: 'NewGameMain/skillPad.png',
          width: padWidth,
          height: slotSize + 8,
          mouseEnabled: true,
        }),
        panel(
          { name: 'panel_skill', scroll: 'horizontal', x: margin, y: 4, width: panelWidth, height: slotSize },
          [slot(1), slot(2), slot(3), slot(4), slot(5), slot(6), slot(7)],
        ),
        image({ name: 'btn_first', skin: 'NewGameMain/skillLeft.png', ...turn }),
        image({ name: 'btn_rest', skin: 'NewGameMain/skillRight.png', ...turn, x: padWidth - margin }),
      ]),
      box({ name: 'box_extends', x: 24 }, [
        box({ name: 'box_extendBtn' }, [
          iconButton({ name: 'btn_ride' }),
          iconButton({ name: 'btn_yaoshui', x: extensionStep }),
          iconButton({ name: 'btn_suiji', x: 2 * extensionStep }),
        ]),
        iconButton({ name: 'btn_extend', skin: 'NewGameMain/btn_extend.png', x: 3 * extensionStep - 8 }),
      ]),
    ]),
    iconButton({ name: 'btn_qiehuan', x: width - edge - menuCell.width }),
  ]),
);

export type MainBottomView = InstanceType<typeof MainBottomUI>;
