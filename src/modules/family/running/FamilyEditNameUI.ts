/*
 * Lays out the renaming dialog: the name field on a panel, a cancel button, and a confirm button
 * joined with its price.
 */
import { box, dialog, image } from '../../../kit/display/layout';
import { dialogGround, dialogInset } from '../../../ui/frame/dialogFrame';
import { mainButton, sideButton } from '../../../ui/widgets/controls';
import { priced } from '../../../ui/widgets/Price';
import { nameField } from '../look';

/**
 * Taken out under these names so that `bottom` can be passed in shorthand; both buttons then rest
 * on the same inset of the frame.
 */
const { top, side, bottom } = dialogInset;

export const FamilyEditNameUI = dialog(
  'ui.modules.Family.FamilyEditNameUI',
  box({ width: 520, height: 290 }, [
    dialogGround('Family/renameTitle.png'),
    image({ skin: 'Common/panel.png', left: side, right: side, y: top, height: 104 }),
    nameField(86),
    sideButton({ name: 'btn_editNameCancel', label: '取 消', x: 76, bottom }),
    priced(
      { right: 76, bottom },
      { name: 'price' },
      mainButton({ name: 'btn_editNameSure', label: '确 定' }),
    ),
  ]),
);
