/**
 * Types for TypeScript code that imports the functions of americanEnglish.mjs.
 */
export function toAmerican(text: string): string;
export function toBritish(text: string): string;
export function americanCatalogue<Catalogue>(british: Catalogue): Catalogue;
export function britishCatalogues(): string[];
