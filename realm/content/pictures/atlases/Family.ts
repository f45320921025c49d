import { noticeIcon } from '../parts/hudBottom';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'assets/ui/module/noticeButton/familyWelcome_mobile.png': noticeIcon(
    { shape: 'pagoda', of: ['jade', 'gold'] },
    '入宗',
  ),
  'assets/ui/module/noticeButton/familyNotice_mobile.png': noticeIcon(
    { shape: 'scroll-unfurled', of: ['paper', 'gold'] },
    '公告',
  ),
};
