import { BaseSequencer, type TestSpecification } from 'vitest/node';

/** A file that takes minutes and begins last keeps the whole run waiting. A first run knows only their sizes. */
const LONG = /\/(audit\/(randomRequests|newcomer|redDots)|e2e\/(rough\w+|tour|lasting|combat))\.test\.ts$/;

export class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const sorted = await super.sort(files);
    const isLong = ({ moduleId }: TestSpecification) => LONG.test(moduleId);
    return [...sorted.filter(isLong), ...sorted.filter((file) => !isLong(file))];
  }
}
