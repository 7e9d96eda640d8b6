/*
 * Tries out the endless list against an imitated service. The hook keeps the loaded rows and
 * answers after 100 ms; the list asks it for pages and appends what comes. A button adds a newer
 * row at the service without telling the list.
 */
import { useRef, useState } from 'react';
import { Button } from '../controls/Button';
import { EndlessList } from '../lists/EndlessList';
import { Box } from '../primitives/Box';
import { Typography } from '../primitives/Typography';

const PAGE_SIZE = 10;
const TOTAL = 45;

type Row = { id: number };

/** A service that answers after a while, and to which new rows can come. The highest number is the newest. */
function useRows() {
  const newest = useRef(TOTAL);
  // Pages count from 1 and are cut from the service's present state: page 1 is 45 to 36, page 5 is
  // 5 to 1, page 6 is empty.
  const readPage = (page: number): Row[] =>
    Array.from({ length: newest.current }, (_, i) => ({ id: newest.current - i })).slice(
      (page - 1) * PAGE_SIZE,
      page * PAGE_SIZE,
    );
  const [rows, setRows] = useState(() => readPage(1));
  const [isLoading, setIsLoading] = useState(false);
  const loadPage = (page: number) => {
    setIsLoading(true);
    setTimeout(() => {
      // After one arrival page 2 is 36 to 27, so row 36 is held twice.
      setRows((held) => [...held, ...readPage(page)]);
      setIsLoading(false);
    }, 100);
  };
  return { rows, isLoading, loadPage, arrive: () => newest.current++ };
}

export function Lists() {
  const { rows, isLoading, loadPage, arrive } = useRows();
  // State, not a ref: the list renders again once the element exists.
  const [scrollElement, setScrollElement] = useState<HTMLElement | null>(null);
  return (
    <Box style={{ maxWidth: 320 }}>
      <Button onClick={arrive}>A new row arrives at the service</Button>
      <Box
        ref={setScrollElement}
        tabIndex={0}
        border
        mt={1}
        style={{ height: 300, overflow: 'auto' }}
        testId="endless-list"
      >
        <EndlessList
          items={rows}
          pageSize={PAGE_SIZE}
          loadPage={loadPage}
          hasMore
          isLoading={isLoading}
          scrollElement={scrollElement}
        >
          {({ id }) => (
            <Typography as="p" p={1}>
              Row {id}
            </Typography>
          )}
        </EndlessList>
      </Box>
    </Box>
  );
}
