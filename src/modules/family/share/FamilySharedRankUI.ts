/*
 * Lays out the ranking page, a single rank list with columns for the name and the day's share.
 */
import { box, view } from '../../../kit/display/layout';
import { gap } from '../../../ui/theme';
import { rankList } from '../../../ui/widgets/RankList';
import { sharePage } from './FamilySharedUI';

export const FamilySharedRankUI = view(
  'ui.modules.Family.FamilySharedRankUI',
  box(sharePage, [
    rankList({ name: 'list', x: gap.edge, y: 14, width: 612, height: 408, columns: ['名称', '今日共享'] }),
  ]),
);
