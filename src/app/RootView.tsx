import { type ReactNode, StrictMode } from 'react'
import { ErrorBoundary } from '../ui/kit/ErrorBoundary'
import { ViewStack } from '../ui/kit/ViewStack'
import { type AppServices, ServicesProvider } from '../ui/kit/services'

interface RootViewProps {
  readonly services: AppServices
  readonly home: ReactNode
}

export function RootView({ services, home }: RootViewProps) {
  return (
    <StrictMode>
      <ServicesProvider value={services}>
        <ErrorBoundary>{home}</ErrorBoundary>
        <ViewStack />
      </ServicesProvider>
    </StrictMode>
  )
}
