import { tint } from './Login.css';

/** A few things on a shelf. Decoration: it takes what room is left. */
export const StillLife = ({ className }: { className?: string }) => (
  <svg className={className} viewBox="0 0 390 190" preserveAspectRatio="xMidYMax meet" aria-hidden="true">
    <circle cx="264" cy="88" r="72" fill={tint[12]} />
    <g transform="translate(28 190) scale(.72)">
      <path d="M66 -46A15 15 0 1 1 66 -16V-25A6 6 0 1 0 66 -37Z" fill={tint[24]} />
      <path d="M0 -58H70V-34A34 34 0 0 1 36 0H34A34 34 0 0 1 0 -34Z" fill={tint[34]} />
      <path d="M0 -58H70V-48H0Z" fill={tint[10]} />
    </g>
    <g transform="translate(110 190) scale(.7)">
      <path
        d="M32 -34C32 -66 12 -78 0 -80C0 -54 12 -36 32 -34ZM32 -34C32 -72 46 -92 64 -100C66 -66 54 -40 32 -34Z"
        fill="#ffcc59"
      />
      <path d="M10 -38H54L48 0H16Z" fill="#ffb100" />
    </g>
    <g transform="translate(177 190) scale(1.08)">
      <rect y="-92" width="22" height="92" rx="3" fill={tint[52]} />
      <rect x="25" y="-78" width="18" height="78" rx="3" fill={tint[37]} />
      <rect x="46" y="-100" width="26" height="100" rx="3" fill={tint[52]} />
      <path d="M46 -82H72V-70H46Z" fill={tint[16]} />
    </g>
    <g transform="translate(275 190) scale(1.28)">
      <path d="M0 0V-66A34 34 0 0 1 68 -66V0Z" fill={tint[30]} />
      <path d="M18 0V-50A16 16 0 0 1 50 -50V0Z" fill={tint[9]} />
    </g>
  </svg>
);
