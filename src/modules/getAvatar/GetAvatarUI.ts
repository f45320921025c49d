import { box, dialog, embed, fontClip, image, list, richText } from '../../kit/display/layout';
import { AttributeCurRender } from '../../ui/cells/AttributeRenders';
import { gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { figureBox } from '../../ui/widgets/FigureBox';
import { PetSkillRender } from './PetSkillRender';

export const GetAvatarUI = dialog(
  'ui.modules.GetAvatar.GetAvatarUI',
  box({ width: 590, height: 705 }, [
    image({ skin: 'bigImage/GetAvatar/189-03.png', centerX: 0, y: 20 }),
    image({ skin: 'GetAvatar/getTitle.png', centerX: 0 }),
    figureBox({ name: 'box_player', centerX: 0, y: 110, width: 440, height: 390 }),
    image({ name: 'img_name', centerX: 0, y: 70 }),
    box({ name: 'skillSp', x: 130, y: 474, width: 340, height: 62 }, [
      embed(PetSkillRender, { name: 'skillBg' }),
      richText({ name: 'skillTxt', ...text.body, x: 74, centerY: 0, width: 270, wordWrap: true }),
    ]),
    box({ name: 'skillListSp', x: 63, y: 428, width: 460, height: 110, mouseThrough: true }),
    box({ name: 'box_combat', centerX: 0, y: 540, width: 320, height: 44 }, [
      image({ skin: 'Common/band.png', width: 320, height: 44 }),
      image({ skin: 'GetAvatar/power.png', x: 80, centerY: 0 }),
      fontClip({ name: 'fc_allcombatnum', skin: 'Common/num_gold.png', sheet: '0123456789+-', x: 146, centerY: 0 }),
    ]),
    list({ name: 'nowList', cell: AttributeCurRender, x: 120, y: 590, width: 440, height: 56, repeatX: 2, spaceY: gap.tight, selectEnable: false }),
    mainButton({ name: 'sureBtn', label: '确 定', centerX: 0, bottom: 0 }),
  ]),
);
