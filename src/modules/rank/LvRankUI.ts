/*
 * Lays out one ranking page: a stage on the left for the figure of the first, with his name and
 * the worship button, and the list on the right. The names given to the parts are those by which
 * RankMediator fills them, so both have to change together.
 */
import { box, image, label, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { figureBox } from '../../ui/widgets/FigureBox';
import { rankList } from '../../ui/widgets/RankList';

const STAGE = 420;
/**
 * The list starts here and takes what is left of the page's width, so a wider stage narrows the
 * list by as much.
 */
const LIST_X = STAGE + gap.edge;

/**
 * The second column's heading is only a start: each opening replaces it with the label of the tab.
 */
export const LvRankUI = view(
  'ui.modules.Rank.LvRankUI',
  box(pageSize, [
    box({ width: STAGE, height: pageSize.height }, [
      image({ name: 'img_stage', width: STAGE, height: pageSize.height }),
      figureBox({ name: 'box_player', x: 30, y: 116, width: 360, height: 400 }),
      image({ name: 'img_name', centerX: 0, y: gap.edge }),
      image({ skin: 'Common/band.png', centerX: 0, y: 84, width: 300, height: 36 }),
      label({ name: 'lb_name', ...text.heading, y: 90, width: STAGE, align: 'center' }),
      box({ name: 'box_mobai', x: 70, bottom: gap.edge, width: 300, height: 52 }, [
        // Without it the gain would read as a price.
        label({ ...text.caption, text: '可得', centerY: 0 }),
        image({ name: 'img_icon', skin: 'Common/Main_Money01.png', x: 46, centerY: 0 }),
        label({ name: 'lb_num', ...text.value, x: 82, centerY: 0 }),
        mainButton({ name: 'btn_worships', singleClick: true, label: '膜拜', x: 144 }),
      ]),
    ]),
    rankList({
      name: 'list_2',
      x: LIST_X,
      width: pageSize.width - LIST_X,
      height: pageSize.height,
      columns: ['名字', '战力'],
    }),
  ]),
);
