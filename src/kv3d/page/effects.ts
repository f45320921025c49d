// The page for looking at effects. Its address takes the names of its form: effects.html?names=fire,ice&ground=cave
import { grounds } from './Ground';
import { Showcase } from './Showcase';
import { strips, type StripOptions } from './strips';

/** The side of a cell at a scale of 1. */
const CELL = 320;
/** Milliseconds between an effect's end and its next play. */
const PAUSE = 500;
const LONGEST_FRAME = 100;

const form = document.querySelector('form')!;
const main = document.querySelector('main')!;
const showcase = new Showcase(document.querySelector('canvas')!);
const field = (name: string) => form.querySelector<HTMLInputElement>(`[name="${name}"]`);
const text = (name: string) => field(name)!.value;

async function show() {
  const names = await showcase.names(text('names'));
  await showcase.ground.load(text('ground'));
  const [scale, turn] = [Number(text('scale')), Number(text('turn'))];
  const cell = CELL * Math.max(scale, names.length === 1 ? 2 : 1);
  const columns = Math.max(Math.floor(innerWidth / cell), 1);
  const showing = { scale, turn, role: text('role'), action: text('action'), socket: text('socket') };
  showcase.show(names, showing, { columns, cell });
  const labels = names.map((name, i) => {
    const link = Object.assign(document.createElement('a'), { textContent: name, href: `?names=${name}` });
    link.style.cssText = `left: ${(i % columns) * cell}px; top: ${Math.floor(i / columns) * cell}px`;
    return link;
  });
  main.replaceChildren(showcase.canvas, ...labels);
}

function play(before: number) {
  requestAnimationFrame((now) => {
    for (const exhibit of showcase.exhibits)
      if (exhibit.age > exhibit.effect.maxTime + PAUSE) exhibit.replay();
    showcase.frame(Math.min(now - before, LONGEST_FRAME) * Number(text('speed')));
    play(now);
  });
}

function loseContext() {
  const extension = showcase.gl.getExtension('WEBGL_lose_context');
  extension?.loseContext();
  setTimeout(() => extension?.restoreContext(), PAUSE);
}

const address = new URLSearchParams(location.search);

/** For `npm run strips`, which moves the time itself. */
const effectsPage = { showcase, strips: (options: StripOptions) => strips(showcase, options) };
export type EffectsPage = typeof effectsPage;
Object.assign(window, { effectsPage });

if (!address.has('still')) {
  field('ground')!.append(...Object.keys(grounds).map((name) => new Option(name)));
  document.querySelector('datalist')!.append(...(await showcase.names()).map((name) => new Option(name)));
  for (const [name, value] of address) Object.assign(field(name) ?? {}, { value });
  form.addEventListener('change', () => void show());
  form.addEventListener('submit', (event) => {
    event.preventDefault();
    void show();
  });
  field('lose')!.addEventListener('click', loseContext);
  await show();
  play(0);
}
