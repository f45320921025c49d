// The guide along the first tasks. Showing a step ends those with the ids next to it, so only a chain counts by ones.
import { TaskStatusEnum } from '#proto/task';
import { GameEnum } from '../../../../src/core/GameEnum';
import type { Row } from '../../../../src/core/tables/record';
import { GUIDE_ID_BEGIN_GAME } from '../../../../src/modules/beginGame/terms';
import { GuideEnum } from '../../../../src/modules/guide/GuideEnum';
import type { TbGuide } from '../../../../src/modules/guide/TbGuide';
import { ID_STRATEGY, STRATEGY } from '../../../../src/modules/strategy/terms';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { mainTask } from './story';

const { ACCEPTED, COMPLETED } = TaskStatusEnum;
const { DIR_TOP, DIR_RIGHT, DIR_BOTTOM, DIR_LETF } = GuideEnum;

/** The middle of a control in its window's view, the side on which the arrow stands, and how far off. */
interface Aim {
  window: string;
  at: [x: number, y: number];
  side: number;
  off: number;
}

interface Step extends Row<typeof TbGuide> {
  aim: Aim;
  ends?: string[];
}

const aims = {
  start: { window: 'BeginGameModule', at: [509, 390], side: DIR_RIGHT, off: 146 },
  task: { window: 'MainTaskPhoneMediator', at: [220, 30], side: DIR_RIGHT, off: 76 },
  // From the corner of its button.
  reward: { window: 'TalkModule', at: [78, 26], side: DIR_LETF, off: 100 },
  menuButton: { window: 'MainMenuMediator', at: [39, 34], side: DIR_BOTTOM, off: 70 },
  topic: { window: 'StrategyMediator', at: [50, 362], side: DIR_LETF, off: 62 },
  leaveStrategy: { window: STRATEGY, at: [1086, 24], side: DIR_LETF, off: 54 },
  bag: { window: 'MainBottomPhoneMediator', at: [478, 34], side: DIR_TOP, off: 62 },
  bagRecycle: { window: 'BagMediator', at: [394, 532], side: DIR_RIGHT, off: 74 },
  // The alert has no name of its own: its registered one comes second.
  alertNo: { window: `,${UIEnum.ALERT}`, at: [143, 249], side: DIR_LETF, off: 100 },
  // From the corner of its row's button.
  bounty: { window: 'BountyTaskMediator', at: [66, 24], side: DIR_TOP, off: 52 },
  // From the corner of its button.
  recycle: { window: 'EquipRecovery1Mediator', at: [78, 26], side: DIR_BOTTOM, off: 52 },
} satisfies Record<string, Aim>;

const byTask = (title: string, status: number) =>
  [GuideEnum.GUIDE_OPEN_MAIN_TYPE_TASK, mainTask(title), status].join();
const byWindow = (title: string, status: number) =>
  [GuideEnum.GUIDE_OPEN_MAIN_TYPE_MDR, mainTask(title), status].join();

const click = (node: string, count = 1) => [GuideEnum.GUIDE_CLOSE_TYPE_CLICK, node, count].join();
const opening = (window: string) => [GuideEnum.GUIDE_CLOSE_TYPE_MDR, window].join();
const taskChange = String(GuideEnum.GUIDE_CLOSE_TYPE_TASK);

/** Milliseconds for a hint that hangs over the main screen's other buttons: who has something else in mind has read it. */
const GLANCE = 20_000;
const overButtons: Aim[] = [aims.task, aims.menuButton, aims.bag];

/** Steps that follow each other. */
const chain = (firstId: number, ...steps: Step[]): Row<typeof TbGuide>[] =>
  steps.map(({ aim, ends = [], ...row }, i) => ({
    id: firstId + i,
    nextId: steps[i + 1] ? String(firstId + i + 1) : '',
    mdrName: aim.window,
    pos: [aim.side, ...aim.at].join(),
    effectInfo: `1,1,${aim.off}`,
    closeTerm: ends.join(';'),
    ...(overButtons.includes(aim) && { autoClose: GLANCE }),
    ...row,
  }));

const [TASKS, BAG] = [100020, 100050];
const TIP_RECYCLER = 814;

/** For the column `guides`, by the task's title: milliseconds into the task, and the step. */
export const taskGuides: Record<string, string | undefined> = {
  // When the numbers of his first reward have gone.
  有备无患: `2200;${TASKS}`,
  林下问隐: `1500;${BAG}`,
};

/** In the question how to recycle: the way that costs nothing. */
const toRecycler = (openTerm: string): Step => ({
  aim: aims.alertNo,
  openTerm,
  info: '去找收甲人老钱',
  ends: [click('btn_n', TIP_RECYCLER)],
});

/** Where the close button stands, by the window's frame. */
const [WITH_TABS, WITHOUT_TABS] = [1214, 1086];

