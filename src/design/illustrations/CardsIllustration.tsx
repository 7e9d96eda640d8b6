/** Course cards, one of them chosen. */
export const CardsIllustration = ({ width = 180, height }: { width?: number; height?: number }) => (
  <svg width={width} height={height} viewBox="0 0 160 160" fill="none" aria-hidden="true">
    <circle cx="80" cy="80" r="65" fill="#DCF6FF" />
    {[0, 76].map((x) => (
      <g key={x} transform={`translate(${x})`}>
        <path d="M27 65a3 3 0 0 1 3-3h24a3 3 0 0 1 3 3v17H27Z" fill="#83D9F9" />
        <path d="M27 82h30v12a3 3 0 0 1-3 3H30a3 3 0 0 1-3-3Z" fill="#fff" />
      </g>
    ))}
    <g style={{ filter: 'drop-shadow(0 4px 6px rgb(90 82 128 / .08))' }}>
      <path d="M56 56a3 3 0 0 1 3-3h42a3 3 0 0 1 3 3v30H56Z" fill="#83D9F9" />
      <path d="M56 86h48v20a3 3 0 0 1-3 3H59a3 3 0 0 1-3-3Z" fill="#fff" />
    </g>
    <circle cx="70" cy="68" r="12" fill="#00BAFF" />
    <path d="M73 86L104 62V86Z" fill="#02BAFE" />
    <rect x="61" y="92" width="28" height="4" rx="2" fill="#E3EBFA" />
    <path d="M64 99l1.3 2.6 2.9.4-2.1 2 .5 2.9-2.6-1.4-2.6 1.4.5-2.9-2.1-2 2.9-.4Z" fill="#00BAFF" />
    <path
      d="M97 100l17 6.500-7.200 3.200-3.300 7.300Z"
      fill="#6559FF"
      stroke="#6559FF"
      strokeWidth="2"
      strokeLinejoin="round"
    />
  </svg>
);
