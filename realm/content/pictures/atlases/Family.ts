/*
 * Draws the artwork of the sect pages: grounds, hall buttons, titles, banners, red packets and
 * task marks, gathered in one table keyed by file name or path. Small builders above the table
 * make what recurs, mostly from a word, a sign or an emblem, and painters such as the one for the
 * welcome scroll draw on a context handed to them. Emblems and packet colours with several uses
 * are constants, so a change to one shows wherever it is used. The task quality pictures are
 * generated from rows, whose order sets the numbers in their names.
 */
import { Path2D } from '@napi-rs/canvas';
import { banner, crest } from '../banners/banner';
import { type Ctx, layer, withState } from '../paint/board';
import { engrave } from '../paint/lettering';
import { raise } from '../paint/relief';
import { selection } from '../parts/cells';
import { digits } from '../parts/digits';
import { type Emblem, emblem } from '../parts/emblems';
import { innerPanel, lacquerBoard, paperPanel, watermark } from '../parts/frames';
import { glints } from '../parts/hall';
import { noticeIcon } from '../parts/hudBottom';
import { caption, medal, sized, tab } from '../parts/makers';
import { arrow, ribbon, seal } from '../parts/marks';
import { redPacket, sectCard, sectGate } from '../parts/sect';
import { glow, lacquer } from '../parts/surfaces';
import type { Picture, Pictures } from '../Picture';
import { colour, fade } from '../theme';

const [WIDTH, HEIGHT] = [1051, 534];
/**
 * The gate takes the left 640 of the 1051 units of bgZonglan; the 411 to its right stay plain
 * lacquer.
 */
const GATE = 640;
/**
 * levelNext uses this as it is, while levelNow spreads it and replaces the materials with bronze,
 * so the two cards keep the same shape.
 */
const pagoda: Emblem = { shape: 'pagoda', of: ['gold', 'gold', 'gold', 'cinnabar'] };
const scroll: Emblem = { shape: 'tied-scroll', of: ['paper', 'cinnabar'] };
const hands: Emblem = { shape: 'three-friends', of: ['jade'] };

/** The ground of a list that is so wide, with a faint sign in it. */
const listGround = (width: number, sign: string) =>
  sized(WIDTH, HEIGHT, (g, w, h) => {
    // The lacquer covers the full 1051 whatever the width asked for. With a width of 708 the panel
    // ends there, 343 units on the right stay bare, and the sign is centred at 354, in the panel
    // and not in the picture.
    lacquer(g, w, h, { pattern: false });
    innerPanel(g, width, h);
    watermark(g, sign, width / 2, h / 2, 340, fade(colour.gold, 0.06));
  });

/** A round button before the gate, with its word below. */
function hall(word: string, paint: (g: Ctx, x: number, y: number) => void): Picture {
  return sized(104, 112, (g, w) => {
    // The disc spans y 6 to 90. What follows is stacked on it in order: the glow, then the gold
    // rim, so that the glow does not wash over the metal, then the emblem and the word.
    raise(g, { material: 'lacquer', bevel: 3, shadow: 4 }, (s) => {
      s.arc(w / 2, 48, 42, 0, 2 * Math.PI);
      s.fill();
    });
    glow(g, w / 2, 48, 42, colour.gold, 0.5);
    raise(g, { material: 'gold', bevel: 1.4 }, (s) => {
      s.lineWidth = 3;
      s.beginPath();
      s.arc(w / 2, 48, 42, 0, 2 * Math.PI);
      s.stroke();
    });
    // The painter gets the bare context, and the word is engraved after it. A painter that moves
    // the origin must put it back, or the word lands elsewhere; the red packet button does its
    // translate inside withState for this reason.
    paint(g, w / 2, 46);
    // At y 94 the word lies close to the rim, whose stroke reaches down to 91.5, so it comes last
    // to stay on top.
    engrave(g, { text: word, x: w / 2, y: 94, size: 25, spacing: 2 });
  });
}

/**
 * Takes the emblem first and returns the painter that hall expects. The size of 62 leaves room
 * inside the rim, which is 84 across.
 */
const showing = (thing: Emblem) => (g: Ctx, x: number, y: number) => emblem(g, thing, x, y, 62);
/**
 * The const assertion keeps 'gold' a literal type; without it the coin would widen to a plain
 * string when the object is spread into the options of a packet.
 */
const festive = { tint: '#d0301e', coin: 'gold' } as const;

