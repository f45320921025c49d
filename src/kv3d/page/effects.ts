// The page for looking at effects. Its address takes the names of its form: effects.html?names=fire,ice&ground=cave
import { clock } from './clock';
import { grounds } from './Ground';
import { Showcase } from './Showcase';
import { SKILL_CELL, skillScenes } from './SkillShow';
import { strips, type StripOptions } from './strips';

/** The side of a cell at a scale of 1. */
const CELL = 320;
/** Milliseconds between an effect's end and its next play. */
const PAUSE = 500;
/**
 * Caps how far one browser frame may move the effects. After a tab has been hidden for 2000 ms,
 * the next step is 100 ms at speed 1, so nothing leaps to its end.
 */
const LONGEST_FRAME = 100;

const form = document.querySelector('form')!;
const main = document.querySelector('main')!;
const showcase = new Showcase(document.querySelector('canvas')!);
const field = (name: string) => form.querySelector<HTMLInputElement>(`[name="${name}"]`);
const text = (name: string) => field(name)!.value;

async function show() {
  // Awaited before the choice below, so that skills and effects alike find the chosen ground
  // loaded.
  await showcase.ground.load(text('ground'));
  if (text('skill')) return showSkills();
  const names = await showcase.names(text('names'));
  const [scale, turn] = [Number(text('scale')), Number(text('turn'))];
  // A lone effect gets a cell at least twice as large: 640 at a scale of 1, but 960 at 3. Among
  // several, a scale below 1 still leaves a cell of 320.
  const cell = CELL * Math.max(scale, names.length === 1 ? 2 : 1);
  // At least one column, even in a window narrower than a cell; with 0 the remainder below would
  // be NaN.
  const columns = Math.max(Math.floor(innerWidth / cell), 1);
  const showing = { scale, turn, role: text('role'), action: text('action'), socket: text('socket') };
  showcase.show(names, showing, { columns, cell });
  const labels = names.map((name, i) => {
    const link = Object.assign(document.createElement('a'), { textContent: name, href: `?names=${name}` });
    // With 3 columns of 320, the label at index 5 stands at left 640, top 320.
    link.style.cssText = `left: ${(i % columns) * cell}px; top: ${Math.floor(i / columns) * cell}px`;
    return link;
  });
  // The canvas must stay the first child, since `tendSkills` finds the label of show i at child i
  // + 1.
  main.replaceChildren(showcase.canvas, ...labels);
}

function showSkills() {
  const { width, height } = SKILL_CELL;
  const scenes = skillScenes.filter(({ title }) => ['all', title].includes(text('skill')));
  const columns = Math.max(Math.floor(innerWidth / width), 1);
  showcase.showSkills(scenes, columns);
  const labels = scenes.map(({ title }, i) => {
    // Without text here; `tendSkills` writes it anew on each frame.
    const link = Object.assign(document.createElement('a'), { href: `?skill=${title}` });
    link.style.cssText = `left: ${(i % columns) * width}px; top: ${Math.floor(i / columns) * height}px`;
    return link;
  });
  main.replaceChildren(showcase.canvas, ...labels);
}

/** Plays each skill again after a pause, and tells what it has reported. */
function tendSkills() {
  showcase.skillShows.forEach((show, i) => {
    if (show.endedAt !== null && clock.now > show.endedAt + PAUSE) show.play(field('sound')!.checked);
    const counts = Object.entries(show.counts).map(([what, count]) => `${what} ${count}`);
    main.children[i + 1]!.textContent = `${show.scene.title}: ${counts.join(', ')}`;
  });
}

function play(before: number) {
  requestAnimationFrame((now) => {
    for (const exhibit of showcase.exhibits)
      if (exhibit.age > exhibit.effect.maxTime + PAUSE) exhibit.replay();
    tendSkills();
    // The speed multiplies after the cap, so at speed 2 one step can reach 200 ms.
    showcase.frame(Math.min(now - before, LONGEST_FRAME) * Number(text('speed')));
    play(now);
  });
}

function loseContext() {
  const extension = showcase.gl.getExtension('WEBGL_lose_context');
  extension?.loseContext();
  // The context stays lost for 500 ms before it is restored. Where the browser lacks the
  // extension, both calls do nothing.
  setTimeout(() => extension?.restoreContext(), PAUSE);
}

const address = new URLSearchParams(location.search);

/** For `npm run strips`, which moves the time itself. */
const effectsPage = { showcase, strips: (options: StripOptions) => strips(showcase, options) };
export type EffectsPage = typeof effectsPage;
Object.assign(window, { effectsPage });

// With `still` in the address, neither the form nor the loop starts, and time moves only from
// outside through `effectsPage`.
if (!address.has('still')) {
  field('ground')!.append(...Object.keys(grounds).map((name) => new Option(name)));
  field('skill')!.append(...skillScenes.map(({ title }) => new Option(title)));
  document.querySelector('datalist')!.append(...(await showcase.names()).map((name) => new Option(name)));
  // After the options are in place, because a select can only take a value that one of its options
  // has. A name without a field is written to a throwaway object.
  for (const [name, value] of address) Object.assign(field(name) ?? {}, { value });
  form.addEventListener('change', () => void show());
  form.addEventListener('submit', (event) => {
    event.preventDefault();
    void show();
  });
  field('stop')!.addEventListener('click', () => showcase.skillShows.forEach((show) => show.stop()));
  field('lose')!.addEventListener('click', loseContext);
  await show();
  // The first difference is counted from 0 and may be large, but the cap cuts it to 100 ms.
  play(0);
}
