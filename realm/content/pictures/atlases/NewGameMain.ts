/*
 * Gathers the pictures of the main screen into one map, from plates and joystick to skills, chat,
 * tasks and fighting modes. Most of the drawing lives in the imported painters; here each one gets
 * a file name, a size and, where needed, numbers such as `[12, 12, 12, 12]` for its edges. Two
 * families of files, the task icons and the fighting modes, are built from lists, so the place in
 * the list decides the file name. The list `early` is then derived from the finished map, while
 * `buttons` is written by hand.
 */
import type { Ctx } from '../paint/board';
import { fill, trough } from '../parts/bars';
import { row } from '../parts/cells';
import { digits } from '../parts/digits';
import { emblem } from '../parts/emblems';
import { innerPanel } from '../parts/frames';
import { headMedallion, joystickKnob, joystickRing, joystickArrow, skillSlot } from '../parts/hud';
import * as bottom from '../parts/hudBottom';
import { heroPlate, mapPlate, nameplate, nobleTag, smallButton, timeBand, topUp } from '../parts/hudCorners';
import { caption, plate, sized, tab } from '../parts/makers';
import { ribbon } from '../parts/marks';
import type { Pictures } from '../Picture';

/** Painted twice: what is behind it, such as names on the map, must not mix with its words. */
const opaque = (paint: (g: Ctx, w: number, h: number) => void) => (g: Ctx, w: number, h: number) => {
  // Two passes make translucent paint denser: a layer of 0.7 alpha ends at 1 - 0.3 × 0.3 = 0.91,
  // while clear pixels stay clear. The painter has to leave the context as it found it, because a
  // leftover shift or scale would put the second pass out of line with the first.
  paint(g, w, h);
  paint(g, w, h);
};

