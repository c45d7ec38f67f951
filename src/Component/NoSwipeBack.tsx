import {NavigationContext} from '@react-navigation/native';
import {useContext, useEffect} from 'react';

/** While it is drawn, a swipe from the edge does not close the screen: the way back has something to ask first. */
export const NoSwipeBack = () => {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    navigation?.setOptions({gestureEnabled: false});
    return () => navigation?.setOptions({gestureEnabled: true});
  }, [navigation]);
  return null;
};
