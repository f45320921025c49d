/*
 * Draws the grounds, buttons and bubbles of the chat, and a small tag for each listed channel. The
 * tags are named by the values of the game's own channel enum, so their file names follow it. Flat
 * pieces share one helper for a filled shape with a fine rim.
 */
import { ChatEnum } from '../../../../src/modules/chat/ChatEnum';
import type { Ctx } from '../paint/board';
import { write } from '../paint/lettering';
import { rounded } from '../paint/ornaments';
import { lacquerBoard } from '../parts/frames';
import { medal, sized, tab } from '../parts/makers';
import { arrow, sign } from '../parts/marks';
import type { Pictures } from '../Picture';
import { colour, fade } from '../theme';

const { SYSTEM, WORLD, FAMILY, TEAM, SECRET, CROSS, MESSAGE } = ChatEnum.CHANNEL;

/**
 * Each row holds a channel, its label and its tint. `as const` keeps the rows as tuples, so each
 * part has its own type when they are taken apart. A channel without a row gets no tag.
 */
const channels = [
  [SYSTEM, '系统', '#b23a2a'],
  [WORLD, '世界', '#a9741c'],
  [FAMILY, '宗门', '#2c8468'],
  [TEAM, '队伍', '#2f6f9f'],
  [SECRET, '私聊', '#8f4a9c'],
  [CROSS, '跨服', '#4d55b0'],
  [MESSAGE, '消息', '#6b5a48'],
] as const;

/** A flat ground with a fine rim. */
function plaque(g: Ctx, w: number, h: number, fill: string, rim: string, radius: number) {
  rounded(g, 0.5, 0.5, w - 1, h - 1, radius);
  g.fillStyle = fill;
  g.fill();
  g.strokeStyle = rim;
  g.lineWidth = 1;
  g.stroke();
}

/**
 * The insets of 12 are larger than the corner radius of 8, so the round corners stay out of the
 * part that stretches.
 */
const bubble = (fill: string, rim: string) =>
  sized(48, 36, (g, w, h) => plaque(g, w, h, fill, fade(rim, 0.5), 8), [12, 12, 12, 12]);

export const pictures: Pictures = {
  'ground.png': sized(240, 240, (g, w, h) => lacquerBoard(g, w, h, 0.08), [16, 16, 16, 16]),
  'picker.png': sized(160, 160, (g, w, h) => lacquerBoard(g, w, h, 0.2), [16, 16, 16, 16]),
  'crest.png': medal(80, 'scroll-quill', { face: 'red', states: 1, scale: 0.62 }),
  'tab.png': tab(88, 60),
  'tabSmall.png': tab(87, 44),
  'btn_face.png': medal(48, 'duality-mask', { scale: 0.64 }),
  'btn_place.png': medal(48, 'position-marker', { scale: 0.6 }),
  'bubble.png': bubble('#3a2a20', colour.gold),
  'bubbleOwn.png': bubble('#1d3a31', colour.jade),
  'marquee.png': sized(480, 36, (g, w, h) => {
    plaque(g, w, h, fade(colour.ink, 0.7), fade(colour.gold, 0.45), 6);
    sign(g, 'ringing-bell', { x: 26, y: h / 2, size: 26 });
    g.fillStyle = colour.goldLight;
    write(g, { text: '公告', x: 72, y: h / 2, size: 20 });
  }),
  'fold.png': sized(44, 120, (g, w, h) => {
    lacquerBoard(g, w - 6, h, 0.5);
    // Centres the arrow of 24 by 32 on the board, which is 38 wide here: (38 - 24) / 2 gives 7.
    g.translate(7, h / 2 - 16);
    arrow(g, 24, 32, 'left');
  }),
  // The main screen shows these before the window's atlas is there.
  ...Object.fromEntries(
    channels.map(([channel, text, tint]) => [
      `assets/ui/chat/channel${channel}.png`,
      sized(44, 22, (g, w, h) => {
        plaque(g, w, h, tint, fade(colour.goldPale, 0.45), 4);
        // Must come after `plaque`, which leaves the fill at the tag's own tint; the text would
        // vanish into its ground.
        g.fillStyle = colour.goldPale;
        write(g, { text, x: w / 2, y: h / 2, size: 16 });
      }),
    ]),
  ),
};
