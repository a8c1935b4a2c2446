/*
 * Collects the button style tables into a single object, keyed by kind of button.
 */
import { anchor } from './anchor';
import { checkBox } from './checkBox';
import { chip } from './chip';
import { contained } from './contained';
import { disabled } from './disabled';
import { fab } from './fab';
import { icon } from './icon';
import { outlined } from './outlined';
import { radio } from './radio';
import { socialMedia } from './socialMedia';
import { socialMediaEdit } from './socialMediaEdit';
import { text } from './text';
import { tile } from './tile';

/**
 * These keys form part of path strings such as
 * 'defaultStyles.buttons.tile.selected.backgroundColor', so renaming one means updating the textOn
 * calls that mention it.
 */
export const buttons = {
  disabled,
  fab,
  text,
  contained,
  outlined,
  icon,
  radio,
  anchor,
  chip,
  checkBox,
  socialMedia,
  socialMediaEdit,
  tile,
};
