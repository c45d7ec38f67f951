/*
 * Shows a draggable button that floats over the whole page and is toggled from inside its section.
 * The button is portalled to document.body, so the section's own layout and clipping do not
 * confine it.
 */
import {ArrowUpToLine} from 'lucide-react-native';
import {useState} from 'react';
import {createPortal} from 'react-dom';
import {View} from 'react-native';
import {EdgeDragButton} from '../../src/Component/EdgeDragButton';
import {toast} from '../../src/host/toast';
import * as s from '../../src/style';
import {opens} from '../opens';

const Example = () => {
  // Starts hidden, so the trigger first reads 显示. The full-screen wrapper uses box-none to let
  // touches through beside the button, and the cast is there because React Native's types have no
  // 'fixed' position.
  const [hidden, setHidden] = useState(true);
  return (
    <>
      {opens({[hidden ? '显示' : '隐藏']: () => setHidden(!hidden)})}
      {/* On the screen, above all sections. */}
      {createPortal(
        <View pointerEvents="box-none" style={[s.fill, {position: 'fixed' as 'absolute', zIndex: 9}]}>
          <EdgeDragButton
            label="回到顶部"
            width={48}
            bottom={120}
            hidden={hidden}
            onPress={() => toast('点了一下')}
            style={[s.bgc_w, s.shadow, {borderRadius: 24}]}
          >
            <ArrowUpToLine size={22} color={s.colorTheme} />
          </EdgeDragButton>
        </View>,
        document.body,
      )}
    </>
  );
};

export default [{title: '可以拖动，松手后靠到近的一边', element: <Example />}];
