/*
 * Holds the fixed texts and icons of the product page as plain data, in the order in which they
 * are drawn. ProductSections maps over each list, so an entry can be added here without touching
 * the layout, as long as it suits the column count used there.
 */
import {
  BellRing,
  BookOpen,
  CloudOff,
  HardDriveDownload,
  type LucideIcon,
  Megaphone,
  Plug,
  ReceiptText,
  RefreshCw,
  ShieldCheck,
  Undo2,
  Wifi,
  Wrench,
} from 'lucide-react-native';

// What the product page says of the printer.

/** Taking orders without it, and with it. */
export const comparison = {
  传统接单: ['单次提醒\n错过推送容易漏单', '错过指定时间\n配送超时', '订单取消 不会通知'],
  Zinquo云打印接单: ['推送+AI语音\n双重提醒不漏单', '订单自动打印\n信息一目了然', '语音播报 及时提示'],
};

/**
 * Six entries fill two rows of three, and the chapter's title also speaks of six. The line breaks
 * split each text into two lines.
 */
export const abilities: [LucideIcon, string][] = [
  [ReceiptText, '订单提醒自动打印\n一键接单边播边打'],
  [BellRing, 'AI播报未接指定单\n重复提示绝不漏单'],
  [Wifi, '联网打印方便快捷\n订单传输高效稳定'],
  [Megaphone, '语音提醒智能播报\n订单信息一目了然'],
  [CloudOff, '取消订单立即播报\n及时提醒减少损失'],
  [HardDriveDownload, '断电自动储存信息\n订单数据不会丢失'],
];

/** Side by side where two stand in a line. */
export const measures: [name: string, value: string][][] = [
  [
    ['产品型号：', 'Tarvo5'],
    ['打印方式：', '横向热敏打印'],
  ],
  [
    ['电 压 ：', 'AC110V/220V'],
    ['打 印 纸 ：', '57x50mm单面热敏纸'],
  ],
  [
    ['适 配 器：', 'DC12V/2.6A'],
    ['打印宽度：', '48mm'],
  ],
  [['通讯方式：', '有线网 WiFi（不支持5G和商业WIFI）']],
  [['工作温度：', '0-45℃']],
];

/**
 * Four entries, one row at four columns; this row does not wrap.
 */
export const parts: [LucideIcon, string][] = [
  [Plug, '电源线'],
  [ReceiptText, '测试纸'],
  [ShieldCheck, '保修卡'],
  [BookOpen, '说明书'],
];

export const guidance = ['电话指导', '视频指导', '包教包会'];

export const guarantees: [LucideIcon, title: string, text: string][] = [
  [Undo2, '7天', '无理由退换货'],
  [RefreshCw, '30天', '质量问题包换'],
  [Wrench, '365天', '质量问题一年保修'],
];

/**
 * The last answer repeats the periods in `guarantees` (7 days, 30 days, one year), so both change
 * together.
 */
export const questions: [question: string, answer: string][] = [
  [
    '什么是Zinquo云打印机？',
    'Zinquo云打印机是与Zinquo绑定的订单打印机。手机接单后自动打印，并有语音播报；收到指定单会重复播报提醒。',
  ],
  [
    '与传统打印机相比有什么优势？',
    '不限距离，人不在店里也能打印；无线连接，扫码即可绑定Zinquo；通过云服务器传输，接单即打印。',
  ],
  ['购买后多久能收到？', '有货时，16:30前下单当天快递发出，3-4天送达；缺货时，15天内发货。'],
  ['如何安装使用？', '扫码绑定店铺，约一分钟即可完成。之后按照App中的视频操作，也可以拨打客服热线获得指导。'],
  ['售后如何保障？', '收货后7天无理由退货，质量问题30天内包换，一年保修。'],
];
