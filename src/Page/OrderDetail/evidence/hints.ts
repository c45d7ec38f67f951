/** What a shop can prove its word with. */
export const EVIDENCE_THAT_COUNTS = `* 请上传有效的售后凭证，有效的售后凭证内容主要有：
1、与鲜花经销商的聊天记录（ZinquoAPP的IM聊天记录、微信聊天记录等）；
2、与鲜花经销商的通话录音；
3、与收花人的微信聊天记录；
4、与收花人的通话记录；
5、第三方骑手配送截图；
6、订单完成时的签收凭证（照片、视频等）。`;
