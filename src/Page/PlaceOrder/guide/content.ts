/**
 * Holds the wording of the guide as plain data, together with the names of its pictures. Steps
 * contain chapters, chapters contain instructions, and an instruction points to its pictures by
 * their place in largePictures, counted from 0. That list is joined from ranges of numbers, so a
 * name inserted in the middle shifts the later places, and the numbers in steps have to move
 * along.
 */
export interface Instruction {
  /** Names of buttons and menus stand between 【 and 】. */
  text: string;
  /** A warning below it. */
  note?: string;
  /** Its pictures, by their place among the large ones. */
  pictures: number[];
}
/**
 * The page uses tab and title as React keys, so they must differ between steps. A chapter without
 * a heading takes the title as its key, so a step with several chapters needs headings that
 * differ.
 */
export interface Step {
  tab: string;
  says: string;
  title: string;
  intro?: string;
  chapters: {heading?: string; instructions: Instruction[]}[];
}

/**
 * Both ends are included: numbers(13, 16) gives 13, 14, 15, 16.
 */
const numbers = (from: number, to: number) => Array.from({length: to - from + 1}, (_, at) => from + at);
/** What the viewer shows, in its order. */
export const largePictures = [
  ...numbers(1, 11).map(number => `DyOrderProgress_Step_1_${number}_Original_New.png`),
  ...numbers(13, 16).map(number => `DyOrderProgress_Step_1_${number}_Original.png`),
  ...numbers(1, 4).map(number => `DyOrderProgress_Step_2_${number}_Original.png`),
  ...numbers(1, 3).map(number => `DyOrderProgress_Step_3_${number}_Original.png`),
];
/** The one that stands in the text; the first step has no small ones. */
export const smallPicture = (index: number): string => largePictures[index]!.replace(/(Step_[23]_\d)_Original/, '$1');

/**
 * Places 0 to 14 belong to the first step, 15 to 18 to the second and 19 to 21 to the third. Place
 * 15 is DyOrderProgress_Step_2_1_Original.png, shown small as DyOrderProgress_Step_2_1.png. A
 * place past 21 has no name, and smallPicture would throw on it.
 */
export const steps: Step[] = [
  {
    tab: '第一步',
    says: '订单信息基础设置',
    title: '订单信息基础设置',
    intro: '在电脑上登录抖店后台，完成以下设置后即可打印带有完整收货信息的电子面单。每项只需设置一次。',
    chapters: [
      {
        instructions: [
          {text: '登录抖店后台，在左侧菜单打开【订单】，进入【发货中心】。', pictures: [0, 1]},
          {text: '打开【电子面单】，选择常用的快递公司并提交开通申请。', pictures: [2, 3, 4]},
          {text: '在【地址管理】中添加店铺的发货地址，并设为默认地址。', pictures: [5, 6, 7]},
          {text: '在【面单模板】中新建模板，勾选订单编号、收货地址和隐私号码。', pictures: [8, 9, 10]},
          {text: '下载并安装官方打印组件，连接打印机后打印一张测试页。', pictures: [11, 12, 13, 14]},
        ],
      },
    ],
  },
  {
    tab: '第二步',
    says: '电子面单解密操作',
    title: '电子面单功能订单打印操作',
    chapters: [
      {
        instructions: [
          {text: '打开抖店后台的【发货中心】，进入【打单发货】。', pictures: [15]},
          {
            text: '勾选需要发布到Zinquo的订单，点击【打印快递单】。',
            note: '打印前请确认电脑上的官方打印组件正在运行。',
            pictures: [16],
          },
          {
            text: '选择打印机、快递公司、产品类型和面单模板，再点击【仅打印】。',
            note: '请勿点击【打印并发货】，否则订单会直接发货。',
            pictures: [17],
          },
          {text: '打印出的面单上有完整的收货地址和隐私号码。', pictures: [18]},
        ],
      },
    ],
  },
  {
    tab: '第三步',
    says: '解密信息同步Zinquo',
    title: '解密信息同步Zinquo',
    intro:
      '识别打印好的快递面单，收货信息会自动补全到Zinquo对应的订单。手机和电脑都可以操作，可以单个识别，也可以批量识别。',
    chapters: [
      {
        heading: '一、手机端快递面单识别步骤',
        instructions: [
          {text: '单个订单：在待发布的订单上点击【立即发布】，选择【已有快递单，去扫描】。', pictures: [19]},
          {
            text: '多个订单：在【我的】中打开【识别面单】，一次最多拍摄9张，系统按面单上的订单编号匹配订单。',
            pictures: [20],
          },
        ],
      },
      {
        heading: '二、电脑端快递面单识别步骤',
        instructions: [
          {
            text: '在电脑客户端的待发布订单中，单个订单点击【识别面单】，多个订单点击【批量识别】后上传面单图片。',
            pictures: [21],
          },
        ],
      },
    ],
  },
];
