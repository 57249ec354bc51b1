/** The service that replaces an app's script without a new package; each app has deployments of its own. */
export interface HotUpdate {
  /** Tells the service that the installed update runs, so that it is not rolled back at the next start. */
  markHealthy(deploymentKey: string): Promise<void>;
}
