import type {Shop} from './records';

/** A shop's profile is whole: all fields, and a door photo that nobody has turned down. */
export const hasProfile = ({complete, door_photo}: Shop): boolean =>
  complete && (door_photo.state === 'passed' || door_photo.state === 'review');
