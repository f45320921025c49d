import { BaseSequencer, type TestSpecification } from 'vitest/node';

/** A file that takes minutes and begins last keeps the whole run waiting. A first run knows only their sizes. */
const LONG =
  /\/(audit\/(randomRequests|newcomer|redDots|progress|requests\/\w+)|e2e\/(rough\w+|tour|lasting|combat))\.test\.ts$/;

/** The short ones fill the gaps at the end. A worker goes on with another file only if it is of the same project. */
const ORDER = ['play', 'audit', 'keeping', 'logic', 'logic-mocks'];

export class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const rank = ({ moduleId, project }: TestSpecification) =>
      LONG.test(moduleId) ? -1 : ORDER.indexOf(project.name);
    const sorted = (await super.sort(files)).sort((a, b) => rank(a) - rank(b));
    if (!process.env.QUICK) return sorted;
    // Who has just changed something wants to know at once, not in the shortest time for all.
    const near = process.env.NEAR?.split(',') ?? [];
    const distance = ({ moduleId }: TestSpecification) =>
      near.findIndex((file) => moduleId.endsWith(`/${file}`)) + 1 || Infinity;
    return sorted.reverse().sort((a, b) => distance(a) - distance(b) || 0);
  }
}
