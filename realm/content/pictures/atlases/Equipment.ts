/*
 * Draws the character page and its side pages: set selectors, beasts in the gate, round medals,
 * zodiac pictures and the plates of the noble titles. Small local painters take a row of a table
 * and return a sized picture, and the tables' order gives the file numbers. Within a painter the
 * order of calls is the order of layers, so what comes later lies on top. The page's tab titles
 * and the icons of the gear chests are given here too.
 */
import { banner, crest } from '../banners/banner';
import type { Ctx } from '../paint/board';
import { engrave } from '../paint/lettering';
import type { MaterialName } from '../paint/materials';
import { cloud, pointed, stamp } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { equipmentHall } from '../paintings/equipmentHall';
import { zodiacSky } from '../paintings/zodiacSky';
import { roundButton } from '../parts/buttons';
import { row } from '../parts/cells';
import { type Emblem, emblem } from '../parts/emblems';
import { caption, medal, sized } from '../parts/makers';
import { arrow } from '../parts/marks';
import { glow } from '../parts/surfaces';
import type { Pictures } from '../Picture';
import type { ItemIcons } from '../PictureList';
import { colour, fade } from '../theme';
import { titleNames, titlePicture } from '../titleNames';

/** The selectors of the special sets. */
const sets: [name: string, beast: Emblem][] = [
  ['青龙', { shape: 'dragon-head', of: ['jade'] }],
  ['白虎', { shape: 'tiger-head', of: ['silver'] }],
  ['朱雀', { shape: 'eagle-emblem', of: ['flame'] }],
  ['玄武', { shape: 'turtle', of: ['indigo'] }],
  ['麒麟', { shape: 'deer-head', of: ['gold'] }],
];

/**
 * Puts the beast at the left, centred at x = 31, and the set's name at x = 82. The order of sets
 * numbers the files, so the first is suit1.png.
 */
const selector = ([text, beast]: (typeof sets)[number]) =>
  sized(116, 62, (g, w, h) => {
    row(g, w, h);
    emblem(g, beast, 31, h / 2, 46);
    engrave(g, { text, x: 82, y: h / 2, size: 24 });
  });

/** From the gate's top to where the floor cuts it. */
const OPEN = Math.PI * 0.91;

/** A set's beast, shining in the gate behind the figure. */
const totem = (shape: string, tint: string) =>
  sized(320, 320, (g, w, h) => {
    // Nearly opaque night goes down first, then the glow, then the beast's shape, so that the tint
    // shows against a dark disc.
    g.fillStyle = fade(colour.night, 0.94);
    g.beginPath();
    // Angles run from the top, at -0.5π, by 0.91π to either side. That leaves 0.18π, about 32
    // degrees, open at the bottom, and fill closes it with a straight chord. With a radius of 158
    // the chord lies about 152 below the centre, at y ≈ 312: this is the floor's cut.
    g.arc(w / 2, h / 2, w / 2 - 2, -0.5 * Math.PI - OPEN, -0.5 * Math.PI + OPEN);
    g.fill();
    glow(g, w / 2, h / 2, w / 2, tint, 0.55);
    g.fillStyle = fade(tint, 0.6);
    stamp(g, shape, w / 2, h / 2, 244);
  });

/** The ground of a title's plate, by its level. */
const enamels: MaterialName[] = [
  'wood',
  'leaf',
  'jade',
  'sapphire',
  'indigo',
  'amethyst',
  'amethyst',
  'cinnabar',
  'cinnabar',
  'ruby',
  'ruby',
];

/**
 * Builds a plate that grows richer with its level: 0 has a bronze rim and no ornament, 1 and 2
 * have silver clouds, 3 and 4 gold clouds, and 5 and up gold wings. The level also indexes
 * enamels, whose eleven entries serve levels 0 to 10; a longer list of titles needs more entries
 * there.
 */