/** The way out of a window behind which the line goes on. Who has just pressed its button reads on before he leaves. */
const leaving = (window: string, closeX = WITH_TABS): Step => ({
  aim: { window, at: [closeX, 24], side: DIR_LETF, off: 54 },
  info: '关闭，继续任务',
  autoClose: 20_000,
  hideView: window,
});

/** What the window itself names: no arrow where it names nothing. */
const followGuided = `${GuideEnum.GUIDE_FOLLOW_TARGET_FOLLOW_TYPE_GLOBAL};${GuideEnum.GUIDE_FOLLOW_TARGET_TARGET_TYPE_GUIDED}`;

/** What is recycled is gone: that is only ever done by the player himself. */
const atRecycler: Step[] = [
  {
    aim: aims.recycle,
    followTarget: followGuided,
    info: '回收旧装备',
    ends: [opening('RecycleArtTipsMediator')],
  },
  { ...leaving('EquipRecoveryModule', WITHOUT_TABS), hideView: UIEnum.EQUIPRECOVERY, isContinue: 1 },
];

/** From the bag's button to the recycler and back to the task, while the player is at that task. */
const recycling = (firstId: number, openTerm: string) => [
  ...chain(firstId, toRecycler(openTerm)),
  ...chain(firstId + 2, { ...atRecycler[0], openTerm }, atRecycler[1]),
];

interface Errand {
  title: string;
  window: string;
  page: string;
  info: string;
  button: string;
  closeX?: number;
}

/** In the window that an errand has opened: its main button, then the way out. */
const errand = (firstId: number, { title, window, page, info, button, closeX }: Errand) =>
  chain(
    firstId,
    {
      // Below it is only the frame: its costs stand at the left, and what it raises above.
      aim: { window: page, at: [955, 520], side: DIR_BOTTOM, off: 52 },
      openTerm: byWindow(title, ACCEPTED),
      info,
      // Who holds the button has done it before he lets go.
      ends: [click(button), taskChange],
    },
    leaving(window, closeX),
  );

export const guideSteps = [
  ...chain(GUIDE_ID_BEGIN_GAME, { aim: aims.start, info: '点击开始', ends: [click('btn_start')] }),
  ...chain(100010, {
    aim: aims.reward,
    openTerm: byWindow('初入西山', COMPLETED),
    followTarget: followGuided,
    info: '点击领取奖励',
    ends: [click('btn_re')],
  }),
  ...chain(TASKS, {
    aim: aims.task,
    info: '点击任务，自动寻路',
    ends: [taskChange, opening('TalkModule')],
  }),
  // Before any gear, whose prompt covers the button.
  ...chain(
    100030,
    {
      aim: aims.menuButton,
      openTerm: byTask('披挂上身', ACCEPTED),
      followTarget: `${GuideEnum.GUIDE_FOLLOW_TARGET_FOLLOW_TYPE_GLOBAL};${[GuideEnum.GUIDE_FOLLOW_TARGET_TARGET_TYPE_MAINBTN, GameEnum.POS_TYPE_TOP, ID_STRATEGY].join()}`,
      info: '有疑问看攻略',
      ends: [click(`btn${ID_STRATEGY}`), taskChange],
    },
    { aim: aims.topic, info: '看看如何变强', ends: [click('btn_topic')] },
    { aim: aims.leaveStrategy, info: '看完了，点此关闭', autoClose: 6000 },
  ),
  ...chain(100040, {
    aim: aims.task,
    openTerm: byTask('掌柜的心事', COMPLETED),
    info: '跟着主线，升级最快',
    ends: [taskChange],
  }),
  ...chain(
    BAG,
    { aim: aims.bag, info: '整理背包', ends: [click(`btn${GameEnum.ID_BAG}`), taskChange] },
    { aim: aims.bagRecycle, info: '回收可换铜钱', ends: [click('box_recovery')], autoClose: 10_000 },
  ),
  ...recycling(100060, byWindow('林下问隐', COMPLETED)),
  ...recycling(100070, byWindow('古树将枯', ACCEPTED)),
  // Whenever it is asked, as with a full bag: the line stands until there is room.
  ...chain(100075, toRecycler([GuideEnum.GUIDE_OPEN_CUSTOM_MDR, TIP_RECYCLER].join()), ...atRecycler),
  ...errand(100080, {
    title: '磨刀不误',
    window: UIEnum.FORGING,
    page: 'ForgingMediator',
    info: '长按可连续强化',
    button: 'btn_streng',
  }),
  ...errand(100090, {
    title: '白马识途',
    window: UIEnum.HORSE_MODULE,
    page: 'HorseMediator',
    info: '激活坐骑',
    button: 'jihuoBtn',
  }),
  // One button takes the bounty and leads to it; where he has broken it off, it leads there again, or claims the reward.
  ...chain(
    100140,
    {
      aim: aims.bounty,
      openTerm: byWindow('揭榜除害', ACCEPTED),
      followTarget: followGuided,
      info: '完成悬赏',
      ends: [taskChange],
    },
    leaving(UIEnum.BOUNTY_TASK),
  ),
];
