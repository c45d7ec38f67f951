import {useNavigation, usePreventRemove, useRoute} from '@react-navigation/native';

/** While it is drawn, a swipe from the edge does what the arrow does, which has something to ask first. */
export const SwipeBack = ({back}: {back: () => void}) => {
  const navigation = useNavigation();
  const {key} = useRoute();
  usePreventRemove(true, ({data: {action}}) => {
    // Only the phone names the screen that was swiped; whatever else closes it has asked already.
    if ('source' in action && action.source === key) back();
    else navigation.dispatch(action);
  });
  return null;
};
