/*
 * Shows marked-up text with its inline pictures and links. The markup set through `html` is parsed
 * into runs that keep their link and picture, and painting walks the laid-out pieces to put an
 * image on those with a picture. A click walks the same pieces to find the link it meant.
 */
import { Browser } from '../host/Browser';
import { REACH } from '../stage/nearControl';
import { stage } from '../stage/Stage';
import type { Run } from '../text/layoutText';
import { parseMarkup } from '../text/parseMarkup';
import { Image } from './Image';
import type { PointerInput } from './Node';
import { runOf, TextNode, type TextProps } from './TextNode';

export interface RichTextProps extends TextProps {
  html?: string;
}

/**
 * Text with markup: font, span, b, i, u, br, p, textformat, a and img. Event: "link", with the name that the
 * clicked link carries.
 */
export class RichText extends TextNode {
  private _html = '';
  private readonly _images: Image[] = [];

  get html(): string {
    return this._html;
  }
  set html(value: string | number) {
    const html = value == null ? '' : String(value);
    if (html === this._html) return;
    this._html = html;
    if (html.includes('href') || html.includes('HREF')) this.on('click', this, this.clicked);
    else this.off('click', this, this.clicked);
    this.changed();
  }

  protected runs(): Run[] {
    return parseMarkup(this._html, this.look).map((part) => ({
      ...runOf(part.text, part.look),
      href: part.href,
      align: part.align,
      leading: part.look.leading,
      picture: part.picture,
    }));
  }

  override paint() {
    super.paint();
    let used = 0;
    this.eachPiece((piece, x, y, line) => {
      const { picture } = piece.run;
      if (!picture) return;
      // Images are pooled in order of appearance: going from three pictures to one reuses the
      // first and hides the other two below.
      const image = (this._images[used++] ??= this.addChild(new Image()));
      image.visible = true;
      image.skin = picture.src;
      image.size(picture.width, picture.height);
      // Pictures stand on the bottom of their line: at y 10, a 20 high picture in a 30 high line
      // goes to 20.
      image.pos(x, y + line.height - picture.height);
    });
    for (let i = used; i < this._images.length; i++) this._images[i].visible = false;
  }

  /** A finger may miss a link by as much as it may miss a control. */
  private clicked({ stageX, stageY }: PointerInput) {
    const point = this.globalToLocal(stageX, stageY);
    // The greatest miss still accepted; at 0 the point must lie within a piece.
    let nearest = Browser.isTouched ? REACH * stage.pageScale : 0;
    let href: string | undefined;
    this.eachPiece((piece, x, y, line) => {
      if (piece.run.href === undefined) return;
      // The larger overshoot of the two axes, 0 inside: a point 8 right of a piece and 3 below it
      // is 8 away.
      const away = Math.max(
        x - point.x,
        point.x - x - piece.width,
        y - point.y,
        point.y - y - line.height,
        0,
      );
      if (away > nearest) return;
      nearest = away;
      href = piece.run.href;
    });
    // A link "event:shop" is reported as "shop".
    if (href !== undefined) this.event('link', href.replace(/^event:/, ''));
  }
}
