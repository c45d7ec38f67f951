/*
 * Lays out name and value rows in a titled section, with links in the heading and inside a row;
 * the copy link passes both a label and the text.
 */
import {Fact, FactLink, Section} from '../../src/Component/Fact';
import {copyAs} from '../../src/services/phone';

export default [
  {
    title: '信息与操作',
    element: (
      <Section title="发票信息" right={<FactLink text="查看示例" onPress={() => {}} />}>
        <Fact name="抬头类型：" value="企业单位" />
        <Fact name="公司税号：" value="91330106MA2KX10002">
          <FactLink text="复制" onPress={() => copyAs('公司税号', '91330106MA2KX10002')} />
        </Fact>
      </Section>
    ),
  },
];
