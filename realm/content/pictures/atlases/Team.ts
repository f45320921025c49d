/*
 * Supplies the stage and the invitation at one size, 1051 by 464, with the seat board, the
 * captain's ribbon and two captions.
 */
import { banner } from '../banners/banner';
import { lacquerBoard } from '../parts/frames';
import { sized } from '../parts/makers';
import { ribbon } from '../parts/marks';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'bigImage/Team/stage.png': banner(1051, 464, { colours: 'night', motif: ['peaks', 'clouds'] }),
  'bigImage/Team/invitation.jpg': banner(1051, 464, {
    title: '结伴同行',
    motto: '江湖路远，何不并肩',
    emblem: { shape: 'three-friends', of: ['gold'] },
    setting: 'sun',
    colours: 'ember',
    motif: ['rays', 'peaks'],
  }),
  'seat.png': sized(168, 436, (g, w, h) => {
    // Set before the board is drawn, since the canvas applies alpha only to what is painted
    // afterwards; the seat then lets its background show through.
    g.globalAlpha = 0.72;
    lacquerBoard(g, w, h, 0.12);
  }),
  'captain.png': sized(76, 28, (g, w, h) => ribbon(g, w, h, '队长')),
};

export const captions = { inviteTitle: '邀请队友', applyTitle: '入队申请' };
