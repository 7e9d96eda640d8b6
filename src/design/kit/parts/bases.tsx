/*
 * Gathers the components that styled parts can be built on into one table, looked up by name. A
 * part passes a string such as `'Box'`, and `BaseName` checks that string at compile time. A few
 * small wrappers defined here give a component preset props or extra behaviour before it enters
 * the table.
 */
import ChromePicker from '@uiw/react-color-chrome';
import SketchPicker from '@uiw/react-color-sketch';
import type { ComponentPropsWithRef, CSSProperties } from 'react';
import { Button, IconButton, type IconButtonProps } from '../../controls/Button';
import { Checkbox } from '../../controls/Checkbox';
import { SearchInput } from '../../controls/SearchInput';
import { StarRating } from '../../controls/StarRating';
import { Dialog } from '../../dialogs/Dialog';
import { Loading } from '../../feedback/Loading';
import { Pill } from '../../feedback/Pill';
import * as icons from '../../icons/icons';
import { Dropdown } from '../../menus/Dropdown';
import { Tooltip } from '../../menus/Tooltip';
import { SwipeableViews } from '../../paging/SwipeableViews';
import { Box, type BoxProps } from '../../primitives/Box';
import { StyledLink } from '../../primitives/links';
import { Typography } from '../../primitives/Typography';
import { asButton } from '../../utilities/asButton';
import { CoursewareCardLayout } from '../../webUi/cards';
import { WebUiTypography } from '../../webUi/WebUiTypography';
import { Col, Row } from '../grid';
import { InputGroup } from '../InputGroup';
import { NumberInput } from '../NumberInput';
import { ScrollShadowBox } from '../ScrollShadowBox';

/**
 * The presets come before the spread, so a caller can replace the icon, its colour or the variant.
 */
const CloseButton = (props: IconButtonProps) => (
  <IconButton icon={icons.CrossIcon} iconColor="textMuted" variant="transparent" {...props} />
);

/**
 * `styleObject` is taken out before the other props reach `Box`, and `style` is laid over it: `{
 * color: 'red', margin: 4 }` with a `style` of `{ color: 'blue' }` gives blue with the margin of
 * 4.
 */
type DecoratedBoxProps = BoxProps & { styleObject?: CSSProperties };

/** A box that authors decorate. */
const DecoratedBox = ({ styleObject, style, ...props }: DecoratedBoxProps) => (
  <Box style={{ ...styleObject, ...style }} {...props} />
);

/** Takes clicks, and keys with them, where its user has something to do. */
const PressableBox = (props: ComponentPropsWithRef<'div'>) => <div {...(props.onClick && asButton)} {...props} />;

/** What parts are made of, besides plain elements. Style sheets can name a component, but not hold it. */
export const bases = {
  ...icons,
  Box,
  Button,
  Checkbox,
  ChromePicker,
  CloseButton,
  Col,
  CoursewareCardLayout,
  DecoratedBox,
  Dialog,
  Dropdown,
  IconButton,
  InputGroup,
  Loading,
  NumberInput,
  Pill,
  PressableBox,
  Row,
  ScrollShadowBox,
  SearchInput,
  SketchPicker,
  StarRating,
  StyledLink,
  SwipeableViews,
  Tooltip,
  Typography,
  WebUiTypography,
};

/**
 * Follows the table, so a component added to `bases`, or an export added to the icons, can be
 * named at once. Plain elements are not in the table and must be added to this list by hand.
 */
export type BaseName = keyof typeof bases | 'a' | 'button' | 'div' | 'img' | 'li' | 'span' | 'ul';
