import { useEffect, useState } from 'react';

import { storage } from '../../../platform/storage';

const KEY = 'is_first_time_buying_prescription';

/** Whether this visit invites back to the shop: once, after prescribed medicines were put into the cart for the first time. */
export function useInvitation(): boolean {
  const [invites, setInvites] = useState(false);
  useEffect(() => {
    void storage.get(KEY).then((value) => {
      if (value !== 'false') return;
      setInvites(true);
      void storage.set(KEY, 'true');
    });
  }, []);
  return invites;
}
