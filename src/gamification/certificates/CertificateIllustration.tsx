/**
 * Draws a certificate as an SVG that screen readers skip. Shapes written later cover earlier ones,
 * so the rosette lies on top of the sheet. This table holds the lines of text: the rows at 66 and
 * 78 begin at x 62, clear of the ribbon that reaches x 48, and those from 90 on begin at 40, below
 * it. The y value is also the React key and must differ between rows.
 */
const lines = [
  { x: 62, y: 66, width: 48 },
  { x: 62, y: 78, width: 38 },
  { x: 40, y: 90, width: 70 },
  { x: 40, y: 102, width: 63 },
  { x: 40, y: 114, width: 70 },
  { x: 40, y: 126, width: 43 },
];

/** A rolled sheet with a rosette. */
export const CertificateIllustration = ({ width = 144, height }: { width?: number; height?: number }) => (
  <svg width={width} height={height} viewBox="0 0 144 146" fill="none" aria-hidden="true">
    <path d="M22 2h112a8 8 0 0 1 8 8v10a8 8 0 0 1-8 8H22Z" fill="#B8D4E7" />
    <path d="M22 20h104v116a8 8 0 0 1-8 8H30a8 8 0 0 1-8-8Z" fill="#DCEBF5" />
    <path d="M22 2h104v26H22Z" fill="#B8D4E7" />
    <rect x="62" y="45" width="48" height="10" rx="5" fill="#0F75B8" />
    {lines.map((line) => (
      <rect key={line.y} {...line} height="6" rx="3" fill="#BBC6D4" />
    ))}
    <path d="M8 44h20v32l-12 10-6-4-10 4Z" fill="#0F75B8" />
    <path d="M20 44h18l10 36-13-2-9 10Z" fill="#00BAFF" />
    <circle cx="28" cy="28" r="28" fill="#FFB100" />
    <circle cx="28" cy="28" r="19" fill="#FFC94D" />
    <path
      d="M28 17l3.300 7.200 7.700.900-5.700 5.300 1.500 7.700L28 34.300l-6.800 3.800 1.500-7.700-5.700-5.300 7.700-.900Z"
      fill="#fff"
    />
  </svg>
);
