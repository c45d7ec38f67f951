import {LabeledText} from '../../src/Component/LabeledText';
import {toast} from '../../src/host/toast';
import {bgc_w, c_6, c_t, fs_13, fw_m, p_12} from '../../src/style';

const rule = '，超时花店未处理自动失效';

export default [
  {
    title: '一天以上',
    element: (
      <LabeledText data={93784} frontText="还剩 " frontTextStyle={[fs_13, c_6, bgc_w, p_12]} textStyle={[c_t, fw_m]}>
        {rule}
      </LabeledText>
    ),
  },
  {
    title: '十秒后报告一次',
    element: (
      <LabeledText
        data={10}
        frontText="剩余时间："
        frontTextStyle={[fs_13, c_6, bgc_w, p_12]}
        callback={() => toast('时间到')}
      />
    ),
  },
];
