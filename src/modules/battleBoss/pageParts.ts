// What the pages of the boss window share: names on the left, the boss in the middle, rewards and terms on the right.
import { Global } from '../../core/Global';
import { box, button, checkBox, image, label } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { color, fontSize, gap, text } from '../../ui/theme';
import { bossAdvice, needsHisHand } from '../../world/combat/targets/bossAdvice';

const { height } = pageSize;

export const nameTab = { width: 174, height: 56 } as const;
export const names = {
  x: gap.item,
  y: gap.item,
  width: nameTab.width,
  height: height - 2 * gap.item,
  spaceY: gap.tight,
} as const;
export const lair = { x: 198, width: 516, height } as const;
export const side = { x: 722, width: 329, height } as const;
export const figure = { x: 38, y: 96, width: 440, height: 420 } as const;
/** Four cells to a line. */
export const rewards = {
  x: 22,
  width: 284,
  repeatX: 4,
  spaceX: 12,
  spaceY: gap.item,
  selectEnable: false,
} as const;
export const challenge = { x: 74, y: 508, width: 180, height: 56 } as const;
export const centred = { width: side.width, align: 'center' } as const;
export const countLine = { y: 452, height: gap.thumb, valign: 'middle' } as const;

export const namesGround = () =>
  image({ skin: 'Common/panel.png', width: nameTab.width + 2 * gap.item, height });

export const nameButton = <const N extends string>(name: N) =>
  button({
    name,
    skin: 'ButtonTitle/btn_biaoqian02.png',
    ...nameTab,
    labelSize: fontSize.body,
    labelColors: `${color.caption},${color.bright},${color.bright}`,
  });

export const headingBand = (y: number) =>
  image({ skin: 'Common/band.png', x: gap.item, y, width: side.width - 2 * gap.item, height: 32 });

export const heading = (words: string, y: number) =>
  box({ y }, [headingBand(0), label({ ...text.value, ...centred, text: words, y: 7 })]);

export const firstMark = () =>
  image({ name: 'img_sctz', skin: 'BattleBoss/sctz.png', right: gap.edge, y: 84 });

/** It changes only with the server's answer. */
export const followBox = () =>
  checkBox({
    name: 'check_remind',
    toggle: false,
    skin: 'Common/checkbox.png',
    label: '刷新提醒',
    labelSize: fontSize.body,
    labelColors: color.text,
    x: gap.wide,
    y: height - 48,
  });

/** What he asks of the player's own hand. */
export const adviceLine = () =>
  label({ name: 'lb_advice', ...text.overlay, width: lair.width, align: 'center', y: height - 76 });

export function showAdvice(line: { text: string; color: string }, monsterId: string) {
  const boss = Global.model.scene.monsterTemps[monsterId];
  line.text = boss ? bossAdvice(boss) : '';
  line.color = boss && needsHisHand(boss) ? color.gold : color.caption;
}

export const namePicture = (file: string) => `${Global.uiModulesPath}battleboss/${file}.png`;

/** The `status` of a map's condition. */
const UNMET = 1;

/** A line for each, and the last for all that are left; only what he lacks is red. */
export function showConditions(lines: readonly { text: string; color: string }[], mapId = '') {
  const conditions = Global.model.tabBase.tbMapPublicData[mapId]?.conditionStatus ?? [];
  lines.forEach((line, i) => {
    const told = conditions.slice(i, i + 1 < lines.length ? i + 1 : undefined);
    line.text = told.map(({ desc }) => desc).join();
    line.color = stateColor(told.every(({ status }) => status !== UNMET));
  });
}

export const stateColor = (isMet: boolean) => (isMet ? color.enough : color.short);

/** The first value of a list; a page is also opened with other things, which name nothing. */
export const firstOf = (params: unknown): string =>
  Array.isArray(params) && params.length ? String(params[0]) : '';

/** "1/2": what is left of the day's challenges. Bought ones may be more than those. */
export const challengesText = (left: number, daily: number) => `${left}/${Math.max(left, daily)}`;
