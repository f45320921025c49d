/** The scale with which the tables' models fill their boxes. */
export const FILLING = 1.5;

/** The `zoom` of a `FigureBox` for the scale that a row gives its model; without one it fills the box. */
export const zoomOf = (scale: string | number | undefined) => (Number(scale) || FILLING) / FILLING;