function welcome(g: Ctx, w: number) {
  // The shift holds for the paper alone. The watermark, rods and caps below are measured from the
  // picture's own corner.
  withState(g, () => {
    g.translate(22, 14);
    paperPanel(g, w - 44, 360);
  });
  watermark(g, 'pagoda', w / 2, 210, 250, fade(colour.goldDark, 0.1));
  // The rods overlap the paper by 10 on either side: at a width of 560 the paper runs from 22 to
  // 538, the rods from 6 to 32 and from 528 to 554. They must be painted after it to hide its
  // edges.
  raise(g, { material: 'cinnabar', bevel: 8, tone: -0.2, shadow: 4 }, (s) =>
    [6, w - 32].forEach((x) => s.fillRect(x, 10, 26, 368)),
  );
  // Four caps, 32 wide against the 26 of a rod, so they stand out by 3 on both sides. They cover
  // the rod ends at y 10 and 378.
  raise(g, { material: 'gold', bevel: 4, shadow: 2 }, (s) => {
    for (const x of [3, w - 35]) for (const y of [1, 372]) s.fillRect(x, y, 32, 16);
  });
  engrave(g, { text: '入宗帖', x: w / 2, y: 66, size: 50, spacing: 10, material: 'cinnabar' });
  // This shift is not undone, so the seal has to stay the last thing drawn here; anything added
  // later would start from (110, 282).
  g.translate(110, 282);
  // Its worn spots must not go through the paper.
  layer(g, 110, 72, (s) => seal(s, 110, 72, '宗门印'));
}

/** A flag that hangs from a card's upper edge. */
const qualityTag = (word: string, tint: string) =>
  sized(36, 60, (g, w, h) => {
    // A swallowtail: at 36 by 60 the sides run down to y 58 and the notch between them rises to
    // (18, 46). The 2 units left free at the sides and the tips give the outline room.
    const flag = new Path2D(`M2 0H${w - 2}V${h - 2}L${w / 2} ${h - 14}L2 ${h - 2}Z`);
    g.fillStyle = tint;
    g.fill(flag);
    g.strokeStyle = colour.goldLight;
    g.stroke(flag);
    engrave(g, { text: word, x: w / 2, y: 23, size: 25, material: 'bone' });
  });

/**
 * Each row holds the word on the flag, the tint of the flag and the colours of the mission crest.
 * The row's place gives the number, so the first makes taskQuality01 and missionIcon01; moving a
 * row renames its pictures. The zero is written into the names, so a tenth row would give 010.
 */
const qualities = [
  ['凡', '#6f6a60', 'ink'],
  ['良', '#2f8a4a', 'moss'],
  ['上', '#2f68b8', 'frost'],
  ['珍', '#8440b8', 'violet'],
  ['绝', '#d0701c', 'ember'],
] as const;

