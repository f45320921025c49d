/*
 * Checks that the mode which the page shows agrees with two stored settings, and that a new choice
 * writes both of them back. The settings model is replaced by one that reads and writes the plain
 * record `values`, which the assertions then compare.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { SetType } from '../../core/SetType';
import { giveModels } from '../../core/testModels';
import { testStage } from '../../kit/testing/stage';
import { TeamEnum } from './TeamEnum';
import { TeamsMediator } from './TeamsMediator';

await testStage();
// Vitest lifts this above the imports, so the stub is in place before the mediator's module loads.
vi.mock('./MyTeamMediator', () => ({
  MyTeamMediator: class {
    setIndex() {}
    show() {}
    hide() {}
  },
}));

const { FORBID_INVITED_TO_TEAM: BARRED, TEAM_ACCEPT } = SetType.keys;
const { REFUSE, MANUAL, AUTO } = TeamEnum.MODE;
const { on, off } = SetType.state;
/**
 * In the order of the list's entries: an index in the list is an index here.
 */
const modes = [REFUSE, MANUAL, AUTO];
const values: Record<number, string> = {};

beforeEach(() =>
  giveModels({
    settings: {
      getData: (key: number) => values[key],
      isOn: (key: number) => values[key] === on,
      setting: (key: number, value: string) => (values[key] = value),
    },
  }),
);

// The bar outranks the stored mode: with it on, both MANUAL and AUTO show as REFUSE.
test.for([
  [MANUAL, off, MANUAL],
  [MANUAL, on, REFUSE],
  [AUTO, on, REFUSE],
])(
  'with the mode %s and invitations barred: %s, the mode %s is shown; another choice holds',
  ([mode, bar, shown]) => {
    // Sets both keys, since `values` still holds what the case before it wrote.
    Object.assign(values, { [TEAM_ACCEPT]: mode, [BARRED]: bar });
    const page = new TeamsMediator();
    page['initMdr']();
    page['opened']();
    expect(modes[page['_view'].refuseList.selectedIndex]).toBe(shown);
    page['chooseMode'](modes.indexOf(AUTO));
    expect(values).toEqual({ [TEAM_ACCEPT]: AUTO, [BARRED]: off });
    page['chooseMode'](modes.indexOf(REFUSE));
    expect(values).toEqual({ [TEAM_ACCEPT]: REFUSE, [BARRED]: on });
  },
);
