/** What an entry of the guide's list is. */
export const GuideFileType = {Video: '1', Audio: '2', Operation: '3'} as const;
export type GuideFileType = (typeof GuideFileType)[keyof typeof GuideFileType];

/** What a newcomer practises. */
export const GuideOperationType = {
  Quotation: 'Quotation',
  RisePrice: 'RisePrice',
  ReceiveOrder: 'ReceiveOrder',
} as const;
export type GuideOperationType = (typeof GuideOperationType)[keyof typeof GuideOperationType];

/** What a voice is for: to introduce a step, to say where to tap, to answer a wrong tap. */
export const GuideAudioType = {
  IntroduceAudio: 'IntroduceAudio',
  ClickAudio: 'ClickAudio',
  ErrorAudio: 'ErrorAudio',
} as const;
export type GuideAudioType = (typeof GuideAudioType)[keyof typeof GuideAudioType];

export interface NoviceGuideStep {
  type: GuideFileType;
  fileName?: string;
  /** Where the phone keeps the file, once it is there. */
  filePath?: string;
  /** What the recording says or shows, in words. */
  text?: string;
  audioType?: GuideAudioType;
  operationType?: GuideOperationType;
  /** File names of the voices of a practised step. */
  introduceAudioName?: string;
  clickAudioName?: string;
}

/** The steps at the head of the list; after them stand the voices, the answer to a wrong tap last. */
export const STEPS = 13;

const FOLDER = 'zq_noviceGuide/';
const film = (name: string, text: string): NoviceGuideStep => ({
  type: GuideFileType.Video,
  fileName: `${FOLDER}${name}.mp4`,
  text,
});
const voice = (audioType: GuideAudioType, fileName: string, text: string): NoviceGuideStep => ({
  type: GuideFileType.Audio,
  audioType,
  fileName,
  text,
});

const {Quotation, RisePrice, ReceiveOrder} = GuideOperationType;
/** What is said before an action, and where to tap for it. */
const practised: Record<GuideOperationType, [introduction: string, tap: string]> = {
  [ReceiveOrder]: [
    '这是一笔普通订单。先看花图、送达时间和距离，价格合适就可以直接抢单。',
    '请点击右下角的“立即抢单”。',
  ],
  [Quotation]: [
    '这是一笔报价订单。经销商请花店先评估花材和配送，再报出自己的价格。',
    '请点击下方的“立即报价”，填写您的报价。',
  ],
  [RisePrice]: [
    '这笔订单的价格有些低。您可以请求涨价，经销商同意后订单就归您。',
    '请点击左下角的“请求涨价”，填写您的报价。',
  ],
};
const voices = (operationType: GuideOperationType) => ({
  introduceAudioName: `${FOLDER}introduce_${operationType}.mp3`,
  clickAudioName: `${FOLDER}click_${operationType}.mp3`,
});
const practice = (operationType: GuideOperationType): NoviceGuideStep => ({
  type: GuideFileType.Operation,
  operationType,
  ...voices(operationType),
});

/** Everything the guide plays, as the host downloads it. */
export const guideList: readonly NoviceGuideStep[] = [
  film('1_welcome', '欢迎来到Zinquo！用两分钟，学会接单赚钱。'),
  film('2_pool', '附近经销商发布的订单，都会出现在“接单”里。'),
  practice(ReceiveOrder),
  film('4_taken', '抢到的订单在“我的接单”的“待配送”里，按时制作即可。'),
  film('5_quotation', '有些订单没有定价，由花店来报价。'),
  practice(Quotation),
  practice(RisePrice),
  film('8_flowers', '花材、数量和包装要与订单的花图一致。'),
  film('9_photo', '花束完成后，拍下完整、清晰的实拍图。'),
  practice(ReceiveOrder),
  film('11_delivery', '可以自己配送，也可以呼叫骑手。有疑问请联系经销商，不要私自联系收花人。'),
  film('12_delivered', '花束送到后，上传签收照片，点击“确认送达”。'),
  film('13_income', '订单完成，货款自动进入您的余额，随时可以提现。'),
  ...Object.values(GuideOperationType).flatMap(operation => {
    const {introduceAudioName, clickAudioName} = voices(operation);
    const [introduction, tap] = practised[operation];
    return [
      voice(GuideAudioType.IntroduceAudio, introduceAudioName, introduction),
      voice(GuideAudioType.ClickAudio, clickAudioName, tap),
    ];
  }),
  voice(GuideAudioType.ErrorAudio, `${FOLDER}error.mp3`, '点错了哦，请看清提示再点一次。'),
];
