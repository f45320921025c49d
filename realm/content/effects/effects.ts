import { emblem } from '../pictures/parts/emblems';
import { beacon, burst, type Effect, halo, headSign, type Moment, orbit, sheen, tumble } from './looks';
import { marchingWords } from './marchingWords';
import { trigramRing } from './trigramRing';

const icon = (tint: string): Effect => ({ w: 76, h: 76, frames: 16, interval: 60, paint: orbit(tint, 8) });
const button = (tint: string): Effect => ({ w: 148, h: 64, frames: 20, interval: 55, paint: orbit(tint, 9) });
const round = (tint: string): Effect => ({ w: 96, h: 96, frames: 16, interval: 70, paint: halo(tint) });
const sign = (paint: Moment): Effect => ({ w: 56, h: 64, frames: 12, interval: 90, paint });
const flash = (size: number, paint: Moment): Effect => ({
  w: size,
  h: size,
  frames: 14,
  interval: 45,
  paint,
});
const shaft = (tint: string): Effect => ({
  w: 72,
  h: 220,
  frames: 14,
  interval: 80,
  paint: beacon(tint),
  isOnMap: true,
});

/** The effects that windows play, by the names under which they ask for them. */
export const effects: Record<string, Effect> = {
  // Around items of high quality
  EquipIconEffect03: icon('#a34dff'),
  EquipIconEffect04: icon('#ff9a2e'),
  EquipIconEffect05: icon('#ff6fc4'),
  EquipIconEffect06: icon('#ff3d2a'),

  // Over drops of high quality
  dropPurple: shaft('#b866ff'),
  dropGold: shaft('#ffb02e'),

  // Around buttons that have something to give
  CommBtnEffect01: button('#ffc04a'),
  CommBtnEffect02: button('#ffb03a'),
  CommBtnEffect03: button('#ff9a3a'),

  // Over whom the main task leads to: while it runs, and when it is done
  gantanhao: sign(
    headSign('#c9d6e0', (g) => {
      g.moveTo(0, -19);
      g.lineTo(0, 5);
    }),
  ),
  wenhao: sign(
    headSign('#ffc52e', (g) => {
      g.arc(0, -11, 9.5, Math.PI, Math.PI * 2.3);
      g.quadraticCurveTo(0, 0, 0, 6);
    }),
  ),

  // Across the tooltip of a rare piece
  '11027_1': { w: 320, h: 320, frames: 14, interval: 55, paint: sheen('#ffe2a6') },

  // Around the power on a panel of attributes, which shows it at 0.65 of its width
  CombatInUi: { w: 460, h: 60, frames: 24, interval: 90, paint: orbit('#ff9a3a', 8) },

  // Around a row of the task panel
  MissionEffect: { w: 288, h: 84, frames: 24, interval: 80, paint: orbit('#ffd36a', 12) },

  // Around a reward of the first top-up
  11015: { w: 78, h: 78, frames: 16, interval: 80, paint: orbit('#ffd36a', 8) },

  // On round buttons and signs
  RecoveryEffect: round('#ffc04a'),
  VipEffect: round('#ffb03a'),
  ArenaEffect: round('#ff7a3a'),
  ZuoBianTeXiao: round('#ffc04a'),
  FirstRechargeEffect: round('#ff9a2e'),
  LuckyBox: round('#b98cff'),
  YinDaoTeXiao: round('#ffd36a'),

  // In the zodiac's wheel; on the bar of a collection: a step that can be taken, and the last one taken
  Bagua: { w: 240, h: 240, frames: 16, interval: 110, paint: trigramRing('#ffd36a') },
  zhuangbshouji1: { ...round('#ffd36a'), w: 64, h: 64 },
  zhuangbshouji2: flash(200, burst('#ffd36a', 16)),

  // On the advice panel
  AdviceAnvil: {
    ...round('#ff7a3a'),
    w: 136,
    h: 136,
    paint: (g, w, h, t) => {
      emblem(g, { shape: 'anvil-impact', of: ['steel', 'flame'] }, w / 2, h / 2, 76);
      halo('#ff7a3a')(g, w, h, t);
    },
  },

  // Below the hero, while he acts by himself
  auto_run: marchingWords('自动寻路中', 'jade', '#3fe0a0'),
  auto_attack: marchingWords('自动战斗中', 'gold', '#ff6a2a'),
  auto_dodge: marchingWords('自动闪避中', 'jade', '#3fe0a0'),
  danger: marchingWords('点圈外地面！', 'amber', '#ff2a14'),
  dangerRing: marchingWords('点首领脚边！', 'amber', '#ff2a14'),
  idol: marchingWords('先打碎石像！', 'amber', '#ff2a14'),
  gathering: marchingWords('出招打断它！', 'amber', '#ff2a14'),
  AutoEscort: marchingWords('自动押镖中', 'gold', '#ffc04a'),

  dice: { w: 230, h: 230, frames: 12, interval: 45, paint: tumble, folder: 'assets/ui/module/useitem' },

  // Once, when something has been achieved
  shengxing01: flash(180, burst('#ffd36a', 10)),
  TaskComplete: flash(220, burst('#ffd36a', 14)),
  shengjie: flash(240, burst('#ff9a3a', 16)),
  QiangHua: flash(200, burst('#7ac8ff', 14)),
  sqBarBoom: flash(150, burst('#ffb03a', 12)),
  10009: flash(220, burst('#ffc04a', 16)),
  11035: flash(150, burst('#8ae0ff', 12)),
  'VIP/11036': flash(120, burst('#b98cff', 10)),
};
