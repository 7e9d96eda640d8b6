/*
 * Shows the authoring kit in two halves: samples built by hand inside the contexts they need, then
 * tiles for the parts that the style modules export. `Authoring` walks `families`, `isPart` drops
 * the exports that are not parts, and `Looks` turns each remaining one into a tile per look, with
 * props gathered from `fills`, `examples` and the part itself. A part added to a listed module
 * therefore appears without any change here, and needs an entry in `examples` only when a few
 * words are not enough.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { type ComponentType, type ReactNode, useState } from 'react';
import { Button, IconButton } from '../controls/Button';
import { Input } from '../controls/Input';
import type { DialogProps } from '../dialogs/Dialog';
import { CoursewarePublishStatus } from '../feedback/CoursewareStatusLabel';
import { SearchIcon, TextIncreaseIcon } from '../icons/icons';
import { APIAccessProvider, useKitMutation, useKitQuery } from '../kit/apiAccess';
import { CourseQueryKey } from '../kit/authoring';
import { ImageUploadPreview } from '../kit/ImageUploadPreview';
import { InputGroup } from '../kit/InputGroup';
import { LandscapeCoursewareCard } from '../kit/LandscapeCoursewareCard';
import { NumberInput } from '../kit/NumberInput';
import * as alert from '../kit/parts/alert.css';
import * as boxedNumberInput from '../kit/parts/boxedNumberInput.css';
import * as buttons from '../kit/parts/buttons.css';
import * as colourPicking from '../kit/parts/colourPicking.css';
import * as compactRating from '../kit/parts/compactRating.css';
import * as courseInfo from '../kit/parts/courseInfo.css';
import * as coursePickers from '../kit/parts/coursePickers.css';
import * as coursewareCard from '../kit/parts/coursewareCard.css';
import * as coursewareHeader from '../kit/parts/coursewareHeader.css';
import type { Part } from '../kit/parts/createPart';
import * as lists from '../kit/parts/lists.css';
import * as tabs from '../kit/parts/tabs.css';
import { UserInfoContext, UserPermission } from '../kit/permissions';
import { ScrollShadowBox } from '../kit/ScrollShadowBox';
import { Box } from '../primitives/Box';
import { Typography } from '../primitives/Typography';
import * as styles from './Authoring.css';

/**
 * The order here is the order on the page. A new module of parts has to be added to this list to
 * be shown.
 */
const families: Record<string, Record<string, unknown>> = {
  courseInfo,
  compactRating,
  coursewareCard,
  coursewareHeader,
  buttons,
  boxedNumberInput,
  colourPicking,
  alert,
  tabs,
  lists,
  coursePickers,
};

/**
 * Read when the module loads, so importing this module needs a browser's `location`.
 */
const picture = `${location.origin}/images/reading-corner.svg`;

const { Downloading__DownloadDot: Dot } = coursewareCard;
const dots = [1, 2, 3].map((dot) => <Dot key={dot} />);

/** What a part needs to show something, by its own name or its base's. Most show a few words. */
const examples: Record<string, (name: string) => object> = {
  // An empty object is not the same as no entry: it keeps `Looks` from falling back to its few
  // words.
  ColorPicker__StyledColorBlock: () => ({}),
  Downloading__DownloadingContainer: () => ({ children: dots }),
  SelectionOverlay__StyledBadge: () => ({ children: null }),
  TextColorThumbnail__Container: () => ({ children: <TextIncreaseIcon size="xl" /> }),
  img: () => ({ src: picture, alt: '', width: 80, height: 80 }),
  // A list may hold only list items, so the words are wrapped in one.
  ul: (name) => ({ children: <li>{name}</li> }),
  Checkbox: (name) => ({ title: name }),
  ChromePicker: () => ({ color: '#39A7E5' }),
  CloseButton: () => ({ 'aria-label': 'Close' }),
  Dropdown: (name) => ({ trigger: <button type="button">{name}</button>, children: null }),
  Loading: () => ({}),
  NumberInput: (name) => ({ value: 12, 'aria-label': name }),
  SearchInput: (name) => ({ 'aria-label': name }),
  SketchPicker: () => ({ color: '#39A7E5' }),
  StarRating: () => ({ value: 4 }),
  StyledLink: (name) => ({ to: '/', children: name }),
  SwipeableViews: (name) => ({ viewIndex: 0, children: [<span key="1">{name}</span>] }),
  Tooltip: (name) => ({ content: name, children: <button type="button">{name}</button> }),
};

