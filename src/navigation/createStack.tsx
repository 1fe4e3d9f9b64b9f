import type { ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType, ReactNode } from 'react';

import { PageHold } from '../components/layout/PageHold';
import { SecondTap } from '../components/overlays/SecondTap';
import { SheetProvider } from '../components/overlays/SheetProvider';
import { HiddenScreens } from './HiddenScreens';
import { PageBoundary } from './PageBoundary';
import { stackRouter } from './stackRouter';

/** What the rest of the app must know of a route while it shows. */
export type RouteFacts = {
  /** Belongs to the sign-in: a tapped notification waits for its end. */
  signIn?: boolean;
  /** Takes presses from its first moment: an MPIN is typed without looking. */
  atOnce?: boolean;
  /** Somebody is about to pay here, or the app is locked: an update is offered only afterwards. */
  undisturbed?: boolean;
  /** The address of the chat that it shows, by the route's params: pushes of that chat stay silent. */
  chat?: (params: never) => string | undefined;
};

export type StackScreen = {
  /** Called when the route first opens, so that start-up evaluates no screen that isn't shown. */
  getComponent: () => ComponentType<object>;
  options?: NativeStackNavigationOptions & RouteFacts;
};

const screenOptions: NativeStackNavigationOptions = {
  headerShown: false,
  gestureEnabled: false,
  contentStyle: { backgroundColor: '#FFFFFF' },
};

/** What every page stands in. */
const Frame = ({ children, options }: { children: ReactNode; options: StackScreen['options'] & object }) => (
  <>
    {/* A page's sheets are drawn beside it, inside their provider: they belong to it as well. */}
    <PageBoundary>
      <PageHold>
        <SheetProvider>{children}</SheetProvider>
      </PageHold>
    </PageBoundary>
    {!options.atOnce && <SecondTap />}
  </>
);

/** A stack of the app: no header, no swipe-back, lazy screens, and the one `navigate` behaviour. */
export function createStack<Params extends ParamListBase>(screens: Record<keyof Params & string, StackScreen>) {
  const Stack = createNativeStackNavigator<ParamListBase>();

  /** `more` screens may come later. */
  return function AppStack({ initialRouteName, more }: { initialRouteName?: keyof Params & string; more?: Record<string, StackScreen> }) {
    const entries = Object.entries<StackScreen>({ ...screens, ...more });
    return (
      <>
        <HiddenScreens />
        <Stack.Navigator
          initialRouteName={initialRouteName}
          screenOptions={screenOptions}
          screenLayout={Frame}
          UNSTABLE_router={stackRouter}
        >
          {entries.map(([name, { getComponent, options }]) => (
            <Stack.Screen key={name} name={name} getComponent={getComponent} options={options} />
          ))}
        </Stack.Navigator>
      </>
    );
  };
}
