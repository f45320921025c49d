import { Box } from './Box';
import { Button, type ButtonProps } from './Button';
import { CheckBox, type CheckBoxProps } from './CheckBox';
import { classes } from './classes';
import { Clip, type ClipProps } from './Clip';
import { Dialog } from './Dialog';
import { FontClip, type FontClipProps } from './FontClip';
import { Image, type ImageProps } from './Image';
import { Label, type LabelProps } from './Label';
import { List, type ListProps } from './List';
import { Node, type NodeProps } from './Node';
import { Panel, type PanelProps } from './Panel';
import { RichText, type RichTextProps } from './RichText';
import { Tab, type TabProps } from './Tab';
import { TextInput, type TextInputProps } from './TextInput';
import { View } from './View';
import { ViewStack, type ViewStackProps } from './ViewStack';

declare const named: unique symbol;

/**
 * A description of a node and what it holds. `Names` maps the names inside it to their controls: a view made of
 * the layout has them as fields, with their types.
 */
export interface Layout<N extends Node = Node, Names = unknown> {
  readonly make: () => N;
  readonly props: NodeProps;
  readonly children: readonly Layout[];
  readonly isRare?: boolean;
  readonly [named]?: Names;
}

type Own<P, N> = P extends { name: infer K extends string } ? { readonly [key in K]: N } : unknown;
type NamesOf<L> = L extends Layout<Node, infer Names> ? Names : unknown;
/** All names of a list of layouts in one type. */
type Inside<C extends readonly Layout[]> = C extends readonly []
  ? unknown
  : { [I in keyof C]: (names: NamesOf<C[I]>) => void }[number] extends (names: infer All) => void
    ? All
    : never;

/** Makes the builder of one kind of control, or of a widget. */
export function control<N extends Node, Props extends NodeProps>(type: new () => N) {
  return <const P extends Props, const C extends readonly Layout[] = []>(
    props: P,
    children?: C,
  ): Layout<N, Own<P, N> & Inside<C>> => ({ make: () => new type(), props, children: children ?? [] });
}

export const box = control<Box, NodeProps>(Box);
export const image = control<Image, ImageProps>(Image);
export const button = control<Button, ButtonProps>(Button);
export const checkBox = control<CheckBox, CheckBoxProps>(CheckBox);
export const label = control<Label, LabelProps>(Label);
export const richText = control<RichText, RichTextProps>(RichText);
export const textInput = control<TextInput, TextInputProps>(TextInput);
export const clip = control<Clip, ClipProps>(Clip);
export const fontClip = control<FontClip, FontClipProps>(FontClip);
export const panel = control<Panel, PanelProps>(Panel);
export const tab = control<Tab, TabProps>(Tab);
export const viewStack = control<ViewStack, ViewStackProps>(ViewStack);

/**
 * A named part, directly in a view, that few of its kind ever show: it is made when its field is first read. `showPart`
 * hides it without that.
 */
export const rare = <L extends Layout>(layout: L): L => ({ ...layout, isRare: true });

export const isMade = (view: Node, part: string) => Object.hasOwn(view, part);

/** Shows or hides a part that may be a rare one. */
export function showPart<K extends string>(
  view: Node & { readonly [P in K]: Node },
  part: K,
  isShown: boolean,
) {
  if (isShown || isMade(view, part)) view[part].visible = isShown;
}

/** A view inside another layout. */
export function embed<N extends Node, const P extends NodeProps>(
  type: new () => N,
  props: P,
): Layout<N, Own<P, N>> {
  return { make: () => new type(), props, children: [] };
}

type CellOf<T> = T extends new () => infer N
  ? N & Node
  : T extends Layout<infer N, infer Names>
    ? N & Names
    : never;

/** A list; its cells are a view class, or a layout of their own whose names are fields of each cell. */
export function list<
  const P extends ListProps & { cell?: (new () => Node) | Layout },
  N extends Node = P extends { cell: infer T } ? CellOf<T> : Node,
>({ cell, ...props }: P): Layout<List<N>, Own<P, List<N>>> {
  const make = () => {
    const made = new List<N>();
    if (typeof cell === 'function') made.makeCells(() => new cell() as N);
    else if (cell) made.makeCells(() => build(cell) as N);
    return made;
  };
  return { make, props, children: [] };
}

/** Makes the nodes of a layout; named ones become fields of the outermost. */
export function build<N extends Node, Names>(layout: Layout<N, Names>): N & Names {
  const root = layout.make();
  fill(root, layout, root);
  return root as N & Names;
}

function fill(node: Node, { props, children }: Layout, fields: object) {
  for (const child of children) {
    if (child.isRare) continue;
    const made = child.make();
    fill(made, child, fields);
    node.addChild(made);
    const { name } = child.props;
    if (!name) continue;
    // Cells and built layouts have no type that would refuse it.
    if (name in Node.prototype) throw new Error(`A layout's name "${name}" is a member of every node`);
    (fields as Record<string, Node>)[name] = made;
  }
  Object.assign(node, props);
}

/** Has each instance of a view make a rare part when it is asked for. */
function makeLater(prototype: object, { children }: Layout, part: Layout) {
  const name = part.props.name!;
  const above = children.slice(children.indexOf(part) + 1).map((one) => one.props.name!);
  Object.defineProperty(prototype, name, {
    get(this: Node & Record<string, Node>) {
      const made = part.make();
      fill(made, part, this);
      const next = above.find((one) => isMade(this, one) && this[one].parent === this);
      this.addChildAt(made, next ? this.getChildIndex(this[next]) : this.children.length);
      Object.defineProperty(this, name, { value: made });
      return made;
    },
  });
}

/** The class of a view; its instances have the layout's named nodes as fields. */
export interface ViewClass<V extends Node, Names> {
  new (): V & Names;
  readonly viewName: string;
}

function register<V extends Node, Names>(
  base: new () => V,
  viewName: string,
  layout: Layout<Node, Names>,
): ViewClass<V, Names> {
  // A mixin base must take any arguments, which a view class never gets.
  const type = class extends (base as new () => Node) {
    static readonly viewName = viewName;
    constructor() {
      super();
      fill(this, layout, this);
    }
  } as unknown as ViewClass<V, Names>;
  for (const child of layout.children) if (child.isRare) makeLater(type.prototype as object, layout, child);
  classes.register(viewName, type);
  return type;
}

/** Names become fields: one like "top" or "close" would take the place of the view's own member, and doesn't compile. */
type FitFor<V, Names> = [keyof V & keyof Names] extends [never]
  ? unknown
  : { nameIsTaken: keyof V & keyof Names };

/** A view under its dotted name: `const BagUI = view('ui.modules.bag.BagUI', box({…}, […]))`. */
export const view = <Names>(name: string, layout: Layout<Node, Names> & FitFor<View, Names>) =>
  register<View, Names>(View, name, layout);

/** A view that pops up as a dialog. */
export const dialog = <Names>(name: string, layout: Layout<Node, Names> & FitFor<Dialog, Names>) =>
  register<Dialog, Names>(Dialog, name, layout);