/** For the parts that take a colour. */
const fills: Record<string, string> = {
  backgroundColor: 'navy',
  bgColor: 'blue',
  borderColor: 'blue',
  color: 'textBlue',
  fontColor: 'white',
};

/**
 * The test for a function comes first because `in` throws on a plain string, such as a class name
 * exported from the same module.
 */
const isPart = (value: unknown): value is Part => typeof value === 'function' && 'classes' in value;

type TileProps = { name: string; state?: string; children: ReactNode };

const Tile = ({ name, state, children }: TileProps) => (
  <div className={styles.tile}>
    <Typography variant="subtext" color="textMuted">
      {state ? `${name}, ${state}` : name}
    </Typography>
    <div className={styles.stage}>{children}</div>
  </div>
);

/** An open dialog takes the keys: it waits until it is asked for. */
function OnRequest({ dialog: Dialog, name }: { dialog: ComponentType<DialogProps>; name: string }) {
  // Each tile keeps its own flag, so opening one dialog leaves the others shut.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Button size="sm" onClick={() => setIsOpen(true)}>
        Open
      </Button>
      <Dialog isOpen={isOpen} onClose={() => setIsOpen(false)} aria-label={name}>
        {name}
      </Dialog>
    </>
  );
}

/** A part as it is, and in each of its states. */
function Looks({ name, part }: { name: string; part: Part }) {
  // The props are gathered at run time from several tables, which the part's own type cannot
  // follow, so it is widened to take any object.
  const Element = part as unknown as ComponentType<object>;
  // A dialog leaves here with a single tile: its states and looks are not shown.
  if (part.base === 'Dialog')
    return (
      <Tile name={name}>
        <OnRequest dialog={Element as ComponentType<DialogProps>} name={name} />
      </Tile>
    );
  // Icons get no children; other parts without an example get some text.
  const words = () => (part.base.endsWith('Icon') ? {} : { children: 'A few words' });
  // The part's own name goes before its base. `SelectionOverlay__StyledBadge` finds its own entry,
  // while a part that is known only by a base of `ul` gets the list item.
  const example = examples[name] ?? examples[part.base] ?? words;
  // Passes on just the colour props that the part lists in `values`. One that lists `bgColor`
  // alone gets `{ bgColor: 'blue' }`.
  const colours = Object.fromEntries(Object.entries(fills).filter(([property]) => property in part.values));
  const { states, looks } = part.classes;
  // Flattens the options to one pair each: `{ size: { sm, lg } }` becomes `['size sm', { size:
  // 'sm' }]` and `['size lg', { size: 'lg' }]`.
  const choices = Object.entries(looks).flatMap(([property, options]) =>
    Object.keys(options).map((option): [string, object] => [`${property} ${option}`, { [property]: option }]),
  );
  // Each look changes one prop and they are never combined. A part with two states and one
  // property of three options gives 1 + 2 + 3 = 6 tiles.
  const variants: [string, object][] = [
    ['', {}],
    ...Object.keys(states).map((state): [string, object] => [state, { [state]: true }]),
    ...choices,
  ];
  return variants.map(([state, props]) => {
    // Later spreads win: the look being shown overrides the example, and the example overrides the
    // colours. With the look anywhere but last, a fixed `color` could hide the option that the
    // tile names.
    const element = <Element {...colours} {...example(name)} {...props} />;
    // The caption doubles as the key, so it has to differ from look to look. A part based on `li`
    // is put into a list, since an item must not stand alone.
    return (
      <Tile key={state} name={name} state={state}>
        {part.base === 'li' ? <ul>{element}</ul> : element}
      </Tile>
    );
  });
}

