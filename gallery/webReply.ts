/** The server's answer to a web request, as panels get it. */
export const webReply = (resdata: object) => ({
  flag: 0,
  tag: '',
  result: JSON.stringify({ rescode: 0, resdata }),
});
