/** How the server's answer to a web request reaches a panel. */
export const webReply = (resdata: object) => ({
  flag: 0,
  tag: '',
  result: JSON.stringify({ rescode: 0, resdata }),
});
