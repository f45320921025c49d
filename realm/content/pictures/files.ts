/*
 * Builds a table from file path to Picture for standalone images of the interface, split into
 * groups. Tables of looks pass through named, which turns each key into a file name and hands look
 * and index to a drawing function; for skills, buffs and monster heads the index becomes the seed
 * of the ground. Other entries give sized their measures and a drawing callback directly. Monster
 * heads are entered twice, under two folders.
 */
import { windowTitles } from './windowTitles';
import { monsterHeads, itemIcons, skillIcons, buffIcons, systemIcons } from './icons';
import { engrave } from './paint/lettering';
import { raise } from './paint/relief';
import { roundButton } from './parts/buttons';
import { fill, spark, trough } from './parts/bars';
import { digits } from './parts/digits';
import { chatFace, faceLooks } from './parts/faces';
import { star } from './parts/marks';
import { row, veil } from './parts/cells';
import { shadowSpot } from './parts/scene';
import { layouts } from '../maps/layout/layouts';
import { type Emblem, emblem, turbulence } from './parts/emblems';
import { innerPanel, paperPanel, titlePlate, windowFrame } from './parts/frames';
import { caption, plate, sized } from './parts/makers';
import type { Picture, Pictures } from './Picture';
import { fade } from './theme';
import { rounded } from './paint/ornaments';

/** Twice as large as cells show it, which are enlarged on most screens. */
const item = (look: Emblem): Picture => sized(120, 120, (g, w, h) => emblem(g, look, w / 2, h / 2, 102));

/** Skills are discs, which fit round and square places alike; buffs are squares. */
const spell = (look: Emblem & { tint: string }, seed: number, round: boolean): Picture =>
  sized(72, 72, (g, w, h) => {
    // The clip must end before the rim is drawn: a line of 2 centred on an outline at 1 covers 0
    // to 2, and under the clip its outer half would vanish.
    g.save();
    rounded(g, 1, 1, w - 2, h - 2, round ? w / 2 : 6);
    g.clip();
    turbulence(g, w, h, look.tint, seed);
    // Written after the spread, so the tint fills in for a missing aura while a look's own aura
    // stays. Looks made by skills() in icons.ts have none and take their tint.
    emblem(g, { ...look, aura: look.aura ?? look.tint }, w / 2, h / 2, round ? 50 : 54);
    g.restore();
    g.strokeStyle = fade('#0a0504', 0.8);
    g.lineWidth = 2;
    // Laid out anew, because restore() does not bring back a path and the drawing in between may
    // have begun others.
    rounded(g, 1, 1, w - 2, h - 2, round ? w / 2 : 6);
    g.stroke();
  });

/**
 * Unlike spell, this passes the look on unchanged, so no aura is filled in from the tint, and the
 * rim is raised metal instead of a dark line.
 */
const monsterHead = (look: Emblem & { tint: string }, seed: number): Picture =>
  sized(90, 90, (g, w, h) => {
    g.save();
    // The disc has a radius of (90 - 4) / 2 = 43. The rim below runs at 45 - 4 = 41 with a width
    // of 4, so from 39 to 43, and ends where the ground does.
    rounded(g, 2, 2, w - 4, h - 4, w / 2);
    g.clip();
    turbulence(g, w, h, look.tint, seed);
    emblem(g, look, w / 2, h / 2, 66);
    g.restore();
    // Drawn after the clip is gone, since relief and shadow may reach past the disc; the ring goes
    // to s, the context that raise hands over, not to g.
    raise(g, { material: 'oldGold', bevel: 1.6, shadow: 1.4 }, (s) => {
      s.lineWidth = 4;
      s.beginPath();
      s.arc(w / 2, h / 2, w / 2 - 4, 0, Math.PI * 2);
      s.stroke();
    });
  });

const system = (look: Emblem & { text: string }): Picture =>
  sized(80, 80, (g) => {
    g.save();
    // Half of 80 - 62, which centres the button; restore() takes the shift back, so emblem and
    // word use the picture's own coordinates.
    g.translate(9, 0);
    roundButton(g, 62, 0);
    g.restore();
    emblem(g, look, 40, 30, 46);
    // Four characters at 20 would fill the whole width of 80, so longer words go down to 17, about
    // 68 wide; three at 20 take about 60.
    engrave(g, {
      text: look.text,
      x: 40,
      y: 67,
      size: look.text.length > 3 ? 17 : 20,
      face: 'serif',
      weight: 0.7,
    });
  });

/**
 * The index is the place in the table: a look inserted in the middle gives those after it a new
 * index, and with it another seed where the drawing uses one.
 */
function named<T>(
  folder: string,
  looks: Record<string, T>,
  draw: (look: T, index: number) => Picture,
): Pictures {
  return Object.fromEntries(
    Object.entries(looks).map(([name, look], i) => [`${folder}/${name}.png`, draw(look, i)]),
  );
}

/**
 * The two flatMap calls each take away a level of nesting, which leaves the plain list of path and
 * picture pairs that Object.fromEntries needs. The first text of a window gives title/0.png,
 * tab/0.png and tab/gray0.png.
 */
const titles: Pictures = Object.fromEntries(
  Object.entries(windowTitles).flatMap(([name, pages]) =>
    pages.flatMap((text, page) => {
      const folder = `assets/ui/commonModule/${name}`;
      return [
        [`${folder}/title/${page}.png`, caption(text, 33, { spacing: 6 })],
        [`${folder}/tab/${page}.png`, caption(text, 22)],
        [`${folder}/tab/gray${page}.png`, caption(text, 22, { material: 'bronze' })],
      ];
    }),
  ),
);

