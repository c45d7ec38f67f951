/*
 * Shows the ticker with three kinds of rows: plain text, news with time and tag, and lesson
 * scores. The type prop and the shape of the data have to change together.
 */
import {RunAwayTicker, RunAwayType} from '../../src/Component/RunAwayTicker';
import * as s from '../../src/style';

/**
 * Feeds the first two tickers; the second adds a time from the position, so the rows read 2, 3 and
 * 4 minutes. Its box is 80 high with a scrollHeight of 40, which gives the two visible lines.
 */
const joined = ['花间小筑 加入了甄选花店', '西湖花坊 完成了首单', '北岸雏菊 开通了微店'];

export default [
  {
    title: '文字',
    element: (
      <RunAwayTicker delay={1500} data={joined.map(title => ({title}))} kbContainer={{backgroundColor: '#5A3A2E'}} />
    ),
  },
  {
    title: '动态，一次看到两行',
    element: (
      <RunAwayTicker
        type={RunAwayType.NewSupplier}
        scrollHeight={40}
        delay={1500}
        data={joined.map((title, at) => ({title, time: `${at + 2}分钟前`, tag: '新入驻'}))}
        kbContainer={[s.bgc_w, s.ph_12, {height: 80}]}
      />
    ),
  },
  {
    title: '课程评分',
    element: (
      <RunAwayTicker
        type={RunAwayType.HyLessonScore}
        scrollHeight={36}
        delay={2000}
        duration={300}
        data={[
          {member_name: '许知夏', star_level: 5, is_vip: 1},
          {member_name: '沈清和', star_level: 4},
          {member_name: '宋予安', star_level: 3},
        ]}
        kbContainer={[s.bgc_w, s.ph_12]}
      />
    ),
  },
];
