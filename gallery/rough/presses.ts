// Presses a page's buttons as somebody does who says yes to every question.
import { Global } from '../../src/core/Global';
import { Button } from '../../src/kit/display/Button';
import { List } from '../../src/kit/display/List';
import type { Node } from '../../src/kit/display/Node';
import { UIEnum } from '../../src/ui/UIEnum';
import { UIManager } from '../../src/ui/UIManager';
import { openWindows, type Place, windowOf } from './desk';
import { ancestry, controlsIn, isTab, spotOf, tap } from './finger';
import { holdBack, type Request } from './line';
import { quiet } from './time';

/** Why a press came to nothing: the item that he was offered to buy instead, and the last thing that he was told or asked. */
export const wanting: { itemId?: string; tip?: string } = {};
let told = 0;

const { tips } = Global.model;
const [showCommonTip, showAlert, showFastBuy] = [
  tips.showCommonTip.bind(tips),
  tips.showAlert.bind(tips),
  tips.showFastBuy.bind(tips),
];
tips.showCommonTip = (text) => {
  told++;
  showCommonTip((wanting.tip = text));
};
tips.showAlert = (text, ...terms) => showAlert((wanting.tip = text.replace(/<[^>]*>/g, '')), ...terms);
tips.showFastBuy = (itemId, ...terms) => showFastBuy((wanting.itemId = itemId), ...terms);

/** The look of a page's main button, which does what the page is there for. */
export const MAIN_SKIN = 'Common/btn_red.png';

const isButton = (node: Node) => node instanceof Button;
/** The main button of a wheel is a picture. */
export const isLikeButton = (node: Node) => isButton(node) || /^(btn|box)_/.test(node.name);

/** Those of the open page that a tap reaches, but for its tabs and the ways out. */
export function buttonsOf(place: Place, isWanted: (node: Node) => boolean = isButton): Node[] {
  const view = windowOf(place)?.getView();
  return (view ? controlsIn(view) : []).filter(
    (node) => isWanted(node) && !isTab(node) && !/btn_(close|back)$/.test(node.name) && !!spotOf(node),
  );
}

export function tapOn(node?: Node) {
  const spot = node && spotOf(node);
  if (spot) tap(spot);
}

/** The yes of the question that shows. */
export function findYes(): Node | undefined {
  const question = UIManager.allModuleInstance[UIEnum.ALERT];
  return question?.isShow ? controlsIn(question.getView()).find(({ name }) => name === 'btn_y') : undefined;
}

/** No request leaves; answers those that the press itself has made. */
export async function press(button: Node): Promise<Request[]> {
  const requests: Request[] = [];
  const send = async (node?: Node) => {
    requests.push(...(await holdBack(() => tapOn(node))));
    await quiet();
  };
  const wasAsking = UIManager.isShow(UIEnum.ALERT);
  await send(button);
  if (!wasAsking) await send(findYes());
  return requests;
}

/** It does nothing but choose its row, which is chosen. */
const isChosen = (button: Node) =>
  !button.listeners.get('click')?.some(({ caller }) => caller !== button) &&
  ancestry(button).some((cell) => {
    const list = cell.parent?.parent;
    return list instanceof List && list.getCell(list.selectedIndex) === cell;
  });

/** It is dead to the touch: it neither asks, nor tells why not, nor opens or closes anything. */
export async function isLocked(button: Node): Promise<boolean> {
  if (!button.displayed) return false;
  if (ancestry(button).some((node) => node.disabled || node.mouseEnabled === false)) return true;
  if (!spotOf(button) || isChosen(button)) return false;
  const [toldBefore, windows] = [told, openWindows().length];
  return !(await press(button)).length && told === toldBefore && openWindows().length === windows;
}
