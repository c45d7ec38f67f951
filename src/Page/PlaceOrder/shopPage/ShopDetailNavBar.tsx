/*
 * Puts the title bar over a shop's page, with one button at the right that shares one's own shop
 * and offers more actions for another's. The ref goes on to FadingBar, so the page can drive the
 * fading from its scrolling. What the button does is the page's decision; here only icon and label
 * are chosen.
 */
import {Ellipsis, Share2} from 'lucide-react-native';
import type {RefObject} from 'react';
import {StyleSheet} from 'react-native';
import {FadingBar} from '../../../Component/FadingBar';
import {Touch} from '../../../Component/Touch';
import {AppLoginInfo} from '../../../globals';
import * as s from '../../../style';

interface Props {
  ref: RefObject<FadingBar | null>;
  storeId: string;
  /**
   * The page makes the same test for one's own shop when it chooses the action, so both must
   * change together or the icon would not fit what happens.
   */
  rightAction: () => void;
  /** There is no shop below it yet. */
  isSolid?: boolean;
}

/** Lies over the top of the page, in its colour. */
export const ShopDetailNavBar = ({ref, storeId, rightAction, isSolid}: Props) => {
  // An empty storeId never counts as one's own, even if the member's store_id were empty too.
  const isOwn = !!storeId && AppLoginInfo?.store_id === storeId;
  const Icon = isOwn ? Share2 : Ellipsis;
  return (
    <FadingBar ref={ref} isWhole title="店铺主页" ground="#9FBAC0">
      {() =>
        !isSolid && (
          <Touch label={isOwn ? '分享' : '更多'} onPress={rightAction} style={[s.center, styles.right]}>
            <Icon size={22} color={s.color3} />
          </Touch>
        )
      }
    </FadingBar>
  );
};

const styles = StyleSheet.create({
  right: {position: 'absolute', right: 0, bottom: 0, width: 48, height: 44},
});
