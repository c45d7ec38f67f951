/*
 * Shows a countdown given as remaining seconds, with text around it.
 */
import {LabeledText} from '../../src/Component/LabeledText';
import {toast} from '../../src/host/toast';
import * as s from '../../src/style';

const rule = '，超时花店未处理自动失效';

/**
 * 93784 seconds are 1 day (86400) plus 7384, which is 2 hours, 3 minutes and 4 seconds. The second
 * example is short enough to see its callback run.
 */
export default [
  {
    title: '一天以上',
    element: (
      <LabeledText
        data={93784}
        frontText="还剩 "
        frontTextStyle={[s.fs_13, s.c_6, s.bgc_w, s.p_12]}
        textStyle={[s.c_t, s.fw_m]}
      >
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
        frontTextStyle={[s.fs_13, s.c_6, s.bgc_w, s.p_12]}
        callback={() => toast('时间到')}
      />
    ),
  },
];
