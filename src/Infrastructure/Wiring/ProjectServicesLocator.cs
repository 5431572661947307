using Infrastructure.Values;

namespace Infrastructure.Wiring;

/// For what no container makes: records, static tables, code that runs beside the game. All others ask in their constructor.
public static class ProjectServicesLocator
{
    static readonly OverridableValue<Container?> containers = new(null);

    /// Set before the first binding, so that services can already be located while others are made.
    public static Container? Container
    {
        get => containers.Current;
        set => containers.Usual = value;
    }

    /// Other services for a stretch of code, such as a test.
    public static OverridableValue<Container?>.Scope Replace(Container container) => containers.Replace(container);

    public static T Locate<T>() where T : class
        => (Container ?? throw new InvalidOperationException("There are no services before the game has started.")).Get<T>();

    /// Null only before the start: a service that is not bound stays an error.
    public static T? TryLocate<T>() where T : class => Container?.Get<T>();
}
