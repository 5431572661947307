using System.Reflection;
using Game.GetMore;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Screens.Routing;

/// Opens screens in response to signals. The screens are defined by the routes that features register.
public sealed class MapScreensManager(IProjectContextSignalBus signals)
{
    static readonly MethodInfo answer = typeof(MapScreensManager).GetMethod(nameof(Answer), BindingFlags.NonPublic | BindingFlags.Instance)!;
    IReadOnlyList<IRoute> routes = [];

    /// True if a screen would open for this signal. Buttons without a route are hidden.
    public bool HasRoute<TSignal>(TSignal signal) => Find(signal) is not null;

    public void Open<TSignal>(TSignal signal)
    {
        if (Find(signal) is { } route) route.Open(signal).Forget();
        else if (signal is GenericGetMoreRequestedSignal { type: var type })
            VududuzLogger.LogReportedErrorOnce($"No handling for {type} get more signal. Add it if needed", $"getMore{type}");
    }

    /// Opens the screen for a signal. False if there is no route for it, so that the caller can show something else.
    public bool TryOpen<TSignal>(TSignal signal)
    {
        if (!HasRoute(signal)) return false;
        Open(signal);
        return true;
    }

    public Action? GetOpenAction<TSignal>(TSignal signal) => HasRoute(signal) ? () => Open(signal) : null;

    /// Lets each route open its screen when the signal for it is fired. Ends when the subscriptions are disposed, which happens when the kingdom is unloaded.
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
