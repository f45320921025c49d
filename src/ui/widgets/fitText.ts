import type { Label } from '../../kit/display/Label';
import { fontSize } from '../theme';

/** Sets the text of a label with a width: smaller where it has no room, and cut short if that doesn't help. */
export function fitText(label: Label, text: string, size: number = fontSize.body) {
  label.text = text;
  label.fontSize = size;
  if (label.textWidth <= label.width) return;
  label.fontSize = Math.max(fontSize.small, Math.floor((size * label.width) / label.textWidth));
  const signs = Array.from(text);
  while (label.textWidth > label.width && signs.pop()) label.text = `${signs.join('')}…`;
}
