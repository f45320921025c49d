/*
 * Lays out the options menu: head, name and figures on top, the options in two columns below, and
 * a hidden box of position buttons to the right. The names given here are those by which
 * `OptionsMediator` reaches the parts. It also sets the heights of the menu, the list and the box
 * at each opening, so the 260 here is only a start.
 */
import { box, button, image, label, list, view } from '../../../kit/display/layout';
import { color, fontSize, text } from '../../../ui/theme';
import { sideButton } from '../../../ui/widgets/controls';

/** Of the menu without the positions. */
export const MENU_WIDTH = 316;
/**
 * Two of them with 6 between take 286, which leaves 15 on either side of the menu's 316.
 */
export const option = { width: 140, height: 44 } as const;
/**
 * Leaves 2 between buttons that are 44 high.
 */
export const POSITION_STEP = 46;
/** The positions of a guild, from the leader's. */
export const POSITIONS = [1, 2, 3, 4, 5, 6];

/**
 * Has no y, since the mediator packs the visible buttons from the top of the box. The name must
 * keep this form, as the mediator looks the button up by it.
 */
const position = (number: number) =>
  button({
    name: `btn_position${number}`,
    skin: 'Common/btn_yellow.png',
    labelSize: fontSize.body,
    labelColors: color.bright,
    labelStroke: 3,
    labelStrokeColor: color.outline,
    x: 10,
    width: 112,
    height: option.height,
  });

export const OptionsUI = view(
  'ui.modules.Friend.OptionsUI',
  box({ width: MENU_WIDTH, height: 260, mouseEnabled: true }, [
    image({ name: 'img_bg', skin: 'Friend/menu.png', width: MENU_WIDTH, height: 260 }),
    image({ name: 'img_head', x: 20, y: 20, width: 56, height: 56 }),
    image({ skin: 'Common/headRing.png', x: 16, y: 16 }),
    label({ name: 'lb_name', ...text.value, x: 92, y: 16 }),
    label({ name: 'lb_online', ...text.hint, x: 262, y: 17 }),
    label({ text: '等级', ...text.hint, x: 92, y: 43 }),
    label({ name: 'lb_lv', ...text.body, fontSize: fontSize.small, x: 130, y: 43 }),
    label({ name: 'lb_family', ...text.caption, fontSize: fontSize.small, x: 176, y: 43 }),
    label({ text: '战力', ...text.hint, x: 92, y: 66 }),
    label({ name: 'lb_power', ...text.body, color: color.gold, fontSize: fontSize.small, x: 130, y: 66 }),
    list({
      name: 'list_option',
      x: 15,
      y: 98,
      repeatX: 2,
      spaceX: 6,
      spaceY: 6,
      selectEnable: false,
      cell: box(option, [sideButton({ name: 'btn_option', ...option })]),
    }),
    box({ name: 'box_family', x: MENU_WIDTH, width: 132, visible: false, mouseEnabled: true }, [
      image({ skin: 'Friend/menu.png', left: 0, right: 0, top: 0, bottom: 0 }),
      ...POSITIONS.map(position),
    ]),
  ]),
);
