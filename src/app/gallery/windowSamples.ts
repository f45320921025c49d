import { UIEnum } from '../../ui/UIEnum';

/** What windows are shown with here, where they need anything. */
export const windowSamples: Record<string, unknown> = {
  [UIEnum.ALERT]: { content: '确定要离开宗门吗？<br>离开后一天内不能加入其他宗门。' },
};
