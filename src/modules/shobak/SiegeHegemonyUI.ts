import { box, list, view } from '../../kit/display/layout';
import { activityBody, activityHead, rowList } from '../../ui/activity/activityLayout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { ShobakActRewardRender } from './ShobakActRewardRender';

/** It needs no atlas: the window of the merge shows it too. */
export const SiegeHegemonyUI = view(
  'ui.modules.ShobakShow.SiegeHegemonyUI',
  box(pageSize, [
    ...activityHead('bigImage/ShobakShow/rewards.png', '攻城时间：'),
    list({ name: 'list_join', cell: ShobakActRewardRender, ...activityBody, ...rowList }),
  ]),
);
