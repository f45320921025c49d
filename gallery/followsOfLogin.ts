// For tests: what each feature does once the player is there, and once he stands in the world. So a forgotten request, or one
// that comes at the wrong moment, shows without a login.
import type { Feature } from '../src/app/game/Feature';
import { timer } from '../src/kit/time/Timer';
import { follows } from './followsOf';
import type { ModelsAsNow } from './modelsAsNow';
import type { Settle } from './pressed';

const doors = import.meta.glob<Feature>('/src/modules/*/feature.ts', { eager: true });

export async function followsOfLogin(
  moment: 'load' | 'enter',
  models: ModelsAsNow,
  settle: Settle,
): Promise<string[]> {
  const lines: string[] = [];
  for (const [path, door] of Object.entries(doors)) {
    const before = timer.entries;
    const what = await follows(() => door[moment]?.(), models, settle);
    const begun = timer.entries.filter((one) => one.period && !before.includes(one));
    const all = [what, ...begun.map(({ period }) => `\n  begins what comes every ${period}`)].join('');
    if (all) lines.push(path.split('/').at(-2)! + all);
  }
  return lines;
}
