import {useNavigation, usePreventRemove, useRoute} from '@react-navigation/native';

/** While this is drawn, a swipe back runs `back`, like the arrow: the screen has a question before it closes. */
export const SwipeBack = ({back}: {back: () => void}) => {
  const navigation = useNavigation();
  const {key} = useRoute();
  usePreventRemove(true, ({data: {action}}) => {
    // Only a swipe names the screen as its source. All other ways back have asked their question already.
    if ('source' in action && action.source === key) back();
    else navigation.dispatch(action);
  });
  return null;
};
