// No confirmation comes any more from who has left, nor after the realm has stopped in the middle of a spin.
export { payAllPrizes as leave, payAllPrizes as ready } from '../rules/draws';
