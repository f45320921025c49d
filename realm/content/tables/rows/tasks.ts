import { byKey } from '../../../../src/core/tables/readLater';
import { TaskBaseVo } from '../../../../src/core/tables/TaskBaseVo';
import { maps } from '../../maps';
import { rows } from '../rows';

/** What completes a task. */
const TALK = 1;
const KILL = 2;

interface Step {
  name: string;
  /** Who takes it in: the part that the person plays on the map. */
  to: string;
  talk: string;
  /** Kind and number of monsters; without it the player only walks there. */
  kill?: [kind: string, count: number];
  exp: number;
  items?: string;
}

const steps: Step[] = [
  { name: '初入西山', to: 'elder', talk: '少侠一路辛苦，西山镇正缺你这样的人手。', exp: 120 },
  {
    name: '铁匠的嘱托',
    to: 'smith',
    talk: '空着手怎么闯江湖？这把兵器你拿去用。',
    exp: 160,
    items: 'I0200002,5',
  },
  {
    name: '白芷的药',
    to: 'apothecary',
    talk: '带上这些金创药，林子里的野兽可不认人。',
    exp: 200,
    items: 'I0100001,10',
  },
  { name: '出镇', to: 'courier', talk: '前面就是青野，野猪拱坏了驿道，少侠可愿相助？', exp: 260 },
  {
    name: '驿道野猪',
    to: 'courier',
    talk: '多谢少侠，这下信使能过路了。',
    kill: ['boar', 6],
    exp: 600,
    items: 'I0300001,1',
  },
  { name: '猎户周莽', to: 'hunter', talk: '狼群越来越凶，光靠我一个人可不行。', exp: 420 },
  {
    name: '灰狼成群',
    to: 'hunter',
    talk: '好身手！这些狼皮够换一个冬天的酒了。',
    kill: ['wolf', 8],
    exp: 1100,
    items: 'I0200001,5',
  },
  { name: '采药女', to: 'herbalist', talk: '遗迹旁长着止血草，可石卫不让人靠近。', exp: 700 },
  {
    name: '黑风山贼',
    to: 'scout',
    talk: '山贼的哨探已除，寨主就在前面。',
    kill: ['bandit', 10],
    exp: 2600,
    items: 'I0200008,1',
  },
  {
    name: '寨主伏诛',
    to: 'scout',
    talk: '黑风寨一除，往幽洞的路就通了。',
    kill: ['banditChief', 1],
    exp: 4200,
    items: 'I0300002,2',
  },
  { name: '幽洞深处', to: 'miner', talk: '洞里的矿脉被妖物占了，千万小心。', exp: 2400 },
  {
    name: '镇洞石王',
    to: 'spirit',
    talk: '石王沉睡，封印暂安。少侠，江湖路远。',
    kill: ['stoneKing', 1],
    exp: 9000,
    items: 'I0300003,1',
  },
];

const taskId = (step: number) => String(10001 + step);

function person(role: string) {
  for (const map of maps) {
    const npc = map.npcs.find((one) => one.role === role);
    if (npc) return npc;
  }
  throw new Error(`Nobody on the maps is a ${role}`);
}

export default [
  rows(
    byKey('task_task_1', TaskBaseVo),
    steps.map(({ name, to, talk, kill, exp, items }, i) => {
      const npc = person(to);
      const prey = kill && maps.flatMap((map) => map.monsters).find((ground) => ground.kind === kill[0]);
      const rewards = [['e_AddPlayerExp', String(exp)], ...(items ? [['e_AddItem', items]] : [])];
      return {
        id: taskId(i),
        sortID: i + 1,
        next: i + 1 < steps.length ? taskId(i + 1) : '0',
        name,
        conditiontype: kill ? KILL : TALK,
        conditionpars: kill ? [`${kill[0]},${kill[1]}`] : [String(npc.id)],
        needLv: 1,
        accept: prey ? `击败${prey.name}` : `拜访${npc.name}`,
        completed: `回复${npc.name}`,
        npc: npc.id,
        talk,
        link1: kill ? 'MOVE_KILL' : 'NPC',
        linkpars1: [kill ? kill[0] : String(npc.id)],
        link2: 'NPC',
        linkpars2: [String(npc.id)],
        rewardIF: rewards.map(([code]) => code),
        rewardPars: rewards.map(([, params]) => params.split(',')),
      };
    }),
  ),
];
