using System.Reflection;
using Game.GetMore;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Screens.Routing;

/// Turns requests from anywhere in the game into screens. It knows none of them: each feature brings its routes.
public sealed class MapScreensManager(IProjectContextSignalBus signals)
{
    static readonly MethodInfo answer = typeof(MapScreensManager).GetMethod(nameof(Answer), BindingFlags.NonPublic | BindingFlags.Instance)!;
    IReadOnlyList<IRoute> routes = [];

    /// Whether a screen would open. No button asks for one that wouldn't.
    public bool HasRoute<TSignal>(TSignal signal) => Find(signal) is not null;

    public void Open<TSignal>(TSignal signal)
    {
        if (Find(signal) is { } route) route.Open(signal).Forget();
        else if (signal is GenericGetMoreRequestedSignal { type: var type })
            VududuzLogger.LogReportedErrorOnce($"No handling for {type} get more signal. Add it if needed", $"getMore{type}");
    }

    /// False where nothing opens: then the player is told something else.
    public bool TryOpen<TSignal>(TSignal signal)
    {
        if (!HasRoute(signal)) return false;
        Open(signal);
        return true;
    }

    public Action? GetOpenAction<TSignal>(TSignal signal) => HasRoute(signal) ? () => Open(signal) : null;

    /// For as long as the listening lasts, which is as long as the kingdom is loaded.
    public void Follow(IReadOnlyList<IRoute> found, SubscriptionSet subscriptionSet)
    {
        subscriptionSet.To(() => routes = found, () => routes = routes == found ? [] : routes);
        var requests = found.SelectMany(route => route.GetType().GetInterfaces())
            .Where(type => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(IRoute<>))
            .Select(type => type.GenericTypeArguments[0]);
        foreach (var request in requests.Append(typeof(GenericGetMoreRequestedSignal)).Distinct())
            answer.MakeGenericMethod(request).Invoke(this, [subscriptionSet]);
    }

    void Answer<TSignal>(SubscriptionSet subscriptionSet) => subscriptionSet.To<TSignal>(signals, Open);
    IRoute<TSignal>? Find<TSignal>(TSignal signal) => routes.OfType<IRoute<TSignal>>().FirstOrDefault(route => route.Serves(signal));
}
