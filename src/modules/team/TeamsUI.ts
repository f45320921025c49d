/*
 * Describes the layout of the team page and its two sub-pages, which are placed in box_content.
 * Mediators reach the parts by the names given here, so a changed name must be changed there too.
 * Both sub-pages share their measures and the row of action buttons at the bottom.
 */
import { box, checkBox, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { color, fontSize, gap, text } from '../../ui/theme';
import { sideButton, tabButton } from '../../ui/widgets/controls';
import { emptyNote } from '../../ui/widgets/EmptyNote';
import { TeamItem } from './TeamItem';
import { TeammateItem } from './TeammateItem';

/**
 * Height of the strip for the tabs and modes. The content box starts below it and is shorter by
 * the same 48, so it ends at the page's lower edge.
 */
const TOP = 48;
const subPage = { width: pageSize.width, height: pageSize.height - TOP } as const;
const ground = { width: pageSize.width, height: 464 } as const;
export const action = { width: 198, height: 52 } as const;

/**
 * The tab and the checkbox ignore the mouse so that the press reaches their list, which keeps the
 * selection. For the same reason the checkbox does not toggle itself; the render handler sets its
 * state.
 */
export const TeamsUI = view(
  'ui.modules.Team.TeamsUI',
  box(pageSize, [
    list({
      name: 'teamList',
      x: gap.item,
      y: gap.item,
      repeatX: 2,
      repeatY: 1,
      spaceX: gap.tight,
      cell: box({ width: 140, height: 40 }, [
        tabButton({ name: 'tab_team', width: 140, height: 40, mouseEnabled: false }),
      ]),
    }),
    list({
      name: 'refuseList',
      right: 0,
      repeatX: 3,
      repeatY: 1,
      cell: box({ name: 'box_refuse', width: 146, height: gap.thumb }, [
        checkBox({
          name: 'btn_refuse',
          toggle: false,
          skin: 'Common/checkbox.png',
          labelSize: fontSize.body,
          labelColors: color.text,
          centerY: 0,
          mouseEnabled: false,
        }),
      ]),
    }),
    box({ name: 'box_content', y: TOP, ...subPage }),
  ]),
);

/**
 * A function, so each sub-page gets a list description of its own. Its cell holds the button and,
 * at the right, a red point with a count.
 */
const actionRow = () =>
  list({
    name: 'list_authority',
    centerX: 0,
    bottom: 2,
    repeatY: 1,
    selectEnable: false,
    cell: box(action, [
      sideButton({ name: 'btn_authority', ...action }),
      box({ name: 'box_tip', right: 2, width: 26, height: 26 }, [
        image({ skin: 'GameMain/RedPoint.png', width: 26, height: 26 }),
        label({
          name: 'lb_count',
          ...text.overlay,
          color: color.white,
          centerX: 0,
          centerY: 0,
        }),
      ]),
    ]),
  });

/**
 * Later children lie on top: img_tip has the size of the ground and covers the stage and the
 * figures while it is visible.
 */
export const MyTeamUI = view(
  'ui.modules.Team.MyTeamUI',
  box(subPage, [
    image({ skin: 'bigImage/Team/stage.png', ...ground }),
    list({ name: 'list_team', cell: TeammateItem, centerX: 0, y: 14, repeatY: 1 }),
    box({ name: 'img_tip', ...ground }, [
      image({ skin: 'bigImage/Team/invitation.jpg', ...ground }),
      image({ skin: 'Common/band.png', centerX: 0, bottom: gap.wide, width: 720, height: gap.thumb }),
      label({
        ...text.overlay,
        fontSize: fontSize.body,
        text: '你还没有队伍，创建一个或加入附近的队伍吧',
        centerX: 0,
        bottom: 37,
      }),
    ]),
    actionRow(),
  ]),
);

/**
 * The list is inset by 10 on each side of the ground, hence the 20 taken off: 464 leaves a height
 * of 444.
 */
export const NearbyTeamUI = view(
  'ui.modules.Team.NearbyTeamUI',
  box(subPage, [
    image({ skin: 'Common/panel.png', ...ground }),
    list({
      name: 'list_teams',
      cell: TeamItem,
      rowKey: 'id',
      x: 10,
      y: 10,
      width: ground.width - 20,
      height: ground.height - 20,
      repeatX: 2,
      spaceX: 7,
      spaceY: gap.tight,
      selectEnable: false,
    }),
    emptyNote({ name: 'img_tip', text: '附近没有其他队伍', ...ground }),
    actionRow(),
  ]),
);
