/*
 * Draws the panel of four PK modes, one row each, and supplies the skin name that the player's
 * corner uses for the current mode.
 */
import { box, button, image, label, view } from '../../../kit/display/layout';
import { fontSize, gap, text } from '../../../ui/theme';

const WIDTH = 290;
const ROW = 50;

/**
 * File names count from 1, so mode 0 gives PkStateBtn01. The fixed zero suits single digits only.
 */
export const pkModeSkin = (mode: number) => `NewGameMain/PkStateBtn0${mode + 1}.png`;

/**
 * The literal type M keeps names such as box_state2 known to the compiler. Mode 2 starts 100
 * pixels below mode 0.
 */
const choice = <const M extends number>(mode: M, meaning: string) =>
  box(
    {
      name: `box_state${mode}` as const,
      x: gap.item,
      y: gap.item + mode * ROW,
      width: WIDTH - 2 * gap.item,
      height: ROW,
    },
    [
      image({ skin: 'Common/row.png', left: 0, right: 0, top: 2, bottom: 2 }),
      button({ skin: pkModeSkin(mode), x: gap.item, y: 10, width: 68, height: 30, mouseEnabled: false }),
      label({ ...text.body, fontSize: fontSize.small, text: meaning, x: 86, height: ROW, valign: 'middle' }),
    ],
  );

export const PlayerPKStateUI = view(
  'ui.main.PlayerPKStateUI',
  box({ width: WIDTH, height: 4 * ROW + 2 * gap.item }, [
    image({ skin: 'NewGameMain/bg_gengduo.png', left: 0, right: 0, top: 0, bottom: 0 }),
    choice(0, '不会攻击任何玩家'),
    choice(1, '可攻击队友以外的玩家'),
    choice(2, '可攻击同门以外的玩家'),
    choice(3, '可攻击所有玩家'),
  ]),
);
