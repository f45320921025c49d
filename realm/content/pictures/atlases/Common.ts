/*
 * Draws the pictures that windows share: frames, buttons, bars, cells, marks, money and lettering.
 * Most entries wrap a painter with a size; the painter gets the context, the width, the height and
 * a state number, and those with several looks branch on that number. Insets for stretching come
 * before the count of states, so a picture with states that does not stretch passes `undefined` in
 * their place. Signs for empty slots are derived from the game's own table, and a separate list
 * names what has to be there early.
 */
import { slotSigns } from '../../../../src/ui/widgets/slotSigns';
import type { Ctx } from '../paint/board';
import { engrave } from '../paint/lettering';
import { rounded } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { field, fill, scrollKnob, scrollTrack, spark, trough } from '../parts/bars';
import { roundButton } from '../parts/buttons';
import { row, selection, slot, veil } from '../parts/cells';
import { digits } from '../parts/digits';
import { emblem } from '../parts/emblems';
import { innerPanel, paperPanel, titlePlate, windowFrame } from '../parts/frames';
import { ingot } from '../parts/hall';
import { rays } from '../parts/hall';
import { caption, closer, medal, plate, sized, tab } from '../parts/makers';
import {
  arrow,
  chevrons,
  divider,
  minus,
  padlock,
  plus,
  ribbon,
  seal,
  sign,
  star,
  tick,
} from '../parts/marks';
import { moduleTab, moduleTitle, tabRail } from '../parts/moduleFrame';
import { slotSign } from '../parts/slotSign';
import { spinner } from '../parts/spinner';
import { glow } from '../parts/surfaces';
import type { Pictures } from '../Picture';

/**
 * A square icon with its emblem in the middle. The emblem takes 86 per cent of the side, about 26
 * of 30 or 103 of 120, so the small icon and the one for item cells keep the same proportions.
 */
const money = (size: number, shape: string, of: Parameters<typeof emblem>[1]['of'], aura?: string) =>
  sized(size, size, (g) => emblem(g, { shape, of, aura }, size / 2, size / 2, size * 0.86));

/**
 * The ingot has a painter of its own instead of an emblem. Each measure is a share of `size`, so
 * the pictures of 30 and 120 look alike; the y of 0.78 comes to 23.4 in the small one and 93.6 in
 * the large one.
 */
const goldIngot = (size: number) => sized(size, size, (g) => ingot(g, size / 2, size * 0.78, size * 0.88));

/**
 * State 0 is the empty box and state 1 the ticked one. The slot comes first, because the tick lies
 * on top of it.
 */
const checkBox = (g: Ctx, w: number, h: number, state: number) => {
  // The shorter side keeps the box square if the picture is not; the box then sits at the top
  // left.
  const s = Math.min(w, h);
  slot(g, s, s);
  if (state) tick(g, s, s);
};

/** A stepper's round button, large enough for a thumb. */
const stepKey = (mark: typeof plus) =>
  sized(
    44,
    44,
    (g, w, _h, state) => {
      // Only the disc gets the state. The mark on it looks the same in all three.
      roundButton(g, w, state);
      g.save();
      // The mark is given only a size, so the context is moved to place it. On a button of 44 it
      // covers 22 by 22 and starts at (11, 11), which leaves a quarter free on each side.
      g.translate(w / 4, w / 4);
      mark(g, w / 2, w / 2);
      g.restore();
    },
    undefined,
    3,
  );

/**
 * `place` must be 1, 2 or 3. Any other number finds no look, and taking `undefined` apart throws
 * while the pictures are made.
 */
const rankBadge = (place: number) =>
  sized(48, 44, (g, w, h) => {
    const looks = [
      ['gold', 'ruby'],
      ['silver', 'sapphire'],
      ['bronze', 'amber'],
    ] as const;
    // Place 2 reads index 1 and gives silver. The same metal then serves the wreath and the
    // number.
    const [metal] = looks[place - 1];
    // The wreath is slightly larger than the badge is high, 44 * 1.02 or about 45, but still
    // within its width of 48.
    emblem(g, { shape: 'laurels', of: [metal] }, w / 2, h / 2, h * 1.02);
    // Written after the wreath so that it lies on top, and one pixel above the middle.
    engrave(g, {
      text: String(place),
      x: w / 2,
      y: h / 2 - 1,
      size: 22,
      material: metal,
    });
  });

