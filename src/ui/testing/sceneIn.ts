import { box, image, label, type Layout, view } from '../../kit/display/layout';
import type { Node } from '../../kit/display/Node';
import { text } from '../theme';

/** By the names of views. */
export type Scenes = Record<string, (view: never) => void>;

/** Registers scenes for the gallery: each a view "widget.…", with what fills it. */
export const sceneIn =
  (scenes: Scenes) =>
  <Names>(name: string, content: Layout<Node, Names>, fill: (ui: Names) => void) => {
    const { width = 0, height = 0 } = content.props;
    view<unknown>(
      `widget.${name}`,
      box({ width: width + 80, height: height + 110 }, [
        image({ skin: 'Common/window.png', left: 0, right: 0, top: 0, bottom: 0 }),
        label({ ...text.heading, text: name, centerX: 0, y: 24 }),
        box({ x: 40, y: 70 }, [content]),
      ]),
    );
    scenes[`widget.${name}`] = fill;
  };
