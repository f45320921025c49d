import { Color } from 'pixi.js';
import { glyphs } from '../text/GlyphAtlas';
import { layoutText, type Line, type Piece, type Run, shorten } from '../text/layoutText';
import { TextMesh } from '../text/TextMesh';
import { Node, type NodeProps } from './Node';

export interface TextProps extends NodeProps {
  font?: string;
  fontSize?: number;
  /** "#f2ceaa" */
  color?: string;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  /** Outline width, half of which shows. */
  stroke?: number;
  strokeColor?: string;
  align?: 'left' | 'center' | 'right';
  valign?: 'top' | 'middle' | 'bottom';
  /** Breaks lines at the node's width. */
  wordWrap?: boolean;
  /** What takes more ends in "…". */
  maxLines?: number;
  /** Pixels between lines. */
  leading?: number;
  letterSpacing?: number;
}

/** How a text looks, apart from its node. */
type TextLook = Required<Omit<TextProps, keyof NodeProps>>;

/** What leaves a text as large as it is. */
const paints = new Set<keyof TextLook>(['color', 'strokeColor', 'underline', 'align', 'valign']);

const underlineThickness = 1 / 14;

/** What labels and rich text have in common: runs of text, laid out in lines and drawn from the shared glyphs. */
export abstract class TextNode extends Node {
  protected readonly mesh = this.addSkin(new TextMesh());
  protected lines: Line[] = [];
  private readonly _look: TextLook = {
    font: '',
    fontSize: 14,
    color: '#ffffff',
    bold: false,
    italic: false,
    underline: false,
    stroke: 0,
    strokeColor: '#000000',
    align: 'left',
    valign: 'top',
    wordWrap: false,
    maxLines: Infinity,
    leading: 0,
    letterSpacing: 0,
  };
  private _version = -1;
  private _dirty = false;
  private _scrollY = 0;

  protected abstract runs(): Run[];

  protected override stageChanged() {
    if (this.onStage) glyphs.show(this);
    else glyphs.hide(this);
  }

  protected get look(): Readonly<TextLook> {
    return this._look;
  }

  get font() {
    return this._look.font;
  }
  set font(value: string) {
    this.set('font', value);
  }
  get fontSize() {
    return this._look.fontSize;
  }
  set fontSize(value: number) {
    this.set('fontSize', value);
  }
  get color() {
    return this._look.color;
  }
  set color(value: string) {
    this.set('color', value);
  }
  get bold() {
    return this._look.bold;
  }
  set bold(value: boolean) {
    this.set('bold', value);
  }
  get italic() {
    return this._look.italic;
  }
  set italic(value: boolean) {
    this.set('italic', value);
  }
  get underline() {
    return this._look.underline;
  }
  set underline(value: boolean) {
    this.set('underline', value);
  }
  get stroke() {
    return this._look.stroke;
  }
  set stroke(value: number) {
    this.set('stroke', value);
  }
  get strokeColor() {
    return this._look.strokeColor;
  }
  set strokeColor(value: string) {
    this.set('strokeColor', value);
  }
  get align() {
    return this._look.align;
  }
  set align(value: 'left' | 'center' | 'right') {
    this.set('align', value);
  }
  get valign() {
    return this._look.valign;
  }
  set valign(value: 'top' | 'middle' | 'bottom') {
    this.set('valign', value);
  }
  get wordWrap() {
    return this._look.wordWrap;
  }
  set wordWrap(value: boolean) {
    this.set('wordWrap', value);
  }
  get maxLines() {
    return this._look.maxLines;
  }
  set maxLines(value: number) {
    this.set('maxLines', value);
  }
  get leading() {
    return this._look.leading;
  }
  set leading(value: number) {
    this.set('leading', value);
  }
  get letterSpacing() {
    return this._look.letterSpacing;
  }
  set letterSpacing(value: number) {
    this.set('letterSpacing', value);
  }

  /** Size of the text itself, whatever the node's size. */
  get textWidth() {
    this.layout();
    let width = 0;
    for (const line of this.lines) width = Math.max(width, line.width);
    return Math.ceil(width);
  }
  get textHeight() {
    this.layout();
    let height = 0;
    for (const line of this.lines) height += line.height + this.leadingOf(line);
    return height - this.leadingOf(this.lines[this.lines.length - 1]);
  }

  /** How far the text is shifted up inside a clipped node. */
  get scrollY() {
    return this._scrollY;
  }
  set scrollY(value: number) {
    this._scrollY = value;
    this.mesh.y = -value;
  }

  override get isLink(): boolean {
    return this.listeners.has('click');
  }

  protected override measureWidth() {
    return this.textWidth;
  }
  protected override measureHeight() {
    return this.textHeight;
  }