const titlePlate = (text: string, lv: number) =>
  sized(160, 52, (g, w, h) => {
    // Only traces the path, 100 wide and 34 high on this canvas. The ground fills it and the rim
    // strokes it, so both follow the same edge.
    const outline = (s: Ctx) => pointed(s, 30, 9, w - 60, h - 18, 10);
    const metal = lv > 2 ? 'gold' : 'silver';
    if (lv > 4)
      raise(g, { material: metal, bevel: 1.2, shadow: 1.5 }, (s) => {
        // Side -1 gives x = 22 and side 1 gives x = 138, the same distance from the middle. The
        // last argument is true only on the left, so the pair mirrors.
        for (const side of [-1, 1]) stamp(s, 'feathered-wing', w / 2 + side * 58, h / 2 - 3, 42, 0, side < 0);
      });
    else if (lv)
      raise(g, { material: metal, bevel: 1, shadow: 1.5 }, (s) => {
        for (const side of [-1, 1]) cloud(s, w / 2 + side * 58, h / 2 + 2, 16, side < 0);
      });
    // Painted after the wings or clouds, so that the plate covers their inner ends.
    raise(g, { material: enamels[lv], bevel: 3, tone: -0.35, shadow: 2 }, (s) => {
      outline(s);
      s.fill();
    });
    raise(g, { material: lv ? metal : 'bronze', bevel: 1.1 }, (s) => {
      s.lineWidth = 2.2;
      outline(s);
      s.stroke();
    });
    // The limit of 74 keeps long names within the plate's width of 100, clear of its points.
    engrave(g, { text, x: w / 2, y: h / 2, size: 26, spacing: 2, maxWidth: 74 });
  });

export const pictures: Pictures = {
  'hall.png': equipmentHall,
  'dragon.png': totem('sea-dragon', '#6ff0c0'),
  'tiger.png': totem('tiger-head', '#e8f2ff'),
  ...Object.fromEntries(sets.map((set, i) => [`suit${i + 1}.png`, selector(set)])),
  'special.png': medal(64, 'dragon-head', { face: 'red' }),
  'suits.png': medal(64, 'battle-gear'),
  'swords.png': medal(64, 'winged-sword'),
  'goldBody.png': medal(64, 'meditation'),
  'guise.png': medal(64, 'kimono'),
  'potions.png': medal(64, 'potion-ball'),
  'guarding.png': caption('守护', 18),
  'power.png': caption('战力', 26),
  'next.png': sized(40, 40, (g, w, h) => arrow(g, w, h)),
  // Two frames: back to the basic slots, and on to the others.
  'turn.png': sized(88, 44, (g, w, h) => {
    // Both frames lie side by side in one picture. Each pass insets the arrow by 12, then moves on
    // by w / 2 - 12 and back up by 12, a net step of 44, 0 to the second frame. The shift adds up,
    // so a step changed inside the loop must still end at that net move.
    for (const turn of ['left', 'right'] as const) {
      roundButton(g, h, 0);
      g.translate(12, 12);
      arrow(g, h - 24, h - 24, turn);
      g.translate(w / 2 - 12, -12);
    }
  }),
  'bigImage/Equipment/sky.png': zodiacSky,
  'bigImage/Equipment/zodiac.png': crest(240, {
    emblem: { shape: 'sea-dragon', of: ['gold'] },
    colours: 'violet',
    setting: 'lotus',
  }),
  'titles.png': banner(657, 168, {
    emblem: { shape: 'imperial-crown', of: ['gold', 'ruby'] },
    colours: 'vermilion',
    motif: ['rays', 'palace'],
    setting: 'wings',
    title: '封侯拜将',
    motto: '功成名就，位列公卿',
  }),
  'titleGround.png': sized(260, 228, (g, w, h) => {
    row(g, w, h);
    glow(g, w / 2, 48, 48, colour.gold, 0.3);
    g.fillStyle = fade(colour.gold, 0.25);
    g.fillRect(24, 106, w - 48, 1);
  }),
  ...Object.fromEntries(
    titleNames.map((name, lv) => [`assets/ui/fenghao/${titlePicture(lv)}.png`, titlePlate(name, lv)]),
  ),
};

export const titles = {
  Equipment: ['角色', '技能激活', '风云装备', '宝石', '爵位', '生肖'],
  ViewPlayerInfo: ['装备', '生肖', '爵位', '羽翼', '双刃'],
};

/**
 * The order gives the chest numbers: amber makes gearChest1 and cinnabar gearChest10. Inserting a
 * material in the middle would change the look of the chests after it.
 */
const chests: MaterialName[] = [
  'amber',
  'ruby',
  'steel',
  'bone',
  'frost',
  'silk',
  'sapphire',
  'amethyst',
  'jade',
  'cinnabar',
];

export const itemIcons: ItemIcons = {
  merit: { shape: 'ribbon-medal', of: ['cinnabar', 'gold'] },
  ...Object.fromEntries(
    chests.map((material, i) => [`gearChest${i + 1}`, { shape: 'locked-chest', of: [material, 'gold'] }]),
  ),
};
