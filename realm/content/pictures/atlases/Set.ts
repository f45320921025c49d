/*
 * Draws the settings window: three side banners, the switch, a loose knob and the section
 * headings. The switch is one painter run for two states, and it shares its gilded stud with the
 * knob picture. Small helpers fix the size of the side banners and of the headings, so only their
 * looks and words vary.
 */
import { banner } from '../banners/banner';
import type { Ctx } from '../paint/board';
import { engrave } from '../paint/lettering';
import type { MaterialName } from '../paint/materials';
import { raise } from '../paint/relief';
import { caption, sized } from '../parts/makers';
import type { Pictures } from '../Picture';
import { colour, fade } from '../theme';

/**
 * The type is read off banner's third parameter, so it follows any change there.
 */
const side = (look: Parameters<typeof banner>[2]) => banner(264, 580, look);
const heading = (text: string) => caption(text, 26);

/** A stone in a gilded ring. */
function stud(g: Ctx, x: number, y: number, radius: number, stone: MaterialName) {
  // Returns a painter for a given radius, so ring and stone share one centre.
  const disc = (r: number) => (s: Ctx) => {
    s.beginPath();
    s.arc(x, y, r, 0, 2 * Math.PI);
    s.fill();
  };
  raise(g, { material: 'gold', bevel: 2 }, disc(radius));
  // Drawn over the gold and 3.5 smaller, which leaves the gold showing as a rim. The radius must
  // stay above 3.5, since arc throws on a negative one.
  raise(g, { material: stone, bevel: radius / 2 }, disc(radius - 3.5));
}

/** Off and on: a stud in a groove, with the word beside it. */
function toggle(g: Ctx, w: number, h: number, isOn: number) {
  // Only lays the path; the caller fills or strokes it. At a height of 34 the groove is 26 high
  // with corners of 13, so its ends are half circles.
  const groove = (s: Ctx) => {
    s.beginPath();
    s.roundRect(2, 4, w - 4, h - 8, h / 2 - 4);
  };
  groove(g);
  g.fillStyle = isOn ? '#17604b' : colour.ink;
  g.fill();
  // The rim comes after the fill, so the groove's colour doesn't cover its inner half.
  raise(g, { material: isOn ? 'gold' : 'bronze', bevel: 1.1 }, (s) => {
    s.lineWidth = 2;
    groove(s);
    s.stroke();
  });
  // Knob and word swap ends. At 68 by 34 the knob sits at 51 and the word at 21 when on, and at 17
  // and 47 when off.
  const [knob, word] = isOn ? [w - h / 2, 21] : [h / 2, w - 21];
  const material = isOn ? 'gold' : 'steel';
  engrave(g, { text: isOn ? '开' : '关', x: word, y: h / 2, size: 18, material });
  stud(g, knob, h / 2, h / 2 - 2, isOn ? 'jade' : 'steel');
}

/** Red lacquer that fades out behind a section's title. */
function headingBand(g: Ctx, w: number, h: number) {
  const band = g.createLinearGradient(0, 0, w, 0);
  band.addColorStop(0, fade(colour.lacquerRed, 0.95));
  // Ends in the same red at zero opacity, so the band fades without shifting its hue.
  band.addColorStop(1, fade(colour.lacquerRed, 0));
  g.fillStyle = band;
  g.fillRect(0, 0, w, h);
}

export const pictures: Pictures = {
  'bannerMain.png': side({
    emblem: { shape: 'gears', of: ['gold', 'bronze'] },
    colours: 'jade',
    motif: ['peaks', 'bamboo'],
    setting: 'octagon',
    title: '随心所欲',
    motto: '动静两相宜',
  }),
  'bannerBattle.png': side({
    emblem: { shape: 'swords-emblem', of: ['steel', 'gold'] },
    colours: 'vermilion',
    motif: 'war',
    setting: 'lozenge',
    title: '有备无患',
    motto: '谋定而后动',
  }),
  'bannerDisplay.png': side({
    emblem: { shape: 'semi-closed-eye', of: ['silver', 'sapphire'] },
    colours: 'night',
    motif: ['stars', 'clouds'],
    setting: 'moon',
    title: '云淡风轻',
    motto: '眼不见为净',
  }),
  'set.png': sized(68, 34, toggle, undefined, 2),
  'knob.png': sized(44, 44, (g, w, h) => stud(g, w / 2, h / 2, 16, 'ruby')),
  'heading.png': sized(560, 38, headingBand),
  'title.png': caption('拾取过滤', 28),
  'title1.png': heading('声音设置'),
  'title2.png': heading('交互设置'),
  'title3.png': heading('显示设置'),
  'title4.png': heading('战斗保护'),
  'title5.png': heading('自动战斗'),
  'title6.png': heading('拾取设置'),
  'title8.png': heading('自动技能'),
};

export const titles = { Set: ['基础设置', '战斗设置', '显示设置'] };
