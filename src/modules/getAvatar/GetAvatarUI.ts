/*
 * Lays out the window for a gained pet or mount. The names given here become the view's fields
 * through which GetAvatarModule fills it, so renaming one means changing the module too.
 */
import { box, dialog, embed, image, list, richText } from '../../kit/display/layout';
import { AttributeCurRender } from '../../ui/cells/AttributeRenders';
import { gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { figureBox } from '../../ui/widgets/FigureBox';
import { powerPlate } from '../../ui/widgets/PowerPlate';
import { PetSkillRender } from './PetSkillRender';

/**
 * skillSp spans y 474 to 536 and skillListSp y 428 to 538, so they overlap. The module shows at
 * most one of them: the single skill with its text for a pet, the row of icons for a mount.
 * skillListSp starts empty and gets its icons as children at run time.
 */
export const GetAvatarUI = dialog(
  'ui.modules.GetAvatar.GetAvatarUI',
  box({ width: 590, height: 705 }, [
    image({ skin: 'bigImage/GetAvatar/189-03.png', centerX: 0, y: 20 }),
    image({ skin: 'GetAvatar/getTitle.png', centerX: 0 }),
    figureBox({ name: 'box_player', centerX: 0, y: 150, width: 440, height: 330, zoom: 0.88 }),
    image({ name: 'img_name', centerX: 0, y: 52 }),
    box({ name: 'skillSp', x: 85, y: 474, width: 420, height: 62 }, [
      embed(PetSkillRender, { name: 'skillBg' }),
      richText({ name: 'skillTxt', ...text.body, x: 74, centerY: 0, width: 346, wordWrap: true }),
    ]),
    box({ name: 'skillListSp', x: 63, y: 428, width: 460, height: 110, mouseThrough: true }),
    powerPlate({ name: 'fc_allcombatnum', centerX: 0, y: 540 }),
    list({
      name: 'nowList',
      cell: AttributeCurRender,
      x: 120,
      y: 590,
      width: 440,
      height: 56,
      repeatX: 2,
      spaceY: gap.tight,
      selectEnable: false,
    }),
    mainButton({ name: 'sureBtn', label: '确 定', centerX: 0, bottom: 0 }),
  ]),
);
