namespace Game.Screens.Routing;

/// By this the router finds a route among the services of the kingdom or of the whole game.
public interface IRoute;

/// Leads from a request to its screen. Whoever has bound one is called for every such signal, and the buttons that ask for it appear.
public interface IRoute<in TSignal> : IRoute
{
    /// For requests that several share: each kind of energy or of goods may have a route of its own.
    bool Serves(TSignal signal) => true;

    Task Open(TSignal signal);
}
