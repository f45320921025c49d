import { crest, type CrestLook } from '../banners/banner';
import { withState } from '../paint/board';
import { engrave } from '../paint/lettering';
import { type Picture, picture } from '../Picture';

const won: CrestLook = {
  emblem: { shape: 'crossed-swords', of: ['steel', 'gold'] },
  colours: 'gold',
  setting: 'wings',
};

export const lost: CrestLook = {
  emblem: { shape: 'broken-shield', of: ['steel', 'cinnabar'] },
  colours: 'ink',
  setting: 'moon',
};

const CREST = 176;
/** From the middle to that of each half of the words. */
const APART = 158;

/** The title of a result window: a crest between the two halves of four characters. */
export function verdict(words: string, look = won): Picture {
  const half = Math.ceil(words.length / 2);
  const isLost = look === lost;
  const paint: Picture['paint'] = (g, w, h) => {
    withState(g, () => {
      g.translate((w - CREST) / 2, (h - CREST) / 2);
      crest(CREST, look).paint(g, CREST, CREST, 0);
    });
    [words.slice(0, half), words.slice(half)].forEach((text, i) =>
      engrave(g, {
        text,
        x: w / 2 + (i ? APART : -APART),
        y: h * 0.54,
        size: 66,
        material: isLost ? 'steel' : 'gold',
        glow: isLost ? undefined : '#ff7a2c',
      }),
    );
  };
  return picture(520, 180, paint, { density: 2 });
}
