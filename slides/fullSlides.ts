/*
 * Builds one large table of sample data, keyed by slide type, when the module is loaded. The
 * mapped type ties it to the list of slide types: a type without an entry, or an entry that
 * doesn't fit its type's data, fails to compile. Long texts and picture lists come from a few
 * shared values declared before the table, so a change to one of them reaches many slides at once.
 * Lists that need many entries are generated, and their index decides which are long, short or
 * correct.
 */
import {
  extinguisherPicture,
  lampPicture,
  mugPicture,
  pictureLayers,
  plantPicture,
  sampleClip,
  shopPicture,
  tidyShelfPicture,
  untidyShelfPicture,
} from './pictures';
import type { SlideDataOf, SlideTypeId } from './records';

/**
 * Some titles below name a count that rests on these six: image-collection adds two for its "Acht
 * Dinge", and video-collection takes five and an undefined for its "Sechs Sicherheitsvideos", the
 * last one having no thumbnail. The multiple choice with images appends the first three again and
 * has nine. The slide tap-in-order uses this very array and not a copy, so changing that list in
 * place would change the others' source.
 */
const pictures = [extinguisherPicture, shopPicture, mugPicture, lampPicture, plantPicture, tidyShelfPicture];

/**
 * Has to be a whole sentence with its full stop, because other sentences follow it directly in the
 * exit and title slides. It also has to be free of markup, as it is put into plain texts, after
 * Markdown headings and between HTML tags. In the list slide, entries 0, 3, 6 and 9 carry it, with
 * the numbers 10500, 10503, 10506 and 10509 in front, and the others stay short.
 */
const explanation =
  'Die Brandschutzbeauftragte prüft jeden Feuerlöscher alle zwei Jahre und vermerkt es im Prüfnachweis.';

/**
 * Repeats the explanation with one space in between, so paragraph(3) is three sentences in a
 * single paragraph. The count has to be a whole number from 0 up; Array throws a RangeError for a
 * negative or broken one. In text-sequence, 1 + (i % 3) gives 1, 2, 3, 1, 2, 3 and 1 sentences,
 * which with the short first step makes the eight steps of its title. The table calls this while
 * it is being built, so the constant has to stand before it.
 */
const paragraph = (sentences: number) => Array(sentences).fill(explanation).join(' ');

/**
 * Each slide type once more, as full as authors make it: long words, five-digit numbers, square and tall pictures, texts
 * where the examples have pictures. What a slide can't hold shows here first.
 */
