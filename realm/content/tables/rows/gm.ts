/*
 * Lists the commands offered in the game master's window, grouped by what they act on. An entry
 * has a title, a command with numbered placeholders and, where it takes any, sample values
 * separated by commas. The groups are then flattened into rows, with the name of the group
 * repeated in each of them.
 */
import { POTION } from '../../../../src/core/commonItems';
import { gmTables } from '../../../../src/modules/gm/tables';
import { rows, tips } from '../rows';

/** By group. Those of the last one are the client's own (`debugWords.ts`), all others the realm's. */
const commands: Record<string, [title: string, command: string, param?: string][]> = {
  角色: [
    ['设置等级', '@level {0}', '80'],
    ['增加经验', '@exp {0}', '5000'],
    ['设置转生', '@rebirth {0}', '2'],
    ['设置爵位', '@title {0}', '3'],
    ['学会全部技能', '@skills'],
    ['设置侠名等级', '@vip {0}', '3'],
    ['添加状态（编号,层数）', '@buff {0} {1}', 'shield,1'],
    ['召出灵宠（0 收回）', '@pet {0}', '1'],
    ['召出精灵（0 收回）', '@elf {0}', '1'],
  ],
  物品: [
    ['获得物品（编号,数量）', '@item {0} {1}', `${POTION},10`],
    ['增加元宝', '@money gold {0}', '10000'],
    ['增减货币（种类,数量）', '@money {0} {1}', 'bindMoney,100000'],
    ['在脚下掉落（编号,堆数）', '@drop {0} {1}', `${POTION},3`],
    ['获得特权卡（类型）', '@privilege {0}', '1'],
  ],
  世界: [
    ['跳到主线任务（编号）', '@task {0}', '10010'],
    ['传送到地图（编号）', '@teleport {0}', '1002'],
    ['传送到坐标（地图,横,纵）', '@teleport {0} {1} {2}', '1002,30,40'],
    ['全服时间快进（分钟）', '@time {0}', '60'],
    ['全服公告', '@notice {0}', '今晚八点维护'],
    ['任意命令', '{0}', '@exp 100'],
  ],
  客户端: [
    ['显示版本', '@version'],
    ['开关自动任务', '@autoTask'],
    ['清空已存的设置', '@resetSet'],
    ['调试日志（1 开，0 关）', '@debug#{0}', '1'],
    ['开关地图格子', '@changeMask'],
    ['开关障碍轮廓', '@changedrawRect'],
    ['视野分块（1 开，0 关）', '@blocks#{0}', '1'],
    ['头顶显示编号（1 开，0 关）', '@keys#{0}', '1'],
    ['影子的光源（横,高,深）', '@light#{0},{1},{2}', '-800,-400,140'],
    ['在控制台列出定时器', '@timers'],
    ['在控制台列出事件监听', '@events'],
    ['在控制台列出窗口的监听', '@windows'],
    ['在控制台列出显示树', '@stage'],
  ],
};

export default [
  rows(
    gmTables.gmCommands,
    Object.entries(commands).flatMap(([mainType, list]) =>
      list.map(([title, command, param]) => ({ mainType, title, command, param })),
    ),
  ),
  tips({ 25: '{text}' }),
];