/**
 * Lives outside the components, so what was loaded survives when the gallery is left and opened
 * again. `Courses` invalidates this same client, so it has to be the one given to the provider.
 */
const queryClient = new QueryClient();
/** Stands in for the back end of the authoring tool. */
const courses = ['Greeting customers'];

/** Loads, adds to what it has loaded, and loads again. */
function Courses() {
  // The query and the invalidation share this key; if they differed, adding a course would not
  // load the list again.
  const key = [CourseQueryKey.course];
  // Returns a copy, so the loaded list does not change when the mutation pushes to `courses`. A
  // new title shows only after the next load.
  const { data, isFetching } = useKitQuery(key, () => async () => [...courses]);
  // The length is read before the push: with one course in the list the new one is "Course 2". The
  // number grows each time, which keeps the titles usable as keys.
  const { mutate } = useKitMutation((apiUrl) => async () => courses.push(`Course ${courses.length + 1} of ${apiUrl}`), {
    onSuccess: () => queryClient.invalidateQueries({ queryKey: key }),
  });
  return (
    <Box style={{ width: 200 }} aria-busy={isFetching}>
      {data?.map((title) => (
        <Typography key={title} variant="small" as="p">
          {title}
        </Typography>
      ))}
      <Button size="sm" onClick={() => mutate()}>
        Add a course
      </Button>
    </Box>
  );
}

/**
 * The same card is shown under two users, one without permissions and one who may edit content, to
 * bring out what depends on them.
 */
const anybody = { userPermissions: [], userRoles: [] };
const author = { userPermissions: [UserPermission.EDIT_CONTENT], userRoles: [] };
/**
 * Text for the samples below. `Looks` has a local `words` of its own, which is a function.
 */
const words = 'Safety first: how to lift, carry and put down';

/** What only the authoring tool's screens use. */
export const Authoring = () => (
  <>
    <Box flex flexWrap="wrap" gap={3}>
      <Box style={{ width: 200 }}>
        <NumberInput min={0} max={10} isInteger aria-label="From 0 to 10" />
        <InputGroup>
          <Input aria-label="Word" />
          <IconButton icon={SearchIcon} variant="primary" aria-label="Search" />
        </InputGroup>
      </Box>
      <ImageUploadPreview src={picture} width={200} height={100} />
      <ScrollShadowBox maxScrollSize={100} style={{ width: 200 }} tabIndex={0} role="group" aria-label="Scrolls down">
        {Array.from({ length: 12 }, (_, line) => `Line ${line + 1}`).map((line) => (
          <div key={line}>{line}</div>
        ))}
      </ScrollShadowBox>
      <ScrollShadowBox
        scrollDirection="horizontal"
        maxScrollSize={200}
        tabIndex={0}
        role="group"
        aria-label="Scrolls to the side"
      >
        <span style={{ whiteSpace: 'nowrap' }}>{words}</span>
      </ScrollShadowBox>
      <QueryClientProvider client={queryClient}>
        <APIAccessProvider apiUrl="example.com" token="">
          <Courses />
        </APIAccessProvider>
      </QueryClientProvider>
    </Box>
    <Box style={{ maxWidth: 560 }}>
      <UserInfoContext.Provider value={{ userInfo: author }}>
        <LandscapeCoursewareCard id="live" title={words} thumbnail={picture} coursewareCount={3} isPublished />
        <LandscapeCoursewareCard
          id="scheduled"
          title="Scheduled"
          description="How to say no, kindly"
          featuredText="Kestova"
          coursewareStatus={CoursewarePublishStatus.SCHEDULED}
          coursewareCount={1}
          showCopyCourse
        />
      </UserInfoContext.Provider>
      <UserInfoContext.Provider value={{ userInfo: anybody }}>
        <LandscapeCoursewareCard id="pile" title="A pile" coursewareCountType="none" isStacked />
      </UserInfoContext.Provider>
    </Box>
    {Object.entries(families).map(([family, parts]) => (
      <Box key={family} className={styles.tiles}>
        {Object.entries(parts).map(([name, part]) => isPart(part) && <Looks key={name} name={name} part={part} />)}
      </Box>
    ))}
  </>
);