  private set<K extends keyof TextLook>(key: K, value: TextLook[K]) {
    if (this._look[key] === value) return;
    this._look[key] = value;
    if (paints.has(key)) this.lookChanged();
    else this.changed();
  }

  /** To be called when the text or its look changed. It is laid out when somebody asks, and drawn with the frame. */
  protected changed() {
    this.lookChanged();
    if (isNaN(this._width) || isNaN(this._height)) super.sizeChanged();
  }

  private lookChanged() {
    this._dirty = true;
    if (this.onStage) glyphs.changed(this);
  }

  protected override sizeChanged() {
    if (this._look.wordWrap) this._dirty = true;
    super.sizeChanged();
    if (this.onStage) glyphs.changed(this);
  }

  protected override grayChanged() {
    super.grayChanged();
    if (this.onStage) glyphs.changed(this);
  }

  private layout() {
    if (!this._dirty && this._version === glyphs.version) return;
    this._dirty = false;
    this._version = glyphs.version;
    const wrapWidth = this._look.wordWrap && !isNaN(this._width) ? this._width : 0;
    this.lines = shorten(layoutText(this.runs(), wrapWidth), this._look.maxLines, wrapWidth);
  }

  /** How much the nodes above enlarge it, in steps that keep the number of painted glyphs low. */
  private get zoom(): number {
    let zoom = this.scaleX;
    // The topmost is the stage, whose scale is the glyphs' density.
    for (let node = this.parent; node?.parent; node = node.parent) zoom *= node.scaleX;
    return Math.max(1, Math.round(zoom * 20) / 20);
  }

  /** Puts the glyphs in place; the glyph atlas calls it with the frame. */
  paint() {
    this.layout();
    const { mesh, zoom } = this;
    const gray = this.grayed;
    mesh.begin();
    this.eachPiece(({ run, text, width }, x, y, line) => {
      if (run.picture) return;
      const { face, letterSpacing = 0 } = run;
      const color = gray ? grayOf(run.color) : run.color;
      let pen = x;
      const painted = face.finer(zoom);
      for (const char of text) {
        const glyph = painted.glyph(char);
        mesh.add(glyph, pen, y + line.baseline, color);
        pen += glyph.advance + letterSpacing;
      }
      if (run.underline === undefined) return;
      // Thinner than a pixel of the canvas, it would fall between two rows of them and be gone.
      const least = Math.max(1, 1 / glyphs.density);
      const thickness = Math.max(least, Math.round(face.style.size * underlineThickness));
      const lineColor = gray ? grayOf(run.underline) : run.underline;
      mesh.addRect(x, y + line.baseline + 2, width, thickness, lineColor);
    });
    mesh.end();
  }

  /** Runs through the text as it stands, with the place of each piece in the node. */
  protected eachPiece(visit: (piece: Piece, x: number, y: number, line: Line) => void) {
    const { align, valign } = this._look;
    const { width } = this;
    const spare = isNaN(this._height) ? 0 : this._height - this.textHeight;
    let y = valign === 'middle' ? Math.round(spare / 2) : valign === 'bottom' ? spare : 0;
    for (const line of this.lines) {
      const aligned = line.pieces[0]?.run.align ?? align;
      const free = width - line.width;
      const left = aligned === 'center' ? Math.round(free / 2) : aligned === 'right' ? Math.round(free) : 0;
      for (const piece of line.pieces) visit(piece, left + piece.x, y, line);
      y += line.height + this.leadingOf(line);
    }
  }

  private leadingOf(line: Line) {
    return line.pieces[0]?.run.leading ?? this._look.leading;
  }
}

/** A text in a look, ready to be laid out. */
export function runOf(text: string, look: Readonly<TextLook>): Run {
  const color = numberOf(look.color);
  const black = !look.stroke || numberOf(look.strokeColor) === 0;
  const face = glyphs.face({
    family: look.font,
    size: look.fontSize,
    bold: look.bold,
    italic: look.italic,
    stroke: look.stroke,
    strokeColor: look.strokeColor,
    fill: black ? '#ffffff' : look.color,
  });
  return {
    text,
    face,
    color: black ? color : 0xffffff,
    underline: look.underline ? color : undefined,
    letterSpacing: look.letterSpacing,
  };
}

const numbers = new Map<string, number>();

function numberOf(color: string) {
  let value = numbers.get(color);
  if (value === undefined) numbers.set(color, (value = Color.shared.setValue(color).toNumber()));
  return value;
}

function grayOf(color: number) {
  const light = Math.round((color >> 16) * 0.3 + ((color >> 8) & 255) * 0.59 + (color & 255) * 0.11);
  return (light << 16) | (light << 8) | light;
}
