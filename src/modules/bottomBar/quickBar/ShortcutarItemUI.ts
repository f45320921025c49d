/*
 * Draws one cell of the quick bar from back to front: plate, icon, ring, flash and labels.
 * ShortcutarItem extends this view and fills the named parts.
 */
import { box, image, label, view } from '../../../kit/display/layout';
import { color, text } from '../../../ui/theme';

/** A slot with its ring, and the icon within that. */
export const slotSize = 84;
export const iconSize = 72;

const whole = { width: slotSize, height: slotSize };
/**
 * (84 - 72) / 2 = 6 on each side.
 */
const inset = (slotSize - iconSize) / 2;
/**
 * The anchor in the centre lets the cell shrink evenly when a press scales it to 0.92.
 */
const middle = { x: slotSize / 2, y: slotSize / 2, anchorX: 0.5, anchorY: 0.5 };

export const ShortcutarItemUI = view(
  'ui.main.MainOnPhone.ShortcutarItemUI',
  box({ ...whole, ...middle }, [
    image({ skin: 'NewGameMain/skill.png', ...whole }),
    image({ name: 'img_icon', ...middle, width: 56, height: 56 }),
    box({ name: 'box_icon', x: inset, y: inset }),
    image({ skin: 'NewGameMain/skillRing.png', ...whole }),
    image({ name: 'img_ready', skin: 'NewGameMain/skillReady.png', ...whole, alpha: 0, visible: false }),
    label({ name: 'lb_cd', ...text.title, color: color.white, ...whole, align: 'center', valign: 'middle' }),
    label({ name: 'html_num', ...text.overlay, y: 60, width: 72, align: 'right' }),
  ]),
);
