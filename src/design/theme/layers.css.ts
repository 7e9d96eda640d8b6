import { globalLayer, type StyleRule, style } from '@vanilla-extract/css';

/** Later layers win whatever their selectors: a screen may restyle a component, a component a primitive. */
const layers = {
  global: globalLayer('global'),
  primitives: globalLayer('primitives'),
  properties: globalLayer('properties'),
  controls: globalLayer('controls'),
  components: globalLayer('components'),
  screens: globalLayer('screens'),
};

export const globalRules = (rule: StyleRule) => ({ '@layer': { [layers.global]: rule } });
/** For what stands inside a component and is none of its own. */
export const componentRules = (rule: StyleRule) => ({ '@layer': { [layers.components]: rule } });

const styleIn = (layer: string) => (rule: StyleRule, name: string) => style({ '@layer': { [layer]: rule } }, name);

export const primitiveStyle = styleIn(layers.primitives);
/** What a primitive is given as a property wins over its own rules. */
export const propertyStyle = styleIn(layers.properties);
/** Buttons, fields and the like, which the components around them may restyle. */
export const controlStyle = styleIn(layers.controls);
/** `componentStyle({ … }, 'Component__Part')`: the name shows in the class, in production too. */
export const componentStyle = styleIn(layers.components);
export const screenStyle = styleIn(layers.screens);