/** Everything that more than one window shows. */
export const pictures: Pictures = {
  'headRing.png': sized(64, 64, (g, w, h) =>
    raise(g, { material: 'oldGold', bevel: 1.4 }, (s) => {
      // A stroke spreads to both sides of its path. With a radius of 29, a width of 3.5 gives a
      // ring from 27.25 to 30.75, which leaves 1.25 free before the edge at 32. A thicker line
      // needs a smaller radius.
      s.lineWidth = 3.5;
      s.beginPath();
      s.arc(w / 2, h / 2, w / 2 - 3, 0, 2 * Math.PI);
      s.stroke();
    }),
  ),
  'guangxiaohong.png': sized(44, 44, (g, w, h) => spark(g, w, h, '#ff6a2c')),
  ...Object.fromEntries(
    Object.entries(slotSigns).map(([name, [shape]]) => [`slot_${name}.png`, slotSign(shape)]),
  ),
  'max.png': caption('满', 18, { material: 'ruby' }),
  // Answers that only rows of tips name.
  'Btnlabel81.png': caption('开通特权', 20),
  'Btnlabel82.png': caption('前往回收', 20),
  'Btnlabel83.png': caption('前往库房', 20),
  'Btnlabel84.png': caption('带我去', 20),
  'Btnlabel85.png': caption('自己找', 20),
  'Btnlabel86.png': caption('这就去', 20),
  'Btnlabel87.png': caption('明日见', 20),
  'Btnlabel88.png': caption('继续护送', 20),
  'Btnlabel89.png': caption('返回镇上', 20),
  // Frames: stretch them
  'window.png': sized(240, 200, (g, w, h) => windowFrame(g, w, h, { corner: 58 }), [70, 70, 70, 70]),
  'panel.png': sized(72, 72, (g, w, h) => innerPanel(g, w, h), [20, 20, 20, 20]),
  'paper.png': sized(96, 96, (g, w, h) => paperPanel(g, w, h), [22, 22, 22, 22]),
  'paperDark.png': sized(96, 96, (g, w, h) => paperPanel(g, w, h, 1), [22, 22, 22, 22]),
  'title.png': sized(320, 64, titlePlate, [20, 130, 20, 130]),
  'frameTitle.png': sized(460, 88, moduleTitle),
  'frameRail.png': sized(132, 595, tabRail),
  'frameTab.png': sized(134, 64, moduleTab, undefined, 2),
  'row.png': sized(80, 40, (g, w, h) => row(g, w, h), [12, 12, 12, 12]),
  'rowLight.png': sized(
    80,
    40,
    (g, w, h) => row(g, w, h, { tint: '#5a2a1c', strong: true }),
    [12, 12, 12, 12],
  ),
  'readingGround.png': sized(
    48,
    48,
    (g, w, h) => {
      // No rim, so that text can come close to its edge.
      g.fillStyle = 'rgba(8,4,3,0.42)';
      // The radius of 8 lies within the insets of 12, so the corners keep their shape when the
      // ground is stretched behind longer text.
      rounded(g, 0, 0, w, h, 8);
      g.fill();
    },
    [12, 12, 12, 12],
  ),
  'band.png': sized(300, 32, (g, w, h) => veil(g, w, h)),
  'line.png': sized(300, 12, divider),
  'lineUpright.png': sized(12, 300, divider),
  'mask.png': sized(
    8,
    8,
    (g, w, h) => {
      // One flat colour, so 8 by 8 pixels can be stretched to any size and still look the same.
      // The fill is opaque; whoever wants to see through the mask has to fade it.
      g.fillStyle = '#050304';
      g.fillRect(0, 0, w, h);
    },
    [2, 2, 2, 2],
  ),

  // Buttons: captions are texts of the button
  'btn_red.png': plate(130, 46, 'red'),
  'btn_blue.png': plate(130, 46, 'blue'),
  'btn_yellow.png': plate(130, 46, 'yellow'),
  'btn_green.png': plate(130, 46, 'green'),
  'btn_dark.png': plate(130, 46, 'dark'),
  'btn_small_red.png': plate(88, 34, 'red'),
  'btn_small_blue.png': plate(88, 34, 'blue'),
  'btn_small_yellow.png': plate(88, 34, 'yellow'),
  'btn_close.png': closer(48),
  'btn_help.png': medal(38, 'help', { scale: 0.62 }),
  'btn_back.png': medal(48, 'return-arrow'),
  'btn_add.png': sized(28, 28, (g, w, h, state) => plus(g, w, h, state ? 'amber' : 'gold'), undefined, 3),
  'btn_minus.png': sized(28, 28, (g, w, h, state) => minus(g, w, h, state ? 'amber' : 'gold'), undefined, 3),
  'btn_less.png': stepKey(minus),
  'btn_more.png': stepKey(plus),
  'btn_left.png': sized(40, 48, (g, w, h, s) => arrow(g, w, h, 'left', s ? 'amber' : 'gold'), undefined, 3),
  'btn_right.png': sized(40, 48, (g, w, h, s) => arrow(g, w, h, 'right', s ? 'amber' : 'gold'), undefined, 3),
  'tab.png': tab(120, 40),
  'tabUpright.png': tab(44, 110, '', true),
  'checkbox.png': sized(28, 28, checkBox, undefined, 2),
  'input.png': sized(80, 36, field, [10, 10, 10, 10]),

  // Bars
  'barBg.png': sized(80, 18, trough, [8, 10, 8, 10]),
  'barRed.png': sized(60, 12, (g, w, h) => fill(g, w, h, '#d8402c'), [5, 6, 5, 6]),
  'barBlue.png': sized(60, 12, (g, w, h) => fill(g, w, h, '#3d8fe0'), [5, 6, 5, 6]),
  'barGreen.png': sized(60, 12, (g, w, h) => fill(g, w, h, '#4fb35a'), [5, 6, 5, 6]),
  'barGold.png': sized(60, 12, (g, w, h) => fill(g, w, h, '#b8761e'), [5, 6, 5, 6]),
  'vscroll.png': sized(14, 60, scrollTrack, [10, 0, 10, 0]),
  'vscroll$bar.png': sized(14, 48, (g, w, h, s) => scrollKnob(g, w, h, s), [14, 0, 14, 0], 3),
  'scroll.png': sized(14, 60, scrollTrack, [10, 0, 10, 0]),
  'scroll$bar.png': sized(14, 48, (g, w, h, s) => scrollKnob(g, w, h, s), [14, 0, 14, 0], 3),

  // Cells and marks
  'cellLock.png': sized(34, 38, padlock),
  'xuanzhong.png': sized(72, 72, selection, [22, 22, 22, 22]),
  'jinengkuang.png': sized(70, 70, slot, [10, 10, 10, 10]),
  // White, to take the colour of an item's quality.
  'halo.png': sized(150, 150, (g, w, h) => {
    // Glow and rays share a centre and a radius of 75, half the side, so both end at the edge of
    // the picture. The glow goes underneath.
    glow(g, w / 2, h / 2, w / 2, '#ffffff', 0.7);
    rays(g, w / 2, h / 2, w / 2, '#ffffff');
  }),
  'Add.png': sized(40, 40, (g, w, h) => plus(g, w, h, 'jade')),
  'duigou.png': sized(30, 30, (g, w, h) => tick(g, w, h)),
  'jiantou.png': sized(34, 30, (g, w, h) => chevrons(g, w, h)),
  'better.png': sized(18, 20, (g, w, h) => arrow(g, w, h, 'up', 'jade')),
  'worse.png': sized(18, 20, (g, w, h) => arrow(g, w, h, 'down', 'ruby')),
  'xingxing.png': sized(30, 30, (g, w, h) => star(g, w, h, false)),
  'xingxing01.png': sized(30, 30, (g, w, h) => star(g, w, h, true)),
  'starBg01.png': sized(28, 28, (g, w, h) => star(g, w, h, true)),
  'starBg03.png': sized(28, 28, (g, w, h) => star(g, w, h, true, 'ruby')),
  'fontBack.png': sized(74, 16, (g, w, h) => veil(g, w, h, '#0a0605', 0.75, false)),
  'limitTime.png': sized(24, 24, (g, w, h) =>
    sign(g, 'hourglass', { x: w / 2, y: h / 2, size: 22, material: 'amber' }),
  ),
  'notUse.png': sized(56, 56, (g, w, h) => {
    // The player still wants to see what it is.
    g.fillStyle = 'rgba(120,14,8,0.34)';
    // The wash is only a third opaque and covers the whole cell, with corners rounded by 4.
    rounded(g, 0, 0, w, h, 4);
    g.fill();
    // Keeps the mark in the lower right corner, off the middle of the item. Its centre is at (45,
    // 45) in a cell of 56, and with a size of 18 it ends 2 short of the edge.
    sign(g, 'cancel', { x: w - 11, y: h - 11, size: 18, material: 'ruby' });
  }),
  'fenge.png': sized(240, 8, divider),
  'fengexians.png': sized(240, 8, divider),
  'fenduan.png': sized(4, 16, (g, w, h) => {
    // A dark stroke covers x 1 to 3, and a thin light one follows from 3 to 3.7. Side by side they
    // read as a groove with a lit edge; if they overlapped, the light would tint the dark.
    g.fillStyle = 'rgba(20,10,6,0.85)';
    g.fillRect(1, 0, 2, h);
    g.fillStyle = 'rgba(255,220,150,0.6)';
    g.fillRect(w - 1, 0, 0.7, h);
  }),
  'HasReceived.png': sized(76, 56, (g, w, h) => seal(g, w, h, '已领取')),
  'labelReceived.png': sized(90, 60, (g, w, h) => seal(g, w, h, '已领取')),
  'Maxed.png': sized(110, 80, (g, w, h) => seal(g, w, h, '已满级', '#e0a63c')),
  'HasBuy.png': sized(90, 60, (g, w, h) => seal(g, w, h, '已购买')),
  'LimitBuy.png': sized(90, 60, (g, w, h) => seal(g, w, h, '已售罄', '#8c8478')),
  'label03.png': sized(56, 24, (g, w, h) => ribbon(g, w, h, '限购')),
  'itemFlag1.png': sized(50, 22, (g, w, h) => ribbon(g, w, h, '自选')),
  'DiscountBg.png': sized(64, 26, (g, w, h) => ribbon(g, w, h, '')),
  'rankIcon01.png': rankBadge(1),
  'rankIcon02.png': rankBadge(2),
  'rankIcon03.png': rankBadge(3),

  // Money, in the order of the client's currency kinds
  'Main_Money01.png': money(30, 'cash-coin', ['copper']),
  'Main_Money02.png': goldIngot(30),
  'Main_Money03.png': money(30, 'cut-diamond', ['amethyst']),
  'Main_Money04.png': money(30, 'two-coins', ['gold']),
  'Main_Money09.png': money(30, 'star-medal', ['amber', 'gold']),
  'IconGongxian.png': money(30, 'vertical-banner', ['silk', 'gold']),
  // The same in item cells
  'assets/icon/icon/goldIngot.png': goldIngot(120),
  'assets/icon/icon/contribution.png': money(120, 'vertical-banner', ['silk', 'gold']),
  'assets/icon/icon/points.png': money(120, 'star-medal', ['amber', 'gold']),

  // Lettering
  'zhandouli.png': caption('战力', 30, { glow: '#ff8a2c' }),
  'exp.png': caption('经验', 26, { material: 'jade' }),
  'jie.png': caption('阶', 26),
  'ruleTitle.png': caption('系统说明', 26),
  'siegeRuleTitle.png': caption('攻城规则', 26),
  'TipFont.png': caption('点击屏幕继续', 24),
  'num_gold.png': digits('0123456789+-', { size: 26 }),
  'num_green.png': digits('0123456789+-', { size: 26, material: 'jade' }),
  'jingyanshuzi.png': digits('0123456789+-', { size: 26, material: 'jade' }),

  // Odds and ends
  'empty.png': sized(150, 130, (g, w, h) => {
    // The radius is half the height, 65, so the glow just fits from top to bottom and leaves 10
    // free at each side. It has to be painted before the scroll that lies on it.
    glow(g, w / 2, h / 2, h / 2, '#c9983f', 0.22);
    emblem(g, { shape: 'scroll-unfurled', of: ['oldGold'] }, w / 2, h / 2, 96);
  }),
  'pedestal.png': sized(260, 90, (g, w, h) => {
    // A circle on the ground, seen from the front.
    g.translate(w / 2, h / 2);
    // Flattens all that follows: 90 / 260 is about 0.35, so a circle with a radius of 130 comes
    // out 260 wide and 90 high and just fills the picture. Scaling works from the origin, so the
    // move to the centre has to come first.
    g.scale(1, h / w);
    glow(g, 0, 0, w / 2, '#ffb85a', 0.5);
    // The dark pool has half the radius of the light one and lies over its middle, so the light
    // remains as a wide rim around it.
    glow(g, 0, 0, w / 4, '#0b0807', 0.8);
    // Each row is a radius as a share of the width, a line width and a gap between dashes, where 0
    // stands for an unbroken line. The outermost ring reaches 0.44 * 260 + 1.5, about 116 of the
    // 130 available.
    for (const [radius, width, dash] of [
      [0.44, 3, 0],
      [0.39, 9, 7],
      [0.33, 2, 0],
    ]) {
      g.strokeStyle = 'rgba(243,214,140,0.55)';
      // The flattening acts on the line as well: a width of 3 stays 3 at the left and right ends
      // but shrinks to about 1 at the front and back, which helps the ring to look as if it lay on
      // the ground.
      g.lineWidth = width;
      // The dash pattern stays on the context from one ring to the next, so each pass sets it
      // anew, and an empty list makes the line solid again. A gap of 7 goes with dashes of 3.5.
      g.setLineDash(dash ? [dash / 2, dash] : []);
      // Starts a fresh path for each ring; otherwise the earlier rings would be stroked again with
      // the new width and dashes.
      g.beginPath();
      g.arc(0, 0, w * radius, 0, Math.PI * 2);
      g.stroke();
    }
  }),
  'TipIcon01.png': sized(110, 110, (g, w, h) => {
    // The glow reaches the edges, with a radius of 55, while the sign takes 84 of 110. A lit
    // margin of about 13 is left around it.
    glow(g, w / 2, h / 2, w / 2, '#ffcf7a', 0.4);
    sign(g, 'click', { x: w / 2, y: h / 2, size: 84 });
  }),
  'ModuleLoadingBar.png': sized(72, 72, spinner),
  'ModuleLoadingBg.png': sized(200, 120, (g, w, h) => innerPanel(g, w, h, { alpha: 0.85 }), [20, 20, 20, 20]),
  'BtnTree03.png': sized(22, 22, (g, w, h) => arrow(g, w, h, 'right')),
  'BtnTree04.png': sized(22, 22, (g, w, h) => arrow(g, w, h, 'down')),
  'guanbi.png': closer(48),
  'guideBtn.png': sized(
    56,
    56,
    (g, w, h, state) => {
      // Painted first, as a dark ground against which the chevrons stand out.
      glow(g, w / 2, h / 2, w / 2, '#1a0d08', 0.9);
      // The state picks a direction here: 0 and 1 point right, and only 2 points left.
      chevrons(g, w, h, state === 2 ? 'left' : 'right');
    },
    undefined,
    3,
  ),
  'ActivityIcon.png': sized(56, 56, (g, w, h) =>
    emblem(g, { shape: 'world', of: ['jade', 'gold'] }, w / 2, h / 2, 48),
  ),
  'gj1.png': medal(42, 'crossed-swords', { face: 'red', states: 1 }),
  'gj2.png': medal(42, 'crossed-swords', { face: 'dark', material: 'steel', states: 1 }),
};

/** What the main screen, its notices and the guide show; the rest comes with the first window. */
export const early = [
  'Main_Money01.png',
  'Main_Money02.png',
  'ModuleLoadingBar.png',
  'ModuleLoadingBg.png',
  'band.png',
  'barBg.png',
  'barBlue.png',
  'barGold.png',
  'barGreen.png',
  'barRed.png',
  'better.png',
  'btn_close.png',
  'btn_red.png',
  'cellLock.png',
  'duigou.png',
  'fenduan.png',
  'fengexians.png',
  'fontBack.png',
  'guangxiaohong.png',
  'guideBtn.png',
  'halo.png',
  'limitTime.png',
  'line.png',
  'mask.png',
  'notUse.png',
  'num_gold.png',
  'num_green.png',
  'panel.png',
  'paper.png',
  'pedestal.png',
  'title.png',
  'window.png',
];
