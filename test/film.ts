import {act} from '@testing-library/react-native';
import {Component} from 'react';
import type {ReactVideoProps} from 'react-native-video';

/**
 * Stands in for the phone's video player, for `jest.mock('react-native-video', () => require('…/test/film'))`: it records what
 * the app tells it, and tests send the events of a video.
 */
export const film = {
  told: {} as ReactVideoProps,
  sought: [] as number[],
  loads: (duration = 120) => act(async () => film.told.onLoad?.({duration} as never)),
  runs: (currentTime: number) => act(async () => film.told.onProgress?.({currentTime} as never)),
  ends: () => act(async () => film.told.onEnd?.()),
  breaks: () => act(async () => film.told.onError?.({} as never)),
};

export default class extends Component<ReactVideoProps> {
  seek = (seconds: number) => film.sought.push(seconds);
  render() {
    film.told = this.props;
    return null;
  }
}
