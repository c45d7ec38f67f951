/*
 * Shows a whole address form built from the shared rows. Each value is held in state here and
 * passed down to its row. Saving runs a list of checks against the frame, which can then bring the
 * first problem into view, and a toast follows when all of them pass.
 */
import {createRef, useState} from 'react';
import {View} from 'react-native';
import {Button} from '../../src/Component/Button';
import {
  ChoiceRow,
  CountedText,
  checks,
  FormCard,
  FormFrame,
  FormRow,
  SmsCodeRow,
  SwitchRow,
  TextRow,
} from '../../src/Component/forms';
import {PictureGrid} from '../../src/Component/PictureGrid';
import {toast} from '../../src/host/toast';
import {testMobile} from '../../src/util';

const frame = createRef<FormFrame>();
/**
 * Position 0 stands for no area chosen, which is why the check below can test the index itself.
 */
const areas = ['', '浙江省 杭州市 西湖区', '新疆维吾尔自治区 巴音郭楞蒙古自治州 和静县 巴音布鲁克镇草原路'];

const Form = () => {
  const [name, setName] = useState('');
  const [phone, setPhone] = useState('');
  const [code, setCode] = useState('');
  const [price, setPrice] = useState('');
  const [area, setArea] = useState(0);
  const [hidden, setHidden] = useState(true);
  const [note, setNote] = useState('');
  // Each check is a value, a message and a field name. The name must equal the field prop of its
  // row, so rename both together. The order follows the form from top to bottom, so the first
  // failure is also the topmost one.
  const send = () =>
    checks(
      [
        [name, '请输入收花人', 'name'],
        [testMobile(phone), '请输入正确的手机号', 'phone'],
        [area, '请选择所在地区', 'area'],
        [note, '请填写备注', 'note'],
      ],
      frame.current,
    ) && toast('保存成功');
  // The code row checks the phone alone and gets undefined when it is wrong, so the other fields
  // don't hold up a code. Pressing the area row steps through the list: 0, 1, 2 and back to 0.
  return (
    <View style={{height: 620}}>
      <FormFrame ref={frame} title="编辑地址" foot={<Button text="保存" onPress={send} style={{margin: 12}} />}>
        <FormCard>
          <TextRow label="收花人" required field="name" value={name} onChange={setName} maxLength={20} />
          <TextRow label="手机号" required field="phone" kind="phone" value={phone} onChange={setPhone} />
          <SmsCodeRow
            value={code}
            onChange={setCode}
            mobile={() =>
              checks([[testMobile(phone), '请输入正确的手机号', 'phone']], frame.current) ? phone : undefined
            }
          />
          <ChoiceRow
            label="所在地区"
            required
            field="area"
            value={areas[area]}
            onPress={() => setArea((area + 1) % areas.length)}
          />
        </FormCard>
        <FormCard title="其他">
          <TextRow label="订单金额" kind="price" value={price} onChange={setPrice} right="元" />
          <SwitchRow label="隐藏电话" on={hidden} onChange={setHidden} tip="接单花店只能看到虚拟号码" />
          <FormRow
            label="照片"
            below={<PictureGrid pictures={[]} max={3} onChange={() => {}} style={{paddingBottom: 12}} />}
          />
          <CountedText field="note" value={note} onChange={setNote} max={200} placeholder="备注，如：提前一小时联系" />
        </FormCard>
      </FormFrame>
    </View>
  );
};

export default [{title: '一张表单：保存时第一处问题会滚到眼前', element: <Form />}];
