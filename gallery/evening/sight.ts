// What a newcomer sees on the screen: arrows, windows, and the buttons in them.
import { Global } from '../../src/core/Global';
import { Button } from '../../src/kit/display/Button';
import { Dialog } from '../../src/kit/display/Dialog';
import { Label } from '../../src/kit/display/Label';
import type { Node, Point } from '../../src/kit/display/Node';
import { RichText } from '../../src/kit/display/RichText';
import { stage } from '../../src/kit/stage/Stage';
import { GuideView } from '../../src/modules/guide/GuideView';
import { layers } from '../../src/ui/layers';
import type { UIBase } from '../../src/ui/UIBase';
import { openWindows } from '../rough/desk';
import { controlsIn, spotOf } from '../rough/finger';

/** Every window has one main button, and it is red. Others lead on by their words. */
const MAIN = /btn_red/;
const LEADS_ON = /领取|确定|继续|前往|挑战|进入|使用|接受|接取|免费|知道了|复活/;
/** What costs money or leads out of the game, a newcomer leaves alone. */
const LEADS_ASTRAY = /元|充值|购买|登录|取消|解散|退出/;
const CLOSES = /^(btn|but)_(close|back|n|no|cancel)$/;

export interface Choice {
  readonly at: Point;
  readonly words: string;
}

const { layUiContainer, layTopContainer } = layers;

export const isDead = () => !!Global.model.entityMgr.getMainChar()?.dataInfo?.death;

export const nameOf = (window: UIBase) => window.name || window.mdrName || window.constructor.name;

/** What takes taps and is no part of the main screen; the topmost last. */
export const windows = (): UIBase[] =>
  openWindows().filter((window) => {
    const view = window.getView();
    const isApart =
      view instanceof Dialog || view.parent === layUiContainer || view.parent === layTopContainer;
    return isApart && controlsIn(view).length > 0;
  });

/** Something lies over the player himself. */
export const isCovered = () =>
  !Global.model.world.ground?.contains(stage.hitAt(stage.width / 2, stage.height / 2));

function* shownIn(node: Node): Generator<Node> {
  if (!node.visible || !node.alpha) return;
  yield node;
  for (const child of node.children) yield* shownIn(child);
}

export function named(name: string): Node | undefined {
  for (const node of shownIn(stage)) if (node.name === name) return node;
  return undefined;
}

export const all = (isWanted: (node: Node) => boolean) => [...shownIn(stage)].filter(isWanted);

function wordsIn(node: Node): string {
  if (!node.visible) return '';
  if (node instanceof Label) return node.text;
  if (node instanceof RichText) return node.html.replace(/<[^>]*>/g, '');
  return node.children.map(wordsIn).join('');
}

/** Where the topmost arrow points. */
export function arrow(): Choice | undefined {
  const last = all((node) => node instanceof GuideView).at(-1);
  const at = last?.localToGlobal(0, 0);
  return last && at && stage.hitTest(at.x, at.y) ? { at, words: wordsIn(last) } : undefined;
}

const placed = (nodes: Node[]): Choice[] =>
  nodes.flatMap((node) => {
    const at = spotOf(node);
    return at ? [{ at, words: wordsIn(node) || node.name }] : [];
  });

/** The buttons of a window that lead on, the main one first, and those that close it. */
export function choicesIn(view: Node): { onward: Choice[]; out: Choice[] } {
  const buttons = controlsIn(view).filter((node) => node instanceof Button && !node.isAwaiting) as Button[];
  const isSafe = (button: Button) => !LEADS_ASTRAY.test(wordsIn(button));
  const main = buttons.filter((button) => MAIN.test(button.skin) && isSafe(button));
  const others = buttons.filter(
    (button) => !MAIN.test(button.skin) && LEADS_ON.test(wordsIn(button)) && isSafe(button),
  );
  return {
    onward: placed([...main, ...others]),
    out: placed(buttons.filter(({ name }) => CLOSES.test(name))),
  };
}
