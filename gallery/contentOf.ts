import { Button } from '../src/kit/display/Button';
import { FontClip } from '../src/kit/display/FontClip';
import { FrameAnimation } from '../src/kit/display/FrameAnimation';
import { Image } from '../src/kit/display/Image';
import { Label } from '../src/kit/display/Label';
import type { Node } from '../src/kit/display/Node';
import { RichText } from '../src/kit/display/RichText';
import { TextInput } from '../src/kit/display/TextInput';
import { FigureBox } from '../src/ui/widgets/FigureBox';
import { Price } from '../src/ui/widgets/Price';

/** What a node shows by itself. */
export function contentOf(node: Node): unknown[] {
  if (node instanceof Label) return [node.text];
  if (node instanceof RichText) return [node.html];
  if (node instanceof FontClip) return [node.value];
  if (node instanceof FrameAnimation) return [/(\w+)\.atlas$/.exec(node.source)?.[1]];
  if (node instanceof FigureBox) {
    const { role, weapon, wing } = node['_look'] ?? {};
    return [role && `figure ${[role, weapon, wing].filter(Boolean).join(' ')}`];
  }
  if (node instanceof Price) return [node.text, node['_old']?.visible && `once ${node['_old'].text}`];
  if (node instanceof TextInput) return [node.text || node.prompt, !node.editable && 'not to be edited'];
  if (node instanceof Button) return [node.skin, node.label, node.selected && 'selected'];
  return [node instanceof Image && node.skin];
}