/** Pictures that are files of their own, in groups that are built side by side. */
export const files: Record<string, Pictures> = {
  items: named('assets/icon/icon', itemIcons, item),
  skills: {
    ...named('assets/icon/skill', skillIcons, (look, i) => spell(look, i, true)),
    ...named('assets/icon/buff', buffIcons, (look, i) => spell(look, i, false)),
  },
  systems: {
    ...named('assets/ui/sysIconMobile', systemIcons, system),
    'assets/ui/sysIconMobile/gengduo.png': system(systemIcons.more),
    'assets/ui/funcBtn/quit.png': system({ shape: 'exit-door', of: ['wood', 'gold'], text: '退出' }),
    'assets/ui/funcBtn/icon1.png': system({ shape: 'help', of: ['gold'], text: '规则' }),
    'assets/ui/funcBtn/icon2.png': system({ shape: 'upgrade', of: ['amber', 'gold'], text: '加成' }),
    'assets/ui/funcBtn/icon3.png': system({ shape: 'broken-shield', of: ['steel', 'gold'], text: '破盾' }),
  },
  titles,
  faces: Object.fromEntries(
    faceLooks.map((look, i) => [
      `assets/face/${i + 1}.png`,
      sized(36, 36, (g, w, h) => chatFace(g, w, h, look)),
    ]),
  ),
  heads: {
    ...named('assets/icon/bossHead', monsterHeads, monsterHead),
    ...named('assets/ui/monster/head', monsterHeads, monsterHead),
  },
  modules: {
    'assets/ui/module/common/img_boom.png': sized(64, 64, (g, w, h) => {
      spark(g, w, h);
      star(g, w, h, true);
    }),
    ...Object.fromEntries(
      ['#8a5c14', '#5c6470', '#6a4024', '#2b1d17'].map((tint, i) => [
        `assets/ui/module/common/ListBg0${i + 1}.png`,
        sized(420, 52, (g, w, h) => row(g, w, h, { tint, strong: i < 3 })),
      ]),
    ),
    'assets/ui/module/common/UpgradeNum.png': digits('0123456789', { size: 34 }),
  },
  frames: {
    'bigImage/Common/ditu02.png': sized(900, 600, (g, w, h) => windowFrame(g, w, h), [90, 90, 90, 90]),
    'bigImage/Common/ditu02_s.png': sized(480, 320, (g, w, h) => windowFrame(g, w, h), [80, 80, 80, 80]),
    'bigImage/Common/bg01.png': sized(560, 600, (g, w, h) => windowFrame(g, w, h), [90, 90, 90, 90]),
    'bigImage/Common/bg02.png': sized(560, 600, (g, w, h) => paperPanel(g, w, h), [40, 40, 40, 40]),
    'bigImage/Common/tongyongdi.png': sized(120, 120, (g, w, h) => innerPanel(g, w, h), [24, 24, 24, 24]),
    'bigImage/Common/operationtip.png': sized(600, 30, (g, w, h) => veil(g, w, h), [8, 200, 8, 200]),
    'bigImage/Common/Fontbg.png': sized(750, 34, (g, w, h) => veil(g, w, h)),
    'bigImage/Common/shuxingdi02.png': sized(240, 33, (g, w, h) => veil(g, w, h, '#4a2c1e', 0.6, false)),
    'bigImage/Common/biaotidi01.png': sized(420, 70, titlePlate),
    'bigImage/Common/xuetiaoditu.png': sized(82, 8, trough),
    'bigImage/Common/xuetiao.png': sized(70, 6, (g, w, h) => fill(g, w, h, '#4fc35a')),
    'bigImage/Common/xuetiao02.png': sized(70, 6, (g, w, h) => fill(g, w, h, '#e0402c')),
    'bigImage/FrameBg02.png': sized(60, 60, (g, w, h) => innerPanel(g, w, h, { alpha: 1 }), [10, 10, 10, 10]),
    'bigImage/GameMain/SubmenuBg.png': sized(
      120,
      90,
      (g, w, h) => innerPanel(g, w, h, { alpha: 0.86 }),
      [20, 20, 20, 20],
    ),
    'bigImage/Buff/bg.png': sized(
      330,
      300,
      (g, w, h) => innerPanel(g, w, h, { alpha: 0.92 }),
      [24, 24, 24, 24],
    ),
    'bigImage/Buff/listbg.png': sized(310, 76, (g, w, h) => row(g, w, h), [14, 14, 14, 14]),
    'bigImage/LoginGame/bg_serverlist.png': sized(
      908,
      550,
      (g, w, h) => windowFrame(g, w, h),
      [90, 90, 90, 90],
    ),
    'bigImage/ButtonTitle/btn_red01.png': plate(180, 60, 'red', '', 2),
    'bigImage/prevLoad/ClickClose.png': sized(260, 30, (g, w, h) => {
      // The ground comes before the words, which it would otherwise cover.
      veil(g, w, h);
      engrave(g, { text: '点击任意位置关闭', x: w / 2, y: h / 2, size: 18, face: 'serif' });
    }),
    'assets/ui/module/noticeButton/Addbg.png': sized(60, 20, (g, w, h) =>
      veil(g, w, h, '#0a0605', 0.8, false),
    ),
    // The shared frame of tabbed windows
    'assets/ui/commonModule/frame.png': sized(
      960,
      600,
      (g, w, h) => windowFrame(g, w, h),
      [100, 100, 100, 100],
    ),
    'assets/ui/commonModule/frameZhuansheng.png': sized(960, 600, (g, w, h) =>
      windowFrame(g, w, h, { red: 1 }),
    ),
  },
  scene: {
    'assets/base/shadow.png': sized(30, 24, shadowSpot),
    ...Object.fromEntries(
      layouts.map(({ id, name }) => [
        `assets/mapTitleName/${id}.png`,
        caption(name, 30, { glow: '#ffb45c' }),
      ]),
    ),
  },
};
