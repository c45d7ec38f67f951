import {Animated} from 'react-native';

/** In development React removes each new view once and mounts it again (`StrictMode`): its animations must survive that. */
export function keepMoving(): void {
  const {prototype} = Animated.Value as unknown as {prototype: {__detach(): void; __getChildren(): unknown[]}};
  const end = prototype.__detach;
  prototype.__detach = function () {
    void Promise.resolve().then(() => this.__getChildren().length || end.call(this));
  };
}
