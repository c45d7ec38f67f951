// What the area for new shops offers to other areas; everything else here is its own.
export {hasGiftsLeft} from './zone/records';
