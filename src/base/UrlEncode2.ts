export { UrlEncodeString } from './tools/signature';