/** The main screen: everything that stays in view while the player walks and fights. */
export const pictures: Pictures = {
  // Hero and monster plates
  'headFrame.png': sized(104, 104, headMedallion),
  'headPlate.png': sized(276, 74, heroPlate),
  'levelPlate.png': sized(96, 26, nameplate),
  'btn_topUp.png': sized(44, 44, topUp, undefined, 3),
  'btn_buff.png': plate(68, 30, 'dark', '状态', 2),
  'btn_noble.png': sized(72, 44, nobleTag),
  'expBg.png': sized(120, 10, trough, [4, 6, 4, 6]),
  'exp.png': sized(60, 6, (g, w, h) => fill(g, w, h, '#b8761e'), [2, 3, 2, 3]),

  // Joystick: a ring of 188, its knob and the arrow that turns with the finger
  'fangxiangdi.png': sized(188, 188, joystickRing),
  'fangxianggan.png': sized(84, 84, joystickKnob),
  'fangxiang.png': sized(188, 188, joystickArrow),

  // Skills
  'skill.png': sized(76, 76, skillSlot),
  'skillPad.png': sized(412, 92, bottom.skillPad),
  'skillRing.png': sized(84, 84, bottom.skillRing),
  'skillEmpty.png': sized(84, 84, bottom.emptySlot),
  'skillReady.png': sized(84, 84, bottom.skillFlash),
  'skillHand.png': sized(4, 36, bottom.skillHand),
  'skillLeft.png': sized(32, 84, bottom.pageArrow(-1)),
  'skillRight.png': sized(32, 84, bottom.pageArrow(1)),
  'btn_toMenu.png': bottom.barSwitch('cycle', '菜单'),
  'btn_toSkills.png': bottom.barSwitch('cycle', '战斗'),
  'btn_extend.png': bottom.foldButton(true),
  'btn_fold.png': bottom.foldButton(false),

  // The foot of the screen
  'chatGround.png': sized(120, 60, opaque(bottom.chatGround), [14, 36, 20, 14]),
  'expRail.png': sized(24, 22, bottom.experienceRail, [2, 4, 2, 4]),
  'btn_zhanmeng.png': smallButton({ shape: 'vertical-banner', of: ['silk', 'gold'] }, '宗门'),
  'btn_xiezhu.png': smallButton({ shape: 'hunting-horn', of: ['bone', 'gold'] }, '协助'),
  'foeRing.png': sized(64, 64, bottom.foeRing),
  'foeMark.png': sized(50, 22, (g, w, h) => ribbon(g, w, h, '反击')),

  // Map and its row of small buttons
  'dituxinxi.png': sized(180, 56, mapPlate),
  'biao_ditu.png': sized(40, 40, (g, w, h) =>
    emblem(g, { shape: 'treasure-map', of: ['paper', 'silk'] }, w / 2, h / 2, 34),
  ),
  'bang.png': smallButton({ shape: 'trophy-cup', of: ['gold', 'ruby'] }, '排行'),
  'haoyou.png': smallButton({ shape: 'shaking-hands', of: ['bone', 'gold'] }, '社交'),
  'sz.png': smallButton({ shape: 'gears', of: ['steel', 'gold'] }, '设置'),
  'zuanshi.png': smallButton({ shape: 'coins', of: ['gold'] }, '元宝', 1),
  'trackTab.png': tab(134, 42),
  'timeBand.png': sized(76, 18, timeBand),
  'markNew.png': sized(34, 22, (g, w, h) => ribbon(g, w, h, '新')),

  // Tasks
  'renwudi01.png': sized(220, 60, opaque(row), [12, 12, 12, 12]),
  ...Object.fromEntries(
    (
      [
        ['主', '#c4392a'],
        ['转', '#8a4fc0'],
        ['赏', '#2f9f6a'],
        ['支', '#2f7fb8'],
      ] as const
    ).map(([text, tint], i) => [
      `taskIcon${i + 1}.png`,
      sized(34, 24, (g, w, h) => ribbon(g, w, h, text, tint)),
    ]),
  ),

  // Fighting mode: peace, team, guild, everybody
  ...Object.fromEntries(
    (
      [
        ['和平', 'green'],
        ['组队', 'blue'],
        ['宗门', 'yellow'],
        ['全体', 'red'],
        // Those that only a map sets.
        ['善恶', 'yellow'],
        ['本服', 'blue'],
        ['宗门', 'yellow'],
        ['全体', 'red'],
        ['阵营', 'blue'],
        ['混战', 'red'],
        ['善恶', 'red'],
      ] as const
    ).map(([text, face], i) => [`PkStateBtn0${i + 1}.png`, plate(68, 30, face, text, 2)]),
  ),

  'combatnum.png': digits('0123456789', { size: 28 }),
  'tipFull01.png': sized(50, 22, (g, w, h) => ribbon(g, w, h, '已满')),
  'tipFull02.png': sized(50, 22, (g, w, h) => ribbon(g, w, h, '将满', '#8a4208')),
  'bg_gengduo.png': sized(90, 90, (g, w, h) => innerPanel(g, w, h, { alpha: 0.94 }), [20, 20, 20, 20]),
  'gongnenganniu.jpg': plate(96, 36, 'dark', '', 1),
  'combat.png': caption('战力', 22),
};

/** Not on the screen that everybody sees. */
const late = ['foeRing.png', 'foeMark.png'];
/**
 * Every name in the map except those in `late`, in the order of the map, with the generated ones
 * such as `taskIcon1.png` and `PkStateBtn011.png` among them. A new picture therefore counts as
 * early until it is added to `late`. The names there must match their keys to the letter,
 * extension included: a misspelt one excludes nothing and raises no error.
 */
export const early = Object.keys(pictures).filter((name) => !late.includes(name));
/**
 * Bare names, without the extension that the keys above carry. Nothing ties this list to the map,
 * so adding a picture there does not add a button here.
 */
export const buttons = [
  'bag',
  'skill',
  'privilege',
  'btn_guaji',
  'btn_guaji2',
  'btn_shiqu',
  'btn_shangcheng',
  'btn_suiji',
  'btn_yaoshui',
  'btn_chengqi',
];
