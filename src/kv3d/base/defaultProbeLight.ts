import { Vector3D } from '../math/Vector3D';

const greys = [
  0.4444730390920146, -0.3834955622240026, -0.33124467509627725, 0.09365654209093091, -0.05673310882817577,
  0.2120523322966496, 0.02945768486978205, -0.04965996229802928, -0.1136529129285836,
];

/** The light where no probe is: nine coefficients of spherical harmonics, each for red, green and blue. */
export const defaultProbeLight = () => greys.map((grey) => new Vector3D(grey, grey, grey));