export const fullSlides: { [Id in SlideTypeId]: SlideDataOf<Id, string> } = {
  aicc: { button: { text: 'Arbeitsschutzunterweisung abschließen und weiter', position: 'Overlay Top' } },
  carousel: {
    title: 'Welche Unterlagen gehören zur Gefährdungsbeurteilung eines Arbeitsplatzes mit Gefahrstoffen?',
    answers: [
      { content: 'Die Sicherheitsdatenblätter aller Reinigungsmittel, die im Lager stehen', correct: true },
      { content: 'Betriebskostenabrechnung' },
      { content: 'Die Urlaubsplanung der Kolleginnen und Kollegen, die dort arbeiten, für die nächsten zwölf Monate' },
      { content: '10.500' },
    ],
    answer: { text: explanation },
  },
  categorise: {
    title: 'Gehört dieser Gegenstand in den Restmüll oder muss er getrennt gesammelt werden?',
    titleType: 'text',
    buttonText: 'Eine leere Spraydose mit dem Aufdruck „Hochentzündlich“, in der noch ein Rest Lack ist',
    categories: [{ text: 'Sondermüllsammelstelle', correct: true }, { text: 'Restmüll hinter dem Haus' }],
    answer: { text: explanation },
  },
  chat: {
    message: {
      sender: 'Hauptabteilungsleiterin',
      content:
        'Guten Morgen! In der Warenwirtschaft stehen 12.480 Lampen, im Regal liegen aber nur 11.973. Bevor ich die Versicherung anrufe: Woran kann das liegen, und wer sieht heute noch nach?',
      responder: 'Ich',
    },
    answers: {
      correct: 'Ich zähle das Außenlager noch einmal und melde mich bis 15 Uhr mit einer Zahl.',
      incorrect: [
        'Das Warenwirtschaftssystem stimmt nie, das weiß doch jeder hier im Haus.',
        'Dafür ist die Inventurverantwortliche zuständig, und die kommt erst übermorgen wieder.',
      ],
    },
    answer: { text: explanation },
  },
  'circle-the-answer': {
    title: 'Wen informieren Sie zuerst, wenn ein Feuerlöscher benutzt wurde und leer ist?',
    titleType: 'text',
    answers: {
      correct: 'Die Brandschutzbeauftragte der Filiale, damit sofort Ersatz kommt',
      incorrect: [
        'Den Hausmeister, sobald er am nächsten Morgen wieder im Haus ist',
        'Niemanden: Feuerlöscher werden ohnehin alle zwei Jahre ausgetauscht',
        'Die Feuerwehr',
      ],
    },
    answer: { text: explanation },
  },
  comparison: {
    title: 'Was hat sich zwischen der ersten und der zweiten Begehung verändert?',
    before: {
      content: extinguisherPicture,
      contentType: 'image',
      label: '**Erste Begehung** Fluchtweg versperrt, Feuerlöscher abgelaufen',
    },
    after: {
      content: tidyShelfPicture,
      contentType: 'image',
      label: '**Zweite Begehung** Schwere Kartons auf Hüfthöhe, Fluchtweg frei',
    },
  },
  connect: {
    title: 'Welche Ausrüstung schützt Sie wobei? Verbinden Sie, was zusammengehört.',
    titleType: 'text',
    pairs: [
      { left: 'Sicherheitsschuhe', leftType: 'text', right: 'Herabfallende Kartons', rightType: 'text' },
      { left: 'Schnittschutzhandschuhe', leftType: 'text', right: 'Glasscherben', rightType: 'text' },
      { left: extinguisherPicture, leftType: 'image', right: 'Entstehungsbrand', rightType: 'text' },
      { left: 'Gehörschutz', leftType: 'text', right: 'Verpackungsmaschine ab 85 dB', rightType: 'text' },
    ],
    answer: { text: explanation },
  },
  construct: {
    title: 'Jeder Feuerlöscher und jeder Verbandkasten steht in der Gefährdungsbeurteilung.',
    words: ['Feuerlöscher', 'Verbandkasten', 'Gefährdungsbeurteilung'],
    answer: { text: explanation },
  },
  'construct-sentence': {
    title: 'Unfälle werden sofort der Sicherheitsbeauftragten gemeldet und im Verbandbuch eingetragen, auch kleine',
    decoys: ['Betriebsversammlung', 'vielleicht', 'Kaffeemaschine'],
    answer: { text: explanation },
  },
  dial: {
    title: 'Wie viele Kundinnen und Kunden besuchen unsere Filialen an einem Samstag im Advent?',
    dial: { min: 10000, max: 90000, increment: 5000, labels: 8, prefix: 'ca. ' },
    answer: { value: 65000, text: explanation },
  },
  'dial-distribution': {
    title: 'Was kostet ein Wasserschaden im Lager durchschnittlich, wenn ihn nachts niemand bemerkt?',
    dial: { correct: 48500, incorrect: [500, 2500, 12500, 25000, 75000, 125000], prefix: '€ ' },
    answer: { text: explanation },
  },
  'drag-to-match': {
    title: 'Wofür ist welche Ausrüstung da?',
    list: [
      {
        image: 'Schnittschutzhandschuhe',
        imageType: 'text',
        name: 'Schützen beim Öffnen von Kartons',
        nameType: 'text',
      },
      { image: 'Verbandkasten', imageType: 'text', name: 'Für kleine Verletzungen im Alltag', nameType: 'text' },
      { image: 'Feuerlöscher', imageType: 'text', name: 'Für Entstehungsbrände', nameType: 'text' },
      {
        image: 'Sicherheitsdatenblatt',
        imageType: 'text',
        name: 'Erklärt, was in einem Reiniger ist',
        nameType: 'text',
      },
    ],
    answer: { text: explanation },
  },
  exit: {
    title: 'Herzlichen Glückwunsch zur abgeschlossenen Arbeitsschutzunterweisung!',
    content: `${explanation} Ihr Unterweisungsnachweis liegt in der Personalabteilung und gilt zwölf Monate.`,
    buttonText: 'Unterweisung beenden und zurück zur Übersicht',
  },
  'expandable-list': {
    title: 'Sechs Dinge, die jede Filialleitung über Arbeitssicherheit wissen muss',
    list: [
      { title: 'Gefährdungsbeurteilung', content: explanation },
      { title: 'Unterweisungsnachweis', content: explanation },
      { title: 'Wer bei einem Unfall zuerst angerufen wird, und wer danach', content: paragraph(4) },
      { title: 'Verbandbuch', content: explanation },
      { title: 'Sicherheitsdatenblätter', content: explanation },
      { title: 'Brandschutzhelferinnen und Brandschutzhelfer', content: explanation },
    ],
  },
  'find-a-word': {
    title: 'Hier haben sich zwölf Wörter rund um den Arbeitsschutz versteckt',
    words: [
      ...['Feuerlöscher', 'Verbandbuch', 'Fluchtweg', 'Warnweste', 'Notausgang', 'Ersthelfer'],
      ...['Helm', 'Handschuh', 'Leiter', 'Alarm', 'Rauchmelder', 'Sammelplatz'],
    ],
    answer: { text: explanation },
  },
  'free-text-contribution': {
    question: {
      content:
        'Beschreiben Sie einen Beinaheunfall aus Ihrer Filiale: Was ist passiert, und was hätten Sie gebraucht, damit es gar nicht erst so weit kommt?',
      min: 120,
    },
  },
  'free-text-survey': {
    question: {
      content:
        'Welche Unterlagen aus der Arbeitsschutzunterweisung haben Ihnen im Alltag geholfen, und welche würden Sie am liebsten nie wieder sehen?',
      min: 120,
    },
  },
  'game-elevator': {
    title: 'Was passt zu unserer Sicherheitsausrüstung?',
    images: [
      {
        title: 'Feuerlöscher',
        image: extinguisherPicture,
        correct: ['Wird alle zwei Jahre von einer Sachkundigen geprüft', 'Reicht für etwa zwölf Sekunden'],
        description: explanation,
      },
      {
        title: 'Schnittschutzhandschuhe',
        image: mugPicture,
        correct: ['Gehören zu jedem Kartonmesser', 'Größe 10 passt den meisten'],
        description: explanation,
      },
      {
        title: 'Verbandkasten',
        image: shopPicture,
        correct: ['Muss frei zugänglich sein, auch während der Inventur'],
        description: explanation,
      },
    ],
  },
  'game-image-word-match': {
    images: [
      { image: extinguisherPicture, imageType: 'image', title: 'Feuerlöscher' },
      { image: 'Erklärt, was in einem Reinigungsmittel ist', imageType: 'text', title: 'Sicherheitsdatenblatt' },
      { image: plantPicture, imageType: 'image', title: 'Zimmerpflanze' },
      { image: shopPicture, imageType: 'image', title: 'Verkaufsraum' },
    ],
  },
  'game-jeopardy': {
    categories: ['Brandschutz', 'Warenwirtschaft', 'Lebensmittelhygiene'].map((title) => ({
      title,
      questions: Array.from({ length: 5 }, () => ({
        mix: [
          { text: 'Feuerlöscher hängen so, dass auch kleine Menschen sie ohne Leiter erreichen.', true: true },
          { text: 'Während der Inventur dürfen Fluchtwege für höchstens 10.000 Sekunden verstellt sein.', true: false },
          { text: 'Brandschutzbeauftragte', true: false },
        ],
      })),
    })),
  },
  'game-jumble': {
    words: [
      { image: extinguisherPicture, word: 'Feuerlöscher' },
      { image: shopPicture, word: 'Sonderangebote' },
      { image: plantPicture, word: 'Grüne Zimmerpflanze' },
    ],
  },
  'game-memory': {
    tiles: [
      { left: extinguisherPicture, leftType: 'image', right: 'Entstehungsbrände löschen', rightType: 'text' },
      { left: 'Schnittschutzhandschuhe', leftType: 'text', right: 'Kartonmesser', rightType: 'text' },
      { left: mugPicture, leftType: 'image', right: 'Pausenraum', rightType: 'text' },
      { left: shopPicture, leftType: 'image', right: '10.500 Kundinnen und Kunden', rightType: 'text' },
    ],
  },
  'game-next-in-order': {
    sequence: [...pictures, untidyShelfPicture, lampPicture, mugPicture],
    imposters: [shopPicture, plantPicture],
  },
  'game-true-or-false': {
    statements: [
      {
        text: 'Wer einen Feuerlöscher benutzt hat, hängt ihn zurück und meldet es der Brandschutzbeauftragten erst dann, wenn er mehr als halb leer ist.',
        true: false,
      },
      { text: 'Gefährdungsbeurteilungen gelten unbefristet.', true: false },
      { text: 'Verbandkästen müssen auch während der Inventur frei zugänglich sein.', true: true },
    ],
    falseText: 'Ordnungswidrigkeit',
    trueText: 'Vorschriftsmäßig',
  },
  image: {
    url: extinguisherPicture,
    caption: { title: 'Feuerlöscher im Verkaufsraum', content: paragraph(3) },
  },
  'image-collection': {
    title: 'Acht Dinge, die bei jeder Sicherheitsbegehung angesehen werden',
    images: [...pictures, untidyShelfPicture, lampPicture].map((image) => ({ image, content: explanation })),
  },
  'image-gallery': {
    images: [
      { image: extinguisherPicture, caption: paragraph(3) },
      { image: shopPicture, caption: explanation },
      { caption: paragraph(5) },
    ],
  },
  'image-map': {
    url: extinguisherPicture,
    waypoints: [
      { region: { xMin: 0.2, xMax: 0.8, yMin: 0.1, yMax: 0.25 }, image: shopPicture, caption: paragraph(3) },
      { region: { xMin: 0.25, xMax: 0.75, yMin: 0.43, yMax: 0.68 }, caption: '# Brandklassen\nA, B und F' },
    ],
    appearance: { waypointColor: 'Black' },
  },
  'image-multiple-choice': {
    title: 'Welche Gegenstände dürfen auf keinen Fall in einem Fluchtweg stehen, auch nicht für fünf Minuten?',
    titleType: 'text',
    selectable: 4,
    answers: [...pictures, ...pictures.slice(0, 3)].map((image, i) => ({ image, correct: i % 2 === 0 })),
    answer: { text: explanation },
  },
  'image-pair': {
    title: 'Auf welchem der beiden Bilder ist der Arbeitsplatz so, wie ihn die Betriebsanweisung verlangt?',
    groups: [
      [tidyShelfPicture, untidyShelfPicture],
      [mugPicture, extinguisherPicture],
      [shopPicture, plantPicture],
      [extinguisherPicture, lampPicture],
    ].map((pair) => ({ images: pair.map((image, i) => ({ image, correct: i === 0 })) })),
    answer: { text: explanation },
  },
  'image-slider': {
    items: [
      { content: `# Arbeitsschutzunterweisung\n${paragraph(6)}`, contentType: 'text', color: '#fff0f1' },
      { content: extinguisherPicture, contentType: 'image', caption: paragraph(3), captionStyle: 'Dark' },
      {
        content: shopPicture,
        contentType: 'image',
        caption: explanation,
        captionStyle: 'Transparent Dark Text',
        position: 'Top',
        color: '#fff0f1',
      },
    ],
  },
  'image-waypoints': {
    url: extinguisherPicture,
    waypoints: [
      { region: { xMin: 0.2, xMax: 0.8, yMin: 0.1, yMax: 0.25 }, caption: paragraph(3) },
      { region: { xMin: 0.25, xMax: 0.75, yMin: 0.43, yMax: 0.68 }, caption: 'Brandklassenkennzeichnung' },
    ],
  },
  list: {
    title: 'Was vor der Eröffnung einer neuen Filiale erledigt sein muss',
    list: Array.from({ length: 12 }, (_, i) =>
      i % 3 ? 'Sicherheitsdatenblätter ausgedruckt und ausgehängt' : `${10500 + i} Sicherungsetiketten: ${explanation}`,
    ),
  },
  matrix: {
    title: 'Wer ist wofür verantwortlich, wenn in der Filiale etwas passiert?',
    columns: [
      {
        title: 'Feuerlöscher prüfen lassen',
        correct: 'Brandschutzbeauftragte',
        incorrect: ['Auszubildende im ersten Lehrjahr', 'Hausmeisterei'],
      },
      {
        title: 'Verbandkasten auffüllen',
        correct: 'Ersthelferinnen und Ersthelfer',
        incorrect: ['Unternehmenskommunikation', 'Filialleitung'],
      },
      {
        title: 'Gefährdungsbeurteilung schreiben',
        correct: 'Filialleitung',
        incorrect: ['Versicherungsgesellschaft', 'Brandschutzbeauftragte'],
      },
    ],
    answer: { text: explanation },
  },
  'media-collection': {
    title: 'Drei Minuten, die Sie vor der Sicherheitsbegehung ansehen sollten',
    content: [
      { content: extinguisherPicture, contentType: 'image', caption: paragraph(3) },
      { content: sampleClip, contentType: 'video', caption: paragraph(3) },
      { content: 'audio/achievement.mp3', contentType: 'audio', caption: paragraph(3) },
    ],
  },
  'missing-word': {
    title:
      'Die Sicherheitsbeauftragte prüft alle Feuerlöscher, die Filialleitung unterschreibt die Gefährdungsbeurteilung, und alle lesen die Betriebsanweisung.',
    words: [
      ...['Sicherheitsbeauftragte', 'Feuerlöscher', 'Gefährdungsbeurteilung', 'Betriebsanweisung'],
      ...['Kaffeemaschinen', 'Urlaubsplanung'],
    ],
    answer: { text: explanation },
  },
  'multiple-choice-game': {
    title: extinguisherPicture,
    titleType: 'image',
    selectable: 3,
    answers: [
      { content: 'Das ist ein Schaumlöscher, mit dem auch Fettbrände in der Küche gelöscht werden', correct: true },
      { content: 'Brandschutzbeauftragte', correct: true },
      { content: 'Er muss alle 10.000 Betriebsstunden ausgetauscht werden, spätestens aber zur Inventur' },
      { content: 'Er hängt im Pausenraum' },
      { content: 'Er reicht für ungefähr zwölf Sekunden, danach hilft nur noch Weglaufen', correct: true },
      { content: 'Gefährdungsbeurteilungen' },
    ],
    additionalContent: explanation,
    additionalContentType: 'text',
    answer: { text: explanation },
  },
  'multiple-choice-survey': {
    question: {
      content: 'Wie gut fühlen Sie sich auf einen Brandfall in Ihrer Filiale vorbereitet, ganz ehrlich?',
      contentType: 'text',
    },
    selectable: 3,
    answers: [
      { content: 'Ich weiß, wo jeder Feuerlöscher hängt, und habe schon einmal einen benutzt' },
      { content: 'Brandschutzhelferausbildung' },
      { content: 'Ich würde als Erstes die Filialleitung suchen und fragen, was zu tun ist' },
      { content: 'Gar nicht' },
      { content: 'Ich bin erst seit kurzem hier und hatte noch keine Unterweisung' },
    ],
    additionalContent: shopPicture,
    additionalContentType: 'image',
  },
  'number-picker': {
    title: 'Im letzten Geschäftsjahr haben wir #### Sicherheitsschuhe ausgegeben, mehr als je zuvor.',
    number: { digits: 4, min: 1000, max: 9999, prefix: 'rund ', suffix: ' Paar', initial: 5000 },
    answer: { value: 8250, text: explanation },
  },
  'number-sentence': {
    title: 'Ein nicht gemeldeter Wasserschaden kostet durchschnittlich ## Euro Versicherungsselbstbeteiligung.',
    numbers: [12500, 48500.5, 125000, 1250000.75].map((number, i) => ({ number, correct: i === 1 })),
    decimals: 2,
    answer: { text: explanation },
  },
  parallax: { images: [...pictureLayers, extinguisherPicture], caption: `## Sicherheit\n${paragraph(3)}` },
  'peer-authoring': {
    title: 'Zeigen Sie uns Ihren sichersten Arbeitsplatz in höchstens dreißig Sekunden',
    noMediaUploaded: 'Noch hat niemand aus Ihrer Filiale ein Sicherheitsvideo hochgeladen. Fangen Sie doch an!',
    buttonText: 'Sicherheitsvideo hochladen und mit allen teilen',
  },
  'pie-chart': {
    title: 'Welcher Anteil unserer Versicherungsfälle beginnt mit einem Sturz auf nassem Boden?',
    pie: { min: 0, max: 50000, suffix: ' Fälle', increment: 500 },
    answer: { value: 12500, text: explanation },
  },
  'quadrant-survey': {
    question: { content: 'Wie sicher fühlen Sie sich bei diesen Themen, und wie oft brauchen Sie sie im Alltag?' },
    zones: [
      { xAxis: 'Noch unsicher damit', yAxis: 'Brauche ich täglich' },
      { xAxis: 'Beherrsche ich gut', yAxis: 'Brauche ich täglich' },
      { xAxis: 'Noch unsicher damit', yAxis: 'Brauche ich nie' },
      { xAxis: 'Beherrsche ich gut', yAxis: 'Brauche ich nie' },
    ],
    words: [
      { name: 'Gefährdungsbeurteilung', short: 'GB' },
      { name: 'Feuerlöscher benutzen', short: 'F' },
      { name: 'Verbandbuch', short: 'V' },
      { name: 'Sicherheitsdatenblätter lesen', short: 'SD' },
      { name: 'Fluchtwege', short: 'FW' },
      { name: 'Unterweisungsnachweise', short: 'U' },
    ],
  },
  'question-pool': {
    nbQuestionsToAsk: 1,
    content: [
      {
        id: 'full-pool-0',
        name: 0,
        type: 'multiple-choice-game',
        templateName: 'Multiple Choice',
        data: {
          title: 'Wie oft wird ein Feuerlöscher von einer sachkundigen Person geprüft?',
          answers: [{ content: 'Alle zwei Jahre', correct: true }, { content: 'Nur nach Entstehungsbränden' }],
          answer: { text: explanation },
        },
      },
    ],
  },
  ratio: {
    title: 'Wie verteilen sich unsere Versicherungsfälle auf die vier häufigsten Ursachen?',
    ratio: {
      bars: [
        { title: 'Stolperunfälle', value: 25000 },
        { title: 'Schnittverletzungen', value: 12500 },
        { title: 'Wasser', value: 7500 },
        { title: 'Fehlbedienung der Kartonpresse', value: 5000 },
      ],
      total: 50000,
      increment: 2500,
      suffix: ' Fälle',
    },
    answer: { text: explanation },
  },
  reorder: {
    title: 'In welcher Reihenfolge handeln Sie, wenn es im Lager nach Rauch riecht?',
    titleType: 'text',
    list: [
      'Menschen in der Nähe warnen und aus dem Gefahrenbereich bringen',
      'Feuerwehr rufen: 112',
      'Brandschutztüren schließen, damit sich der Rauch nicht ausbreitet',
      'Entstehungsbrandbekämpfung, wenn es ohne Gefahr möglich ist',
      'Am Sammelplatz durchzählen',
      'Gefährdungsbeurteilung überarbeiten',
    ],
    answer: { text: explanation },
  },
  reveal: {
    title: 'Vier Begriffe, die in jeder Unterweisung vorkommen',
    content: [
      { title: 'Gefährdungsbeurteilung', description: paragraph(3) },
      { title: 'Verbandbuch', description: explanation },
      { title: 'Brandschutzbeauftragte und ihre Stellvertretung', description: explanation },
      { title: 'Sicherheitsdatenblatt', description: explanation },
    ],
  },
  scorm: { button: { text: 'Arbeitsschutzunterweisung abschließen und weiter', position: 'Overlay Bottom' } },
  'scratch-to-reveal': {
    title: 'Was hängt hinter der Tür zum Lager, und warum hängt es genau dort?',
    before: { content: extinguisherPicture, label: 'Ein Feuerlöscher, den hier niemand erreichen würde' },
    after: { content: paragraph(3), contentType: 'text', label: 'Die Brandschutzbeauftragte erklärt es' },
  },
  scrollable: {
    title: 'Betriebsanweisung für den Umgang mit Reinigungsmitteln',
    content: `<p>${paragraph(3)}</p><table><tbody><tr><td>Sicherheitsdatenblatt</td><td>Reinigungsmittelkonzentrat</td><td>10.500 ml</td><td>Schutzhandschuhe</td></tr></tbody></table><p><img src="${extinguisherPicture}"></p><p>${paragraph(8)}</p>`,
  },
  'scrolling-media': {
    title: 'Rundgang durch eine sichere Filiale',
    content: [
      { content: extinguisherPicture, contentType: 'image' },
      { content: paragraph(6), contentType: 'text' },
      { content: sampleClip, contentType: 'video' },
      { content: 'audio/achievement.mp3', contentType: 'audio' },
    ],
  },
  slider: {
    title: 'Wie viele Sicherungsetiketten verbrauchen alle unsere Filialen zusammen in einem Monat?',
    slider: { min: 10000, max: 90000, increment: 2500, labels: 9, suffix: ' Stück' },
    answer: { value: 47500, text: explanation },
  },
  'slider-survey': {
    question: { content: 'Wie viel Euro würden Sie in die Sicherheitsausrüstung Ihrer Filiale stecken?' },
    slider: {
      min: 10000,
      max: 50000,
      increment: 5000,
      labels: 9,
      suffix: ' €',
      minLabel: 'Weniger als im letzten Geschäftsjahr',
      maxLabel: 'Versicherungsgesellschaftsempfehlung',
    },
  },
  'speech-bubble': {
    title: `# Die beste Sicherheitsunterweisung meines Lebens\n${paragraph(3)}`,
    author: '## Brandschutzbeauftragte\nFiliale Recklinghausen-Hochlarmark',
    avatar: extinguisherPicture,
    direction: 'Right',
    bubbleStyle: 'Light',
    avatarStyle: 'Square',
  },
  strikeout: {
    title:
      'Feuerlöscher werden alle zwei Jahre geprüft, Verbandkästen nach jeder Entnahme aufgefüllt und Gefährdungsbeurteilungen unterschrieben.',
    subtitle: 'Hier haben sich drei Fehler in die Betriebsanweisung eingeschlichen.',
    words: [
      { incorrect: 'alle zehntausend Betriebsstunden', replaces: 'alle zwei Jahre' },
      { incorrect: 'Kaffeemaschinen', replaces: 'Verbandkästen' },
      { incorrect: 'weggeworfen', replaces: 'unterschrieben' },
    ],
    answer: { text: explanation },
  },
  table: {
    title: 'Sicherheitsausrüstung in allen Filialen',
    rows: [
      { cells: ['Ausrüstung', 'Verantwortlich', 'Bestand', 'Stückpreis', 'Prüfung'] },
      { cells: ['Feuerlöscher', 'Brandschutzbeauftragte', '12.480', '€ 103.50', 'alle zwei Jahre'] },
      { cells: ['Schnittschutzhandschuhe', 'Filialleitung', '98.500', '€ 3.50', ' '] },
      ...Array.from({ length: 8 }, (_, i) => ({
        cells: [`Verbandkasten Größe ${i + 1}`, 'Ersthelfer', `${10500 + i}`],
      })),
    ],
    caption: explanation,
  },
  'tap-in-order': {
    title: 'In welcher Reihenfolge sehen Sie sich diese Dinge bei einer Sicherheitsbegehung an?',
    list: pictures,
    answer: { text: explanation },
  },
  'text-and-images': {
    title: 'So sieht ein vorschriftsmäßiger Arbeitsplatz aus',
    content: [
      { text: explanation, image: extinguisherPicture },
      { text: paragraph(4), image: shopPicture },
    ],
  },
  'text-sequence': {
    title: 'Was tun, wenn eine Kundin im Verkaufsraum stürzt? Acht Schritte von der Ersten Hilfe bis zum Verbandbuch',
    content: ['Ruhe bewahren', ...Array.from({ length: 7 }, (_, i) => paragraph(1 + (i % 3)))],
    canGoBack: true,
  },
  title: {
    title: 'Arbeitsschutzunterweisung für Filialleitungen und Brandschutzbeauftragte',
    subtitle: `${explanation} Diese Unterweisung dauert zwölf Minuten und wird jedes Jahr wiederholt.`,
    buttonText: 'Unterweisung jetzt beginnen und Nachweis erhalten',
  },
  url: { url: 'https://www.example.com', button: { text: 'Betriebsanweisung gelesen und verstanden' } },
  video: { title: 'Sicherheitsrundgang durch die Filiale', showSkipButton: true },
  'video-collection': {
    title: 'Sechs Sicherheitsvideos, die Sie vor der nächsten Begehung gesehen haben sollten',
    videos: [...pictures.slice(0, 5), undefined].map((thumbnail, i) => ({
      url: sampleClip,
      thumbnail,
      title: i % 2 ? 'Feuerlöscher' : 'Gefährdungsbeurteilungen richtig schreiben und aufbewahren',
    })),
  },
  'video-contribution': {
    question: {
      content:
        'Filmen Sie den Weg von Ihrem Arbeitsplatz zum Sammelplatz und erklären Sie dabei, welche Türen geschlossen bleiben müssen.',
    },
    prompt: 'Fluchtwegvideo auswählen und hochladen',
  },
  'vimeo-video-embed': { title: 'Sicherheitsrundgang', videoId: '123456789', showSkipButton: true },
  'youtube-video-embed': { title: 'Sicherheitsrundgang', videoId: 'abcdefghijk', showSkipButton: true },
};
