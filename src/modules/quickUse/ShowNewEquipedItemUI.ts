/*
 * Lays out the window of worn pieces: a background, a close button and three groups of equal size,
 * each with a level number and a caption. The groups lie on top of one another, so the code that
 * uses the view has to show one at a time and add the slots itself.
 */
import { box, button, fontClip, image, label, view } from '../../kit/display/layout';
import { text } from '../../ui/theme';
import { lineup } from '../../ui/widgets/Lineup';

const size = { width: 400, height: 222 } as const;

/** The slots of a group, under the rebirth level that they belong to. */
const group = <const B extends string, const F extends string>(name: B, level: F, caption: string) =>
  box({ name, ...size, mouseThrough: true }, [
    lineup({ centerX: 0, y: 20 }, [
      fontClip({ name: level, skin: 'Common/num_gold.png', sheet: '0123456789+-', value: 0 }),
      label({ text: caption, ...text.heading }),
    ]),
  ]);

/**
 * The background is laid out at 800 by 444 and scaled by half, so it covers the 400 by 222 box
 * exactly.
 */
export const ShowNewEquipedItemUI = view(
  'ui.modules.AutoUseProp.ShowNewEquipedItemUI',
  box({ ...size, zOrder: 1000, mouseEnabled: true }, [
    image({ skin: 'Common/window.png', width: size.width * 2, height: size.height * 2, scale: 0.5 }),
    group('box_lattice', 'fc_lv', '转装备'),
    group('boxSpecial', 'fc_slv', '转神装'),
    group('boxCharms', 'fc_clv', '转特戒'),
    button({ name: 'but_close', skin: 'Common/btn_close.png', right: -16, y: -16, width: 44, height: 44 }),
  ]),
);
