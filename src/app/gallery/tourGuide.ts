// The page's side of the tour, `e2e/tour.test.ts`.
import type { UIBase } from '../../ui/UIBase';
import { hideSample, loadWindowSamples, showSample } from './windowSamples';

const samples = await loadWindowSamples();
let shown: () => UIBase | undefined = () => undefined;

/** Of each sample, what can leave the page. `path` finds its window. */
export const stops = Object.entries(samples).map(
  ([name, { type, of = name, commands = [], clicks = [], tabs = [], veteranOnly = false }]) => ({
    name,
    path: type?.name ?? of,
    commands,
    clicks,
    tabs,
    veteranOnly,
  }),
);

export function open(name: string) {
  shown = showSample(name, samples[name]);
}

export function close() {
  hideSample(shown());
}
