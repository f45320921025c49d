/*
 * Draws the pictures of the boss hall: a banner for each kind of boss, stamps, verdicts and the
 * bosses' names. The names are derived from four boss lists, so a boss added to one of them gets
 * its picture without a change here. Small helpers fix the size of the lairs and wrap a seal as a
 * picture of its own.
 */
import { abyssBosses, personalBosses, rareBosses, welfareBosses } from '../../bosses';
import { banner } from '../banners/banner';
import { bossName } from '../parts/bossName';
import { roundButton } from '../parts/buttons';
import type { Emblem } from '../parts/emblems';
import { caption, plate, sized } from '../parts/makers';
import { seal } from '../parts/marks';
import { verdict } from '../parts/verdict';
import type { Pictures } from '../Picture';
import type { ItemIcons, SystemIcons } from '../PictureList';

/**
 * Shared by the world banner and the hall's system icon, so a change shows in both.
 */
const dragon: Emblem = { shape: 'spiked-dragon-head', of: ['flame', 'gold'] };
/**
 * Gives the lairs one size, 516 by 580, so that they can take each other's place. The type of the
 * look is read from `banner`'s third parameter and follows it when it changes.
 */
const lair = (look: Parameters<typeof banner>[2]) => banner(516, 580, look);
/**
 * The tint may be left out, as for `top.png`; the choice of colour is then up to `seal`.
 */
const stamp = (w: number, h: number, words: string, tint?: string) =>
  sized(w, h, (g) => seal(g, w, h, words, tint));

/**
 * Name pictures are keyed by boss `id`: an id of 101 would give `101name.png`. The four lists end
 * up in one object, so ids must be unique across them; of two equal ids, the one from the later
 * list would win without a word.
 */
export const pictures: Pictures = {
  'bigImage/BattleBoss/world.png': banner(853, 170, {
    emblem: dragon,
    colours: 'ember',
    motif: ['peaks', 'war'],
    title: '群魔乱世',
    motto: '首领盘踞四野，先到者先得',
  }),
  'bigImage/BattleBoss/personal.png': lair({
    colours: { dark: '#120706', main: '#43160f', light: '#a8502a' },
    motif: ['peaks', 'flames'],
  }),
  'bigImage/BattleBoss/welfare.png': lair({
    colours: { dark: '#140d04', main: '#45300e', light: '#a8802e' },
    motif: ['rays', 'palace'],
  }),
  'bigImage/BattleBoss/rare.png': lair({ colours: 'night', motif: ['storm', 'peaks'] }),
  'bigImage/BattleBoss/abyss.png': lair({
    colours: { dark: '#08040e', main: '#26103c', light: '#6a349a' },
    motif: ['trigrams', 'flames'],
  }),
  'bigImage/BattleBoss/slain.png': verdict('首领伏诛'),
  'bigImage/Common/img_xiezhuchenggong.png': verdict('协助成功'),
  'bigImage/MyKillTip/BulletFrameBg.png': banner(520, 72, {
    colours: 'vermilion',
    motif: 'flames',
    edge: 'soft',
  }),
  'assets/ui/module/common/dropBelong.png': stamp(60, 40, '归属', '#e8a83a'),
  ...Object.fromEntries(
    [...personalBosses, ...welfareBosses, ...rareBosses, ...abyssBosses].map(({ id, name }) => [
      `assets/ui/module/battleboss/${id}name.png`,
      bossName(name),
    ]),
  ),

  'sctz.png': stamp(112, 56, '首次挑战', '#e8a83a'),
  'top.png': stamp(48, 34, '极品'),
  'rare.png': stamp(84, 54, '稀有', '#5ab0ff'),
  'abyss.png': stamp(84, 54, '深渊', '#c47bff'),
  'noneLeft.png': caption('今日次数已用完', 28, { material: 'steel' }),
  'btnboss4.png': plate(174, 36, 'dark', '', 2),
  'levelBg.png': sized(80, 80, (g, w) => roundButton(g, w, 0, { face: 'red' })),
};

export const titles = {
  BattleBoss: ['世界首领', '个人首领', '稀有首领', '深渊首领', '福利首领', '掉落记录'],
};

/**
 * The spread copies the emblem before the caption is added, so `dragon` itself stays without text
 * for the banner.
 */
export const systemIcons: SystemIcons = { bossHall: { ...dragon, text: '首领' } };

export const itemIcons: ItemIcons = {
  bossTicket: { shape: 'scroll-unfurled', of: ['cinnabar', 'gold'] },
  bossRareOrder: { shape: 'dragon-shield', of: ['frost', 'gold'] },
  bossAbyssOrder: { shape: 'skull-shield', of: ['amethyst', 'gold'] },
  bossHeart: { shape: 'heart-organ', of: ['ruby'] },
  bossCore: { shape: 'dragon-orb', of: ['jade', 'gold'] },
  bossBone: { shape: 'crossed-bones', of: ['gold'] },
  bossLantern: { shape: 'lantern-flame', of: ['amethyst', 'gold'] },
  bossTusk: { shape: 'boar-tusks', of: ['bone'] },
  bossClaw: { shape: 'claw', of: ['amethyst'] },
  bossScale: { shape: 'dorsal-scales', of: ['cinnabar'] },
  bossSeal: { shape: 'wax-seal', of: ['amber'] },
  bossHorn: { shape: 'bull-horns', of: ['gold'] },
  bossIce: { shape: 'frozen-orb', of: ['frost'] },
};
