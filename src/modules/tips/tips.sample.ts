import type { WindowSamples } from '../../app/gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  [UIEnum.ALERT]: { params: () => ({ content: '确定要离开宗门吗？<br>离开后一天内不能加入其他宗门。' }) },
};
