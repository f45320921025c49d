// The page for the engine's own scenes and characters: scenes.html?show=walk
import { FpsMc, FpsStage } from '../../spare/display/FpsStage';
import { DisplaysShow } from './DisplaysShow';
import { showRider, showSkills } from './previews';
import { SunShow } from './SunShow';
import { Viewer, type Show } from './Viewer';
import { WalkShow } from './WalkShow';

/**
 * The `!` only satisfies the type check: an id that the page lacks yields null, which shows up
 * where the result is first used.
 */
const canvas = (id: string) => document.querySelector<HTMLCanvasElement>(`#${id}`)!;
const field = (name: string) => document.querySelector<HTMLInputElement>(`[name="${name}"]`)!;
const output = document.querySelector('output')!;
const viewer = new Viewer(canvas('view'));

/** Each makes its show and connects its part of the form; `tell` writes the line of text. */
const shows: Record<string, (() => { show: Show; tell?: () => string }) | undefined> = {
  walk() {
    const show = new WalkShow(viewer);
    const load = () => void show.load(field('scene').value);
    field('scene').onchange = load;
    field('wall').onchange = () => (show.isWalled = field('wall').checked);
    field('lines').onchange = () => (show.showsLines = field('lines').checked);
    viewer.canvas.onclick = ({ offsetX, offsetY }) => show.click(offsetX, offsetY);
    // Setting `onchange` doesn't run it for the value that the field already has, so the first
    // scene is loaded by hand.
    load();
    const tell = () => {
      const { progress, probeLight, hidden, isPicked } = show;
      // An array in a template is joined with commas, so [255, 128, 0] becomes `rgb(255,128,0)`.
      output.style.borderLeftColor = `rgb(${probeLight})`;
      const inTheWay = hidden.length ? `hidden: building ${hidden}` : 'nothing hidden';
      return `probes' light ${probeLight.join(' ')} · ${Math.round(progress * 100)}% loaded · ${inTheWay}${isPicked ? ' · picked' : ''}`;
    };
    return { show, tell };
  },
  sun() {
    const show = new SunShow(viewer);
    field('shadows').onchange = () => (show.castsShadows = field('shadows').checked);
    return { show };
  },
  displays: () => ({ show: new DisplaysShow(viewer) }),
  rider() {
    showRider(viewer);
    return { show: {} };
  },
  skills() {
    const preview = showSkills(viewer);
    return { show: {}, tell: () => `class ${preview?.paramId} · ${preview?.mainChar.skillVo?.name ?? ''}` };
  },
};

const asked = new URLSearchParams(location.search).get('show') ?? '';
/**
 * With `hasOwn`, a name that every object inherits, such as `toString`, isn't taken for a show; it
 * falls back to `walk`, as a missing `show` does.
 */
const name = Object.hasOwn(shows, asked) ? asked : 'walk';
/**
 * Only the chosen show is made, so the handlers of the others are never attached.
 */
const { show, tell } = shows[name]!();
document.querySelector(`#${name}`)?.removeAttribute('hidden');

const overlay = FpsStage.getInstance();
const axes = canvas('axes').getContext('2d')!;
overlay.init(canvas('fps'), document.querySelector('#loading')!);
overlay.removeShowLoad();

function play(before: number) {
  requestAnimationFrame((now) => {
    const { canvas: view } = viewer;
    // Assigning a canvas size clears the canvas even when the number stays the same, so it is done
    // only on a real change, and before the frame is drawn.
    if (view.width !== view.clientWidth || view.height !== view.clientHeight) {
      [view.width, view.height] = [view.clientWidth, view.clientHeight];
    }
    // Comes before the texts below, which read the state and the draw count that this frame
    // leaves.
    viewer.frame(show, now - before);
    FpsMc.tipStr = `${viewer.drawCalls} draws`;
    output.value = tell?.() ?? '';
    axes.clearRect(0, 0, axes.canvas.width, axes.canvas.height);
    overlay.makeXyzLine(axes);
    // Asked for last, so an error thrown above ends the loop.
    play(now);
  });
}

play(performance.now());
