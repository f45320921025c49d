/*
 * Runs the flight of a newly worn piece into its page on a real stage, once to its end and once
 * with the page closed on the way. The test only prepares the model and opens the page;
 * `EquipFlight` does the rest by itself. Both ways must lead to the same state: the suit is told,
 * the target is cleared and no flying cell is left.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { Global } from '../../core/Global';
import { EquipVo } from '../../core/tables/EquipVo';
import { giveModels, tableOf } from '../../core/testModels';
import { Box } from '../../kit/display/Box';
import { testStage } from '../../kit/testing/stage';
import { AppModule } from '../../ui/AppModule';
import { PropsView } from '../../ui/cells/PropsView';
import { getCommonEquipPropsViews } from '../../ui/flightTargets';
import { addLayers, layers } from '../../ui/layers';
import { fakeContent } from '../../ui/testing/fakeContent';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { EquipFlight } from './EquipFlight';

/**
 * An empty page whose name matches `targetAutoUseMdrName`, which is what the piece waits for.
 */
class EquipmentPage extends UIBase<Box, unknown> {
  constructor() {
    super(layers.layUiContainer);
  }
  override get mdrName() {
    return 'EquipmentMediator';
  }
  protected override initMdr() {
    this._view = new Box();
  }
}
const app = AppModule.getInstance();

beforeAll(async () => {
  (await testStage()).start();
  await fakeContent();
  addLayers();
  new EquipFlight();
});

test.each(['lands', 'is cut short'])(
  'when a piece %s, its suit is told and the next piece may fly',
  async (how) => {
    // Recorded but not carried out, so no suit window really opens.
    const show = vi.spyOn(UIManager, 'show').mockReturnValue();
    const equipVos = tableOf(EquipVo, 'id', [{ id: 'old' }, { id: 'new' }]);
    const slot = new PropsView();
    const autoUse = {
      targetAutoUseMdrName: 'EquipmentMediator' as string | undefined,
      targetAutoUseComplete: true,
      curEquipType: -1,
      curEquipPos: 3,
      oldEquipID: 'old',
      curEquipID: 'new',
      flyProps: [],
      // Depends on the current piece: were `curEquipID` emptied before the suits are read, the
      // expected 7 would be missing.
      get addSuitIDS() {
        return this.curEquipID ? [7] : [];
      },
    };
    // Configurable, because the second case defines the same slot again.
    Object.defineProperty(getCommonEquipPropsViews('EquipmentMediator'), autoUse.curEquipPos, {
      configurable: true,
      get() {
        // Being asked for the slot shows that the flight is looking for its target; the page
        // closes right after that code has run.
        if (how !== 'lands') queueMicrotask(() => app.hideView(EquipmentPage));
        return slot;
      },
    });
    giveModels({ user: {}, autoUse, props: { equipVos, allEquips: {}, color: [] } });
    app.showView(EquipmentPage);
    // Polled, as the flight takes time; the checks below rely on its being over.
    await expect.poll(() => show).toHaveBeenCalledWith(UIEnum.SUIT_ACTIVATE_TIP, { array: [7] });
    expect([autoUse.targetAutoUseMdrName, autoUse.targetAutoUseComplete]).toEqual([undefined, true]);
    expect(Global.model.user).toEqual({});
    expect([autoUse.flyProps, layers.layTopContainer.getChildByName('flyingPiece')]).toEqual([[], undefined]);
    // Only a piece that lands is sure to be drawn in the slot.
    if (how === 'lands') expect(slot.template).toBe(equipVos.new);
    app.hideView(EquipmentPage);
    show.mockRestore();
  },
);
