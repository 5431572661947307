using Infrastructure.Values;

namespace Infrastructure.Wiring;

/// Global access to services, for objects that no container creates: records, static tables, tools. All others use constructor injection.
public static class ProjectServicesLocator
{
    static readonly OverridableValue<Container?> containers = new(null);

    /// The project's container. Set before the first binding, so that services can be located while others are being created.
    public static Container? Container
    {
        get => containers.Current;
        set => containers.Default = value;
    }

    /// Uses another container until the returned scope is disposed, for tests.
    public static OverridableValue<Container?>.Scope Replace(Container container) => containers.Replace(container);

    public static T Locate<T>() where T : class
        => (Container ?? throw new InvalidOperationException("There are no services before the game has started.")).Get<T>();

    /// The service, or null before the container exists. A service that isn't bound is still an error.
    public static T? TryLocate<T>() where T : class => Container?.Get<T>();
}
