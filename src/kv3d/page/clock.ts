/** The page's time in milliseconds. The engine reads it as its own, so it can be slowed, stopped and stepped. */
export const clock = { now: 0 };

performance.now = () => clock.now;
