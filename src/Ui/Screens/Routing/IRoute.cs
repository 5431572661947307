namespace Game.Screens.Routing;

/// Base interface of all routes, by which the router finds them. A route opens the screen that a signal requests.
public interface IRoute;

/// Opens the screen for a requested signal. Implementations are found automatically. Buttons that fire the signal are only shown if there is a route.
public interface IRoute<in TSignal> : IRoute
{
    /// True if this route opens the screen for the signal. False if another route does, for example because the signal is about another type of energy.
    bool Serves(TSignal signal) => true;

    Task Open(TSignal signal);
}
