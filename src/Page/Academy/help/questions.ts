import {ZURIV_WX} from '../../../services/settings';

interface Group {
  header: {title: string};
  rows: string[];
}
/** What is asked most, with the answers. Those of the first group lead to the academy's own people. */
export const connRequestData: Group[] = [
  {
    header: {title: '如何联系Zinquo学院？'},
    rows: [
      `添加官方微信 ${ZURIV_WX} ，工作日9:00-18:00有专人为您解答。`,
      `机构入驻、合作洽谈，请添加微信 ${ZURIV_WX} 并备注机构名称。`,
    ],
  },
  {
    header: {title: '如何发布招生？'},
    rows: ['机构认证通过后，在“招生管理”中点击“发布招生”，填写课程、时间、名额和费用即可发布。'],
  },
  {
    header: {title: '学员报名的费用什么时候到账？'},
    rows: ['学员付款后，费用由平台代管；结课7天后自动计入机构的账户余额，可随时提现。'],
  },
  {
    header: {title: '如何上传课程？'},
    rows: ['在“课程管理”中上传视频、封面和简介，选择免费、VIP或精品课程，审核通过后自动上架。'],
  },
  {
    header: {title: '课程审核需要多久？'},
    rows: ['提交后48小时内完成。未通过时，可在课程管理中查看原因，修改后重新提交。'],
  },
  {
    header: {title: '购买的课程可以退款吗？'},
    rows: ['课程为虚拟商品，购买后长期有效，不支持退款或转让，请在试看后再购买。'],
  },
];
