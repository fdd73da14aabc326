export { colour, numeric, textOn } from './colours';
export { closeMargin, text, textButton, titledPanel, toolButton } from './nodes';
export { pictureByPath } from './packaged';
