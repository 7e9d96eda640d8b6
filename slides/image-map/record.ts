/*
 * Declares the image map as a slide type: one picture and up to twenty regions on it, each with a
 * picture, a caption and narration of its own. The first example shows several regions with
 * captions below the picture, and the second, which is hidden, a single region without zoom or a
 * visible marker. The full sample tries long text, and a region that has no picture.
 */
import { doneText } from '../fields';
import { paragraph } from '../fullTexts';
import { slideType } from '../model';
import { extinguisherPicture, lampPicture, mugPicture, plantPicture, shopPicture, tidyShelfPicture } from '../pictures';

/**
 * Regions are given as fractions of the picture named by the for key, measured from its top left
 * corner. The till runs from 0.4 to 0.6 across and from 0.35 to 0.66 down, so the template places
 * it 40% from the left and 35% from the top, 20% wide and 31% high. A waypoint without a picture
 * is allowed: opening it shows the map itself. The view takes a missing zoom as on and missing
 * sticky captions as off, which agrees with the defaults here.
 */
export const imageMap = slideType({
  title: 'image-map',
  display: 'Image map',
  category: 'Content',
  description: 'Describe points on an image',
  features: { social: true },
  model: {
    url: { type: 'image', default: '', display: 'Image Map' },
    waypoints: {
      type: [
        {
          region: { type: 'image-region', for: 'url' },
          image: { type: 'image' },
          caption: { type: 'html', default: '' },
          narration: { type: 'audio' },
        },
      ],
      min: 1,
      max: 20,
    },
    zoom: {
      type: 'boolean',
      default: true,
      help: 'Recenter the map image on the region after it has been selected.\n',
    },
    stickyCaptions: {
      type: 'boolean',
      default: false,
      display: 'Sticky Captions',
      help: 'Place waypoint captions directly underneath the image.\n',
    },
    appearance: {
      waypointColor: {
        type: 'select',
        enum: ['Black', 'White', 'None'],
        default: 'White',
        display: 'Waypoint Style',
      },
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
    prompt: { type: 'html', default: 'Explore each region of the image' },
    doneText,
  },
  examples: [
    {
      subtype: 'multiple-regions',
      url: shopPicture,
      stickyCaptions: true,
      appearance: { waypointColor: 'Black' },
      waypoints: [
        {
          region: { xMin: 0.4, xMax: 0.6, yMin: 0.35, yMax: 0.66 },
          image: mugPicture,
          caption: '# The till\nSomeone is always here. If you have to leave, say where you are.',
        },
        {
          region: { xMin: 0.67, xMax: 0.82, yMin: 0.38, yMax: 0.66 },
          image: lampPicture,
          caption: '# The lamp\nIt is lit from the first minute to the last.',
        },
        {
          region: { xMin: 0.82, xMax: 0.97, yMin: 0.38, yMax: 0.66 },
          image: plantPicture,
          caption: '# The plant\nWater on Mondays. Not more, however it looks at you.',
        },
      ],
    },
    {
      subtype: 'highlight-single-region',
      hidden: true,
      url: tidyShelfPicture,
      zoom: false,
      waypoints: [
        {
          region: { xMin: 0.15, xMax: 0.85, yMin: 0.4, yMax: 0.68 },
          image: tidyShelfPicture,
          caption: '# Hip height\nHeavy boxes stand here.',
        },
      ],
      lightbox: { background: 'transparent' },
      appearance: { waypointColor: 'None' },
    },
  ],
  full: {
    url: extinguisherPicture,
    waypoints: [
      { region: { xMin: 0.2, xMax: 0.8, yMin: 0.1, yMax: 0.25 }, image: shopPicture, caption: paragraph(3) },
      { region: { xMin: 0.25, xMax: 0.75, yMin: 0.43, yMax: 0.68 }, caption: '# Brandklassen\nA, B und F' },
    ],
    appearance: { waypointColor: 'Black' },
  },
});
