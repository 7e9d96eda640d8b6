/** Three cards and nothing on them yet. */
export const NoContentIllustration = ({ width = 205, height = 206 }: { width?: number; height?: number }) => (
  <svg width={width} height={height} viewBox="0 0 205 206" aria-hidden="true">
    <circle cx="102" cy="103" r="92" fill="#E9EDF6" />
    <g style={{ filter: 'drop-shadow(0 4px 6px rgb(90 82 128 / .12))' }}>
      <rect x="20" y="66" width="62" height="84" rx="6" fill="#FFFAE5" />
    </g>
    <g fill="#ffb100">
      <rect x="28" y="76" width="34" height="5" rx="2.500" />
      <rect x="28" y="86" width="24" height="5" rx="2.500" fillOpacity=".4" />
      <circle cx="32" cy="106" r="4" />
      <circle cx="32" cy="120" r="4" />
      <circle cx="32" cy="134" r="4" fillOpacity=".4" />
    </g>
    <g fill="#ffb100" fillOpacity=".4">
      <rect x="41" y="104" width="20" height="4" rx="2" />
      <rect x="41" y="118" width="20" height="4" rx="2" />
      <rect x="41" y="132" width="20" height="4" rx="2" />
    </g>
    <g style={{ filter: 'drop-shadow(0 4px 6px rgb(90 82 128 / .12))' }}>
      <rect x="124" y="66" width="62" height="84" rx="6" fill="#DCF6FF" />
    </g>
    <circle cx="166" cy="86" r="9" fill="#00BAFF" />
    <g fill="#83D9F9">
      <rect x="150" y="106" width="27" height="4" rx="2" />
      <rect x="150" y="116" width="27" height="4" rx="2" />
      <rect x="150" y="126" width="18" height="4" rx="2" />
    </g>
    <g style={{ filter: 'drop-shadow(0 4px 6px rgb(90 82 128 / .16))' }}>
      <rect x="66" y="46" width="73" height="118" rx="8" fill="#F0F1FE" />
    </g>
    <rect x="76" y="57" width="34" height="10" rx="5" fill="#675DF4" />
    <g fill="#675DF4" fillOpacity=".25">
      <rect x="76" y="75" width="53" height="4" rx="2" />
      <rect x="76" y="84" width="40" height="4" rx="2" />
    </g>
    <circle cx="102.500" cy="113" r="14" fill="none" stroke="#675DF4" strokeOpacity=".25" strokeWidth="6" />
    <path d="M102.500 99a14 14 0 0 1 14 14" fill="none" stroke="#675DF4" strokeWidth="6" strokeLinecap="round" />
    <rect x="82" y="140" width="41" height="13" rx="4" fill="#675DF4" />
    <g fill="#ffb100">
      {[
        [0, 0],
        [128, -12],
        [120, 134],
      ].map(([x, y]) => (
        <path key={x} transform={`translate(${x} ${y})`} d="M40 34q1 7 8 8q-7 1-8 8q-1-7-8-8q7-1 8-8Z" />
      ))}
    </g>
  </svg>
);

/**
 * Has no height of its own: the viewBox gives the ratio, so at 510px wide it is about 367px high.
 * Later shapes cover earlier ones, so their order matters: legs and shoes, then the torso, neck,
 * head and hair, and the arms over the body with the book in front. The two halves of the book
 * share the edge from 636,322 to 636,426, so moving one means moving the other. Both leaves start
 * at 230,590, on the rim of the pot. The title names the picture for screen readers, where
 * NoContentIllustration is hidden from them.
 */
export const IndividualImage = () => (
  <svg width="100%" viewBox="0 0 1020 734.19614" role="img" data-testid="IndividualImage">
    <title>reading</title>
    <g fill="#00BAFF" fillOpacity=".12">
      <circle cx="330" cy="300" r="210" />
      <circle cx="720" cy="200" r="130" />
      <circle cx="830" cy="440" r="80" />
    </g>
    <rect x="60" y="700" width="900" height="10" rx="5" fill="#BFC6D4" />
    <path d="M436 440h148l-8 260h-54l-12-190-12 190h-54Z" fill="#223042" />
    <path d="M440 700v-20h58v20ZM518 700v-20h66a20 20 0 0 1 14 20Z" fill="#00122D" />
    <path d="M420 470V330a90 90 0 0 1 180 0V470Z" fill="#0D75B5" />
    <rect x="486" y="200" width="48" height="60" rx="20" fill="#BD5800" />
    <circle cx="514" cy="164" r="58" fill="#BD5800" />
    <path d="M452 178c-18-84 36-106 78-98 46 8 58 42 44 66-46 6-62-4-72-16-4 28-22 44-50 48Z" fill="#223042" />
    <path
      d="M452 318a24 24 0 0 1 34-8l66 58 76-26a20 20 0 0 1 14 38l-92 36a24 24 0 0 1-26-6l-72-62a24 24 0 0 1 0-30Z"
      fill="#39A7E5"
    />
    <path d="M556 296l80 26v104l-80-26Z" fill="#ffb100" />
    <path d="M636 322l80-26v104l-80 26Z" fill="#ffcc5a" />
    <path d="M190 700l-12-110h104l-12 110Z" fill="#17966C" />
    <path
      d="M230 590c0-90-50-130-90-140 0 70 30 130 90 140Zm0 0c0-110 40-170 100-190 4 90-30 170-100 190Z"
      fill="#15AC7A"
    />
  </svg>
);
