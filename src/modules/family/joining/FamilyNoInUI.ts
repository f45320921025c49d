/*
 * Lays out the dialog for a player without a guild: the directory of guilds on the left, the
 * chosen guild's details on the right and the apply controls beneath. A second layer,
 * `box_create`, lies over the page with the form for founding a guild and stays hidden until other
 * code shows it. The list and the details come from `familyDirectory`, so their label names are
 * the ones that `showDetails` fills. The code here is layout only: texts that depend on data and
 * the handling of clicks are left to whoever creates the dialog.
 */
import { box, dialog, image, label } from '../../../kit/display/layout';
import { closeButton, dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { color, gap, text } from '../../../ui/theme';
import { goldButton, mainButton, sideButton } from '../../../ui/widgets/controls';
import { countDown } from '../../../ui/widgets/CountDown';
import { emptyNote } from '../../../ui/widgets/EmptyNote';
import { price } from '../../../ui/widgets/Price';
import { DETAILS_WIDTH, DIRECTORY_WIDTH, familyDetails, familyList } from '../lists/familyDirectory';
import { nameField, subPage, whole } from '../look';

/** Of the button that founds a guild: beside the one-key button, and alone. */
export const CREATE_X = { beside: 147, alone: 300 } as const;
/**
 * Height kept free at the bottom of the page for the row of buttons. The empty note ends above it
 * (534 - 68 = 466 high), and `familyDetails` gets it as `foot`.
 */
const FOOT = 68;
/**
 * Spread after `x`, so both ways to found share one height and size. With `x` at 42 and 308, the
 * first ends at 292, which leaves 16 between them and 42 free on either side of the 600 wide
 * window.
 */
const option = { y: 124, width: 250, height: 290 } as const;

/**
 * `n` counts from 1 in the label names but from 0 in the box name: 1 gives `item0` with
 * `lb_count1`, `lb_consume1` and `lb_condition1`. The type parameter keeps `n` a literal, so the
 * label names stay exact types instead of plain strings.
 */
const wayToFound = <const N extends 1 | 2>(n: N, skin: string, x: number) =>
  box({ name: `item${n - 1}`, x, ...option }, [
    image({ skin }),
    label({ text: '可容纳', ...text.caption, x: 48, y: 196 }),
    label({ name: `lb_count${n}` as const, ...text.value, x: 124, y: 196 }),
    label({ text: '花费', ...text.caption, x: 48, y: 226 }),
    price({ name: `lb_consume${n}` as const, x: 122, y: 221 }),
    label({ name: `lb_condition${n}` as const, ...text.hint, color: color.gold, centerX: 0, y: 258 }),
    image({ name: 'selectBox', skin: 'Common/xuanzhong.png', ...whole }),
  ]);

/**
 * The size is that of the page plus the frame's insets, so the page keeps its 1051 by 534 whatever
 * the frame takes. `box_create` comes last in order to lie above the rest. `btn_apply` and
 * `lb_punish` share one box, which puts the countdown exactly where the button is.
 */
export const FamilyNoInUI = dialog(
  'ui.modules.Family.FamilyNoInUI',
  box(
    {
      width: subPage.width + 2 * dialogInset.side,
      height: subPage.height + dialogInset.top + dialogInset.bottom,
    },
    [
      dialogFrame('FamilyNoin/title.png'),
      box({ x: dialogInset.side, y: dialogInset.top, ...subPage }, [
        image({ skin: 'Common/panel.png', width: DIRECTORY_WIDTH, height: subPage.height }),
        familyList(7),
        emptyNote({
          name: 'img_empty',
          text: '江湖上还没有宗门，何不开宗立派？',
          width: DIRECTORY_WIDTH,
          height: subPage.height - FOOT,
        }),
        sideButton({ name: 'btn_create', label: '创建宗门', x: CREATE_X.beside, bottom: gap.edge }),
        goldButton({ name: 'btn_onkeyApply', label: '一键申请', x: 405, bottom: gap.edge }),
        label({ name: 'lb_onekeyCountdown', ...text.heading, color: color.urgent, x: 572, bottom: 30 }),
        familyDetails(subPage.height, FOOT),
        box({ right: 0, bottom: gap.edge, width: DETAILS_WIDTH, height: 52 }, [
          mainButton({ name: 'btn_apply', centerX: 0 }),
          countDown({ name: 'lb_punish', ...whole, align: 'center', valign: 'middle' }),
        ]),
      ]),
      box({ name: 'box_create', ...whole, top: dialogInset.top, visible: false, mouseEnabled: true }, [
        image({
          skin: 'FamilyNoin/shade.png',
          left: dialogInset.side,
          right: dialogInset.side,
          top: 0,
          bottom: dialogInset.bottom,
        }),
        box({ centerX: 0, y: 14, width: 600, height: 510 }, [
          image({ skin: 'Common/window.png', ...whole }),
          image({ skin: 'Common/title.png', centerX: 0, y: -16, width: 320, height: 64 }),
          image({ skin: 'FamilyNoin/createTitle.png', centerX: 0, y: -3 }),
          closeButton('btn_closeCreate'),
          nameField(64),
          box({ name: 'box_fixed' }, [
            wayToFound(1, 'FamilyNoin/humble.png', 42),
            wayToFound(2, 'FamilyNoin/grand.png', 308),
          ]),
          mainButton({
            name: 'btn_createFm',
            singleClick: true,
            label: '创 建',
            centerX: 0,
            bottom: dialogInset.bottom,
          }),
        ]),
      ]),
    ],
  ),
);
