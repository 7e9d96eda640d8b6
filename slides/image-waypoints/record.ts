/*
 * Declares the slide type that leads through marked regions of one picture. Each waypoint joins a
 * region with a caption and a recording, and `guided` decides between a fixed path and free
 * exploring. The template leaves out either the markers or the buttons accordingly, and the view
 * zooms to the regions only on the guided path.
 */
import { doneText } from '../fields';
import { paragraph } from '../fullTexts';
import { slideType } from '../model';
import { extinguisherPicture, shopPicture } from '../pictures';

/**
 * `for: 'url'` ties a region to the picture in the field of that name. Its edges are shares of the
 * picture from 0 to 1: `xMin` 0.4 and `xMax` 0.6 mark the middle fifth of the width, whatever the
 * size of the file. The guided example begins with a region from 0 to 1 both ways, so the learner
 * sees the whole picture before the first close look. That waypoint has no caption, which the
 * model allows with its empty default. The order of the waypoints is the order of the guided path,
 * so sorting them changes the lesson.
 */
export const imageWaypoints = slideType({
  title: 'image-waypoints',
  display: 'Image waypoints',
  category: 'Content',
  description: 'Highlight points on an image',
  features: { social: true, narration: true },
  model: {
    url: { type: 'image', default: '', display: 'Image' },
    waypoints: {
      type: [
        {
          region: { type: 'image-region', for: 'url' },
          caption: { type: 'html', default: '' },
          narration: { type: 'audio' },
        },
      ],
      min: 1,
      max: 20,
    },
    guided: {
      type: 'boolean',
      default: false,
      help: 'Start on the first waypoint and only continue with Previous and Next buttons.\n',
    },
    appearance: {
      waypointColor: { type: 'select', enum: ['Black', 'White'], default: 'White', display: 'Waypoints Color' },
    },
    lightbox: {
      background: {
        type: 'string',
        default: '',
        display: 'Background Color',
        help: 'This color (eg. "orange", "#f90", "rgb(255,160,0)") will be used for the background of the entire screen in lightbox mode.\n',
      },
      textColor: { type: 'select', enum: ['Black', 'White'], default: 'White', display: 'Text Color' },
    },
    prompt: { type: 'html', default: 'Explore the image' },
    doneText,
  },
  examples: [
    {
      subtype: 'guided',
      url: shopPicture,
      guided: true,
      waypoints: [
        { region: { xMin: 0, xMax: 1, yMin: 0, yMax: 1 } },
        { region: { xMin: 0.05, xMax: 0.33, yMin: 0.1, yMax: 0.44 }, caption: 'From here you see who is coming.' },
        { region: { xMin: 0.4, xMax: 0.6, yMin: 0.35, yMax: 0.66 }, caption: 'From here you greet them.' },
        { region: { xMin: 0.67, xMax: 0.97, yMin: 0.38, yMax: 0.66 }, caption: 'And here they begin to look around.' },
      ],
    },
    {
      subtype: 'unguided',
      hidden: true,
      url: shopPicture,
      guided: false,
      waypoints: [
        {
          region: { xMin: 0.05, xMax: 0.33, yMin: 0.1, yMax: 0.44 },
          caption: '**The window** <p>Clean it before anyone can see you do it.</p>',
        },
        {
          region: { xMin: 0.4, xMax: 0.6, yMin: 0.35, yMax: 0.66 },
          caption: '**The till** <p>Count it twice, and write down what you found.</p>',
        },
        {
          region: { xMin: 0.67, xMax: 0.82, yMin: 0.38, yMax: 0.66 },
          caption: '**The lamp** <p>When it is lit, we are open.</p>',
        },
      ],
    },
  ],
  full: {
    url: extinguisherPicture,
    waypoints: [
      { region: { xMin: 0.2, xMax: 0.8, yMin: 0.1, yMax: 0.25 }, caption: paragraph(3) },
      { region: { xMin: 0.25, xMax: 0.75, yMin: 0.43, yMax: 0.68 }, caption: 'Brandklassenkennzeichnung' },
    ],
  },
});
