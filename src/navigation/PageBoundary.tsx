/*
 * Draws a page's children until one of them throws while rendering, then puts a message with a
 * retry in their place. React sets the failed state first and reports the error once the message
 * is on screen.
 */
import { useNavigation } from '@react-navigation/native';
import { Component, type ReactNode } from 'react';

import { wentWrong } from '../assets/images/images';
import { BaseScreen } from '../components/BaseScreen';
import { CommonHeader } from '../components/layout/CommonHeader';
import { ListMessage } from '../components/lists/ListMessage';
import { crashReports } from '../platform/crashReports';

function NotShown({ tryAgain }: { tryAgain: () => void }) {
  const navigation = useNavigation();
  return (
    <BaseScreen>
      {navigation.canGoBack() && <CommonHeader />}
      <ListMessage picture={wentWrong} title="This page can’t be shown." text="The rest of the app goes on." onRetry={tryAgain} />
    </BaseScreen>
  );
}

/** A page that fails while it is drawn, for instance over a record that nobody foresaw, takes no other one with it. */
export class PageBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: Error) {
    crashReports.record(error);
  }

  override render() {
    // The failed children are unmounted, so a retry mounts them anew with fresh state; if the
    // cause persists, they throw again.
    return this.state.hasFailed ? <NotShown tryAgain={() => this.setState({ hasFailed: false })} /> : this.props.children;
  }
}
