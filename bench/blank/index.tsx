/*
 * Draws an app with nothing in it but one pressable area, inside the providers for safe area,
 * Redux, gestures, queries, navigation and bottom sheets. The cold start benchmark divides the
 * real app's start time by this one's, so a library added or removed here shifts that ratio. App
 * nests the providers around a stack, the stack holds Tabs, and Tabs holds Blank.
 */
import { BottomSheetModalProvider } from '@gorhom/bottom-sheet'
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { configureStore, createSlice } from '@reduxjs/toolkit'
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { registerRootComponent } from 'expo'
import { Pressable } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'

const slice = createSlice({ name: 'nothing', initialState: {}, reducers: {} })
const store = configureStore({ reducer: { nothing: slice.reducer } })
const queryClient = new QueryClient()
const Stack = createNativeStackNavigator()
const Tab = createBottomTabNavigator()

/**
 * The benchmark looks this element up by its testID and waits until the point at its centre hits
 * it, so it needs a size: flex: 1 lets it fill the tab.
 */
const Blank = () => <Pressable testID="blank" style={{ flex: 1 }} />

const Tabs = () => (
  <Tab.Navigator screenOptions={{ headerShown: false }}>
    <Tab.Screen name="Blank" component={Blank} />
  </Tab.Navigator>
)

/** One empty screen inside the libraries that the app can't do without. */
function App() {
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <Provider store={store}>
        <GestureHandlerRootView style={{ flex: 1 }}>
          <QueryClientProvider client={queryClient}>
            <NavigationContainer>
              <BottomSheetModalProvider>
                <Stack.Navigator screenOptions={{ headerShown: false }}>
                  <Stack.Screen name="Tabs" component={Tabs} />
                </Stack.Navigator>
              </BottomSheetModalProvider>
            </NavigationContainer>
          </QueryClientProvider>
        </GestureHandlerRootView>
      </Provider>
    </SafeAreaProvider>
  )
}

registerRootComponent(App)
