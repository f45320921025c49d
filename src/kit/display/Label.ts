/*
 * Hands its whole text on as a single run in the node's current look.
 */
import type { Run } from '../text/layoutText';
import { runOf, TextNode, type TextProps } from './TextNode';

export interface LabelProps extends TextProps {
  text?: string;
}

/** Text in one look. */
export class Label extends TextNode {
  private _text = '';

  get text(): string {
    return this._text;
  }
  set text(value: string | number) {
    // 0 shows as "0", null as nothing; equal text ends before `changed`.
    const text = value == null ? '' : String(value);
    if (text === this._text) return;
    this._text = text;
    this.changed();
  }

  protected runs(): Run[] {
    return [runOf(this._text, this.look)];
  }
}
