import {Animated} from 'react-native';

/** React rehearses the end of each view while the app is developed. What moves in it goes on, unless the view stays away. */
export function keepMoving(): void {
  const {prototype} = Animated.Value as unknown as {prototype: {__detach(): void; __getChildren(): unknown[]}};
  const end = prototype.__detach;
  prototype.__detach = function () {
    void Promise.resolve().then(() => this.__getChildren().length || end.call(this));
  };
}
