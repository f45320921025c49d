import type { SystemIcons } from '../PictureList';

/** The bottom bar's own buttons. Its pad and slots are in the atlas `NewGameMain`. */
export const systemIcons: SystemIcons = {
  btn_guaji: { shape: 'crossed-swords', of: ['steel', 'gold'], text: '自动' },
  btn_guaji2: { shape: 'crossed-swords', of: ['gold', 'ruby'], text: '停止' },
  btn_shiqu: { shape: 'grab', of: ['jade', 'gold'], text: '拾取' },
  btn_mubiao: { shape: 'bullseye', of: ['bone', 'ruby'], text: '目标' },
  btn_huicheng: { shape: 'scroll-unfurled', of: ['paper', 'silk'], text: '回城' },
  btn_shangcheng: { shape: 'shop', of: ['silk', 'gold'], text: '商城' },
  btn_suiji: { shape: 'vortex', of: ['frost', 'gold'], text: '随机' },
  btn_yaoshui: { shape: 'potion-ball', of: ['ruby', 'gold'], text: '服药' },
  btn_chengqi: { shape: 'horse-head', of: ['leather', 'gold'], text: '骑乘' },
};
