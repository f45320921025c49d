/*
 * Lays out the wing equipment page: the slots in a ring around the crest, the raise panel, the
 * suit button, and a box with the current piece and the conditions of its next step. The slot
 * positions are worked out once, when the module loads, from WING_SLOTS and the ring's measures.
 */
import { box, button, embed, image, label, view } from '../../../kit/display/layout';
import { Showpiece } from '../../../ui/cells/Showpiece';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { raiseAreas, raiseHeading, raisePanel, raiseStage } from '../../../ui/frame/raisePage';
import { text } from '../../../ui/theme';
import { equipSlot, SLOT } from '../../../ui/widgets/EquipSlot';
import { slotGroup } from '../../../ui/widgets/SlotGroup';
import { WING_SLOTS } from '../tables';

const { stage, extra } = raiseAreas;
const SCALE = 1.15;
/**
 * The radii differ, so the ring is an ellipse 456 wide and 400 high, measured between slot
 * centres.
 */
const ring = { x: stage.width / 2, y: 264, across: 228, down: 200 } as const;

/** Clockwise, from the top. */
const slots = WING_SLOTS.map((slot, i) => {
  const angle = (2 * Math.PI * i) / WING_SLOTS.length;
  // Half the scaled slot is taken off because x and y are its top left corner, while the ring
  // gives its centre. As y grows downwards, sine for x and minus cosine for y start at the top:
  // place 0 has its centre at ring.x and 264 - 200 = 64.
  const x = Math.round(ring.x + ring.across * Math.sin(angle) - (SLOT * SCALE) / 2);
  const y = Math.round(ring.y - ring.down * Math.cos(angle) - (SLOT * SCALE) / 2);
  return equipSlot({ slot, x, y, scale: SCALE });
});

export const WingEquipUI = view(
  'ui.modules.Equipment.WingEquipUI',
  box(pageSize, [
    raiseStage('bigImage/Wing/equipStage.jpg'),
    image({ skin: 'Wing/crest.png', x: ring.x, y: ring.y, anchorX: 0.5, anchorY: 0.5 }),
    slotGroup({ name: 'slots', selectable: true, ...stage }, slots),
    raisePanel('激 活', 'btn_go'),
    image({ skin: 'Wing/suits.png', x: extra.x, y: 172 }),
    button({ name: 'btn_suit', skin: 'Wing/btn_suit.png', x: extra.x + 320, y: 176 }),
    label({
      text: '套 装',
      ...text.overlay,
      x: extra.x + 320,
      y: 246,
      width: 84,
      align: 'center',
      mouseEnabled: false,
    }),
    box({ ...extra, y: 282, height: 176 }, [
      raiseHeading('当前羽装'),
      embed(Showpiece, { name: 'box_cur', x: 20, y: 30 }),
      box({ name: 'box_consum', x: 200, y: 70 }, [
        label({ name: 'lb_condition1', ...text.body }),
        label({ name: 'lb_condition2', ...text.body, y: 34 }),
      ]),
      image({ name: 'img_top', skin: 'Common/Maxed.png', x: 250, y: 66 }),
    ]),
  ]),
);
