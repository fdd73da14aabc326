export { colour, numeric, textOn } from './colours';
export { text, textButton, titledPanel, toolButton } from './nodes';
export { pictureByPath } from './packaged';
