/** Books and a magnifying glass on a shelf. */
export const FirstSearchIllustration = () => (
  <svg width="180" viewBox="0 0 180 144" aria-hidden="true">
    <circle cx="112" cy="58" r="54" fill="#E5F8FF" />
    <path d="M14 122V40h20v82zM38 122V52h16v70z" fill="#6DABD1" />
    <path d="M58 122V32h24v90z" fill="#0D75B5" />
    <path d="M58 48h24v12h-24z" fill="#C2DDED" />
    <path d="M128 82l10-6 22 40-10 6z" fill="#D99600" />
    <path
      fillRule="evenodd"
      d="M118 24a34 34 0 1 1 0 68a34 34 0 1 1 0-68zm0 10a24 24 0 1 0 0 48a24 24 0 1 0 0-48z"
      fill="#ffb100"
    />
    <path d="M0 122h180v22h-180z" fill="#92C1DD" />
  </svg>
);

/** Somebody with binoculars, before a large screen. */
export const NoSearchResultsIllustration = () => (
  <svg width="180" viewBox="0 0 181 178" aria-hidden="true">
    <circle cx="118" cy="62" r="58" fill="#E5F8FF" />
    <rect x="44" y="28" width="128" height="88" rx="6" fill="#0D75B5" />
    <rect x="50" y="34" width="116" height="70" rx="3" fill="#C2DDED" />
    <path d="M98 116h20v20h-20z" fill="#3D91C4" />
    <rect x="62" y="46" width="52" height="8" rx="4" fill="#fff" />
    <rect x="62" y="62" width="36" height="8" rx="4" fill="#fff" />
    <circle cx="138" cy="76" r="16" fill="#92C1DD" />
    <path d="M138 60a16 16 0 0 1 0 32z" fill="#6DABD1" />
    <rect x="0" y="136" width="181" height="42" fill="#92C1DD" />
    <rect x="0" y="136" width="181" height="6" fill="#6DABD1" />
    <path d="M10 136V104A24 24 0 0 1 58 104V136Z" fill="#ffb100" />
    <path d="M34 80A24 24 0 0 1 58 104V136H34Z" fill="#FFCB59" />
    <circle cx="34" cy="62" r="16" fill="#505F79" />
    <rect x="42" y="54" width="22" height="14" rx="3" fill="#00122D" />
    <rect x="60" y="51" width="10" height="20" rx="3" fill="#00122D" />
    <path d="M38 96L56 66L63 70L48 100Z" fill="#ffb100" />
  </svg>
);
