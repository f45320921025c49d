/*
 * Declares the friend page's idle banner, menu ground, options button and notice icon, and exports
 * two captions as plain text. Banner and notice share the handshake, with jade and gold in
 * opposite order.
 */
import { banner } from '../banners/banner';
import { lacquerBoard } from '../parts/frames';
import { noticeIcon } from '../parts/hudBottom';
import { medal, sized } from '../parts/makers';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'idle.png': banner(480, 580, {
    emblem: { shape: 'shaking-hands', of: ['jade', 'gold'] },
    colours: 'jade',
    motif: ['peaks', 'bamboo'],
    title: '海内存知己',
    motto: '点击在线好友，即可私聊',
  }),
  'menu.png': sized(160, 160, (g, w, h) => lacquerBoard(g, w, h, 0.2), [16, 16, 16, 16]),
  'btn_options.png': medal(52, 'hamburger-menu', { scale: 0.5 }),
  'assets/ui/module/noticeButton/friend_mobile.png': noticeIcon(
    { shape: 'shaking-hands', of: ['gold', 'jade'] },
    '好友',
  ),
};

/**
 * Only the words are given here, keyed by name, with no size or material.
 */
export const captions = { tianjiahaoyou: '添加好友', applicationsTitle: '好友申请' };
