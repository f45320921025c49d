/*
 * Lays out the ranking dialog: a frame, three tabs, and two lists that fill the same area.
 * EmpyrealRankMediator shows one of the lists at a time.
 */
import { box, dialog, tab } from '../../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { color, fontSize } from '../../../ui/theme';
import { rankList } from '../../../ui/widgets/RankList';

const area = { x: dialogInset.side, y: 106, width: 740, height: 446 } as const;

/**
 * The order of the labels is fixed by code elsewhere: 0 and 1 are the values of `RankMode`, 2 is
 * the rewards tab.
 */
export const PersonalEmpyrealRankUI = dialog(
  'ui.modules.EmpyrealRank.PersonalEmpyrealRankUI',
  box({ width: 800, height: 580 }, [
    dialogFrame('CrossHall/rankTitle.png'),
    tab({
      name: 'tab_rank',
      skin: 'Common/tab.png',
      labels: '个人排行,宗门排行,排名奖励',
      labelSize: fontSize.body,
      labelColors: color.bright,
      x: dialogInset.side,
      y: dialogInset.top,
    }),
    rankList({ name: 'panel_rank', ...area, columns: ['区服', '名称', '积分'] }),
    rankList({ name: 'list_reward', ...area, columns: [] }),
  ]),
);
