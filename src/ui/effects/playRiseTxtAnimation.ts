import { Label } from '../../kit/display/Label';
import type { Node } from '../../kit/display/Node';
import { fontSize } from '../theme';
import { type RiseOptions, UIRiseAnimationVo } from './UIRiseAnimationVo';

const rising = new WeakMap<Node, UIRiseAnimationVo>();

/** Lets a text rise over a node and fade away. Several rise side by side. */
export function playRiseTxtAnimation(target: Node, content: string, options: RiseOptions = {}): Label {
  let texts = rising.get(target);
  if (!texts) rising.set(target, (texts = new UIRiseAnimationVo(target, () => rising.delete(target))));
  const label = Object.assign(new Label(), { text: content, align: 'center', bold: true });
  texts.addAndPlayGoUpTxt(label, { moveHeight: 80, fontSize: fontSize.small, ...options });
  return label;
}