export const pictures: Pictures = {
  'assets/ui/module/noticeButton/familyWelcome_mobile.png': noticeIcon(
    { shape: 'pagoda', of: ['jade', 'gold'] },
    '入宗',
  ),
  'assets/ui/module/noticeButton/familyNotice_mobile.png': noticeIcon(
    { shape: 'scroll-unfurled', of: ['paper', 'gold'] },
    '公告',
  ),

  'bigImage/Family/bgZonglan.jpg': sized(WIDTH, HEIGHT, (g, w, h) => {
    lacquer(g, w, h, { pattern: false });
    // Clipping uses the current path, so a new one is begun to drop whatever the lacquer may have
    // left. The lacquer itself is laid before the clip because it must also fill the part beyond
    // the gate.
    g.beginPath();
    g.rect(0, 0, GATE, h);
    g.clip();
    sectGate(g, GATE, h);
    g.strokeStyle = colour.gold;
    // Drawn inside the clip, so the frame is set in by 1: a stroke lying right on the edge of the
    // clip would lose its outer half.
    g.strokeRect(1, 1, GATE - 2, h - 2);
  }),
  'bigImage/Family/bgLiebiao.jpg': listGround(WIDTH, 'vertical-banner'),
  'bigImage/Family/bgZongmen.jpg': listGround(708, 'pagoda'),
  'hallSalary.png': hall('俸禄', showing({ shape: 'swap-bag', of: ['silk', 'gold'] })),
  'hallPackets.png': hall('红包', (g, x, y) =>
    withState(g, () => {
      // The packet is 44 by 56, so going back by half of each puts its middle on the point that
      // hall hands over.
      g.translate(x - 22, y - 28);
      redPacket(g, 44, 56, { ...festive, flap: 22 });
    }),
  ),
  'hallShare.png': hall('共享', showing(hands)),
  'hallShop.png': hall('商店', showing({ shape: 'open-treasure-chest', of: ['gold', 'cinnabar', 'gold'] })),
  'hallEvents.png': hall('大事', showing({ shape: 'scroll-unfurled', of: ['paper', 'gold'] })),
  'btn_pen.png': medal(44, 'quill-ink'),
  'pennant.png': banner(319, 124, {
    emblem: { shape: 'vertical-banner', of: ['silk', 'gold'] },
    colours: 'jade',
    motif: 'peaks',
    place: 'left',
  }),
  'welcome.png': sized(560, 392, welcome),

  'manageTitle.png': caption('申请管理', 28),
  'upgradeTitle.png': caption('宗门升级', 28),
  'eventTitle.png': caption('宗门大事', 28),
  'renameTitle.png': caption('宗门改名', 28),
  'gongGaoFont01.png': caption('编辑公告', 28),
  'gongGaoFont02.png': caption('宗门公告', 28),
  'unfold.png': sized(24, 24, (g, w, h) => arrow(g, w, h, 'down')),
  'choice.png': sized(240, 44, (g, w, h) => innerPanel(g, w, h, { fill: colour.lacquer, alpha: 1 })),
  'levelNow.png': sectCard({ emblem: { ...pagoda, of: ['bronze'] }, colours: 'ink', motif: 'peaks' }),
  'levelNext.png': sectCard({ emblem: pagoda, colours: 'gold', motif: ['rays', 'clouds'] }),
  'numerals.png': digits('零一二三四五六七八九十', { size: 32, step: 1 }),
  'ji.png': caption('级', 32),
  'chronicle.png': banner(206, 416, {
    emblem: { shape: 'scroll-quill', of: ['paper', 'gold'] },
    colours: 'moss',
    motif: 'bamboo',
    title: '宗门志',
    motto: '往来兴替 皆录于此',
  }),

  'salaryTitle.png': caption('宗门俸禄', 28),
  'salaryBanner.png': banner(540, 140, {
    emblem: { shape: 'swap-bag', of: ['silk', 'gold'] },
    colours: 'gold',
    motif: 'brocade',
    title: '每日俸禄',
    motto: '宗门越兴旺，俸禄越丰厚',
  }),
  'packetsTitle.png': caption('宗门红包', 28),
  'festival.png': banner(572, 350, {
    colours: { dark: '#140606', main: '#4a1410', light: '#8a3a20' },
    motif: 'clouds',
  }),
  'redPacket01.png': sized(126, 157, (g, w, h) => redPacket(g, w, h, { ...festive, flap: 73 })),
  'redPacket02.png': sized(126, 157, (g, w, h) =>
    redPacket(g, w, h, { flap: 73, tint: '#5c4640', coin: 'bronze' }),
  ),
  'redPacketOpen.png': sized(303, 371, (g, w, h) => {
    // The packet goes first and the glints over it, in a band from x 20 to 283 and y 20 to 130,
    // which ends above the flap's 160.
    redPacket(g, w, h, { ...festive, flap: 160 });
    glints(g, { x: 20, y: 20, w: w - 40, h: 110 }, 8);
  }),
  'redPacketTitle04.png': caption('今日已领', 28),
  'redPacketTitle05.png': caption('恭喜抢到', 28),
  'redPacketTitle06.png': caption('今日充值满60元宝可领', 19, { material: 'bone' }),
  'redPacketTitle07.png': caption('今日已充值，可以领取', 19, { material: 'bone' }),

  'shareTitle.png': caption('宗门共享', 28),
  'sideTab.png': tab(136, 52),
  'shareSide.png': sized(152, 436, (g, w, h) => {
    // A banner is itself a picture, so its paint can be called directly to lay a ground; the
    // emblem and the words are then drawn over it on the same context.
    banner(w, h, { colours: 'jade', motif: 'waves' }).paint(g, w, h, 0);
    emblem(g, hands, w / 2, 290, 110);
    engrave(g, { text: '有福同享', x: w / 2, y: 384, size: 28 });
  }),

  'bigImage/Family/xinfa.jpg': banner(591, 580, {
    emblem: { shape: 'meditation', of: ['gold'] },
    colours: 'jade',
    motif: ['peaks', 'trigrams'],
    setting: 'lotus',
  }),
  'xinfaName.png': caption('宗门心法', 40),

  'bigImage/Family/taskBanner.jpg': banner(WIDTH, 150, {
    emblem: { shape: 'vertical-banner', of: ['silk', 'gold'] },
    beside: [scroll, { shape: 'broadsword', of: ['silver', 'gold'] }],
    colours: 'vermilion',
    motif: 'war',
    title: '宗门号令',
    motto: '为宗门出力，积贡献，添资金',
  }),
  'img_taskItemBg1.png': sized(180, 196, (g, w, h) => lacquerBoard(g, w, h, 0.15)),
  'img_taskItemBg2.png': sized(180, 196, selection),
  'acceptTag.png': sized(90, 60, (g, w, h) => seal(g, w, h, '已接取', '#5fd08a')),
  'rewardTag02.png': sized(70, 28, (g, w, h) => ribbon(g, w, h, '双倍')),
  'rewardTag03.png': sized(70, 28, (g, w, h) => ribbon(g, w, h, '三倍', '#8440b8')),
  ...Object.fromEntries(
    qualities.flatMap(([word, tint, colours], i) => [
      [`taskQuality0${i + 1}.png`, qualityTag(word, tint)],
      [`missionIcon0${i + 1}.png`, crest(124, { emblem: scroll, colours, setting: 'octagon' })],
    ]),
  ),
};
