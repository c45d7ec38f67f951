/*
 * Shows the posts of whoever is logged in: without a memberId, PostList falls back to their id.
 */
import {View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import * as s from '../../../style';
import {PostList} from './PostList';

/** What the member has posted. */
export default function ZurIvMyFindPage() {
  return (
    <View style={[s.flex1, s.bgc_bg]}>
      <NavBar title="我的动态" />
      <PostList />
    </View>
  );
}
