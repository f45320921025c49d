/*
 * Lays out the dialog in which the player thanks his helpers. A picture with the title and a
 * sideways row of helpers fills the upper part; beneath it stand the two rewards and the choice of
 * words, and the buttons sit along the bottom. The named parts are what other code fills and
 * listens to.
 */
import { box, dialog, embed, image, label, list } from '../../../kit/display/layout';
import { PropRender } from '../../../ui/cells/PropRender';
import { closeButton, dialogGround, dialogInset } from '../../../ui/frame/dialogFrame';
import { fontSize, gap, text } from '../../../ui/theme';
import { mainButton, sideButton } from '../../../ui/widgets/controls';
import { dropDown } from '../../../ui/widgets/dropDown';
import { FamilyHelpThanksSendItemRender } from './FamilyHelpThanksSendItemRender';
import { helperCell } from './FamilyHelpThanksSendItemUI';

export const CHOICE_WIDTH = 380;
const { top, side, bottom } = dialogInset;
const WIDTH = 790;
/**
 * Both captions start at this height, and the rewards and the drop-down 32 below it, at 332.
 */
const LOWER = 300;
/**
 * Left edge of the caption and of the drop-down under it. 366 + 380 = 746, which leaves 44 of the
 * 790 free on the right.
 */
const WORDS = 366;

const lead = { ...text.caption, fontSize: fontSize.small, y: LOWER } as const;

/**
 * The name is a type parameter, so its literal type, such as 'cell_own', is kept for the layout
 * instead of a plain string.
 */
const reward = <const N extends string>(name: N, words: string, x: number) =>
  box({ x, y: LOWER + 32 }, [
    embed(PropRender, { name, x: 14 }),
    label({ ...text.hint, text: words, y: 68, width: 90, align: 'center' }),
  ]);

export const FamilyHelpThanksSendUI = dialog(
  'ui.modules.FamilyHelp.FamilyHelpThanksSendUI',
  box({ width: WIDTH, height: 530 }, [
    dialogGround('FamilyHelp/thanksTitle.png'),
    closeButton('but_close'),
    image({ skin: 'bigImage/FamilyHelp/helpers.jpg', x: side, y: top, width: WIDTH - 2 * side, height: 228 }),
    label({ name: 'lbl_title', ...text.heading, y: top + gap.edge, width: WIDTH, align: 'center' }),
    list({
      name: 'list_players',
      cell: FamilyHelpThanksSendItemRender,
      centerX: 0,
      y: top + 54,
      height: helperCell.height,
      repeatY: 1,
      sideways: true,
      spaceX: 10,
    }),
    label({ ...lead, text: '对TA说声感谢，你们分别可获得：', x: side + gap.edge }),
    reward('cell_own', '你的奖励', 76),
    reward('cell_helpers', '协助奖励', 186),
    sideButton({ name: 'box_goto', label: '一键加好友', centerX: -100, bottom }),
    mainButton({ name: 'box_send', label: '感 谢', centerX: 100, bottom }),
    label({ ...lead, text: '请留个言吧！', x: WORDS }),
    dropDown({
      name: 'box_chatselect',
      x: WORDS,
      y: LOWER + 32,
      width: CHOICE_WIDTH,
      listHeight: 4 * gap.thumb,
      arrow: 'FamilyHelp/unfold.png',
      upwards: true,
    }),
  ]),
);
