import { banner } from '../banners/banner';
import { lacquerBoard } from '../parts/frames';
import { caption, sized, tab } from '../parts/makers';
import { ribbon } from '../parts/marks';
import type { Pictures } from '../Picture';

const BUTTON_TEXT = 24;
const CHOICE_TEXT = 20;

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
    g.globalAlpha = 0.72;
    lacquerBoard(g, w, h, 0.12);
  }),
  'captain.png': sized(76, 28, (g, w, h) => ribbon(g, w, h, '队长')),
  'duiwu.png': tab(140, 40, '我的队伍'),
  'fujin.png': tab(140, 40, '附近队伍'),
  'jujuezudui.png': caption('拒绝组队', CHOICE_TEXT),
  'shoudongzudui.png': caption('手动组队', CHOICE_TEXT),
  'zidongzudui.png': caption('自动组队', CHOICE_TEXT),
  'chuangjianduiwu.png': caption('创建队伍', BUTTON_TEXT),
  'shenqing.png': caption('申请列表', BUTTON_TEXT),
  'jiesanduiwu.png': caption('解散队伍', BUTTON_TEXT),
  'tichuduiwu.png': caption('请离队伍', BUTTON_TEXT),
  'likaiduiwu.png': caption('离开队伍', BUTTON_TEXT),
  'weirenduizhang.png': caption('委任队长', BUTTON_TEXT),
  'zhaomu.png': caption('招募队友', BUTTON_TEXT),
};

export const captions = { inviteTitle: '邀请队友', applyTitle: '入队申请' };
