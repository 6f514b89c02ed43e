import { inject } from '@angular/core';
import { PageName } from '../../../core/navigation/page-names';
import { PageStack } from '../../../core/navigation/page-stack';

/**
 * A step that a menu or a message opened by its name has no passenger to go on with, or one who was given up. Without the
 * step before it below, it gives way to the first: that reads the passenger on file, or begins a new one. To be called
 * while the page is constructed, and the result as it opens.
 */
export function firstStep(): (stepBefore: PageName) => Promise<void> {
  const stack = inject(PageStack);
  return async (stepBefore) => {
    if (!(await stack.views()).some(({ page }) => page === stepBefore)) await stack.replace('PaxNamePage');
  };
}
