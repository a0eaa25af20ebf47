import { type ReactNode, StrictMode } from 'react'
import { type AppServices, ServicesProvider } from '../ui/kit/services'
import { ErrorBoundary } from '../ui/kit/views/ErrorBoundary'
import { ViewStack } from '../ui/kit/views/ViewStack'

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
