namespace Game.Screens.Routing;

/// Lets the router find all registered routes.
public interface IRoute;

/// Opens the screen for a requested signal. Implementations are found automatically. Buttons that fire the signal are only shown if there is a route.
public interface IRoute<in TSignal> : IRoute
{
    /// False if another route is responsible for this signal, for example because it is about another type of energy.
    bool Serves(TSignal signal) => true;

    Task Open(TSignal signal);
}
