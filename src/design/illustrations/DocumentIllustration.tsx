/** A document under a magnifying glass. */
export const DocumentIllustration = ({ className }: { className?: string }) => (
  <svg className={className} width={160} height={160} viewBox="0 0 160 160" fill="none" aria-hidden="true">
    <circle cx="80" cy="80" r="65" fill="#DCF6FF" />
    <circle cx="62" cy="66" r="25" fill="#00BAFF" fillOpacity="0.19" />
    <g style={{ filter: 'drop-shadow(0 3.2px 4.8px rgb(90 82 128 / .08))' }}>
      <rect x="59" y="45" width="49" height="59" rx="3" fill="#fff" />
    </g>
    <rect x="63" y="49" width="41" height="20" rx="1.5" fill="#83D9F9" />
    <circle cx="95" cy="55" r="3" fill="#E1F4FB" />
    <path d="M63 69l11-13 8 9 6-6 9 10Z" fill="#ADEFFF" />
    <g fill="#E3EBFA">
      <rect x="63" y="74" width="41" height="3" rx="1.5" />
      <rect x="63" y="80" width="30" height="3" rx="1.5" />
      <rect x="63" y="86" width="36" height="3" rx="1.5" />
      <rect x="63" y="92" width="18" height="3" rx="1.5" />
    </g>
    <g style={{ filter: 'drop-shadow(0 2.8px 4.3px rgb(90 82 128 / .08))' }}>
      <path d="M86 87a3 3 0 0 1 3-3h28a3 3 0 0 1 3 3v16H86Z" fill="#83D9F9" />
      <path d="M86 103h34v13a3 3 0 0 1-3 3H89a3 3 0 0 1-3-3Z" fill="#fff" />
    </g>
    <circle cx="96" cy="90" r="4" fill="#6559FF" />
    <g fill="#00BAFF">
      <circle cx="110" cy="90" r="4" />
      <circle cx="96" cy="98" r="4" />
      <circle cx="110" cy="98" r="4" />
      <path d="M92 109l1.3 2.600 2.900.400-2.100 2 .500 2.900-2.600-1.400-2.600 1.400.500-2.900-2.100-2 2.900-.400Z" />
    </g>
    <rect x="99" y="111" width="17" height="3" rx="1.500" fill="#E3EBFA" />
    <path d="M45 82l7 6-4 6-8-6Z" fill="#3499D6" />
    <path d="M42 86l7 6-18 24a5 5 0 0 1-8-6Z" fill="#6559FF" />
    <circle cx="64" cy="66" r="25.500" stroke="#00BAFF" strokeWidth="7" />
    <path d="M50 60a15 15 0 0 1 8-8" stroke="#fff" strokeWidth="2" strokeLinecap="round" />
  </svg>
);
