using Game.Notifications;
using Game.Players;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.Cloud;

/// Tells whoever is playing that the connection is gone, and not again before it has been back.
sealed class ConnectionLostNotifier(IInternetConnectionManager connection, ILocalPlayerProvider players, IProjectContextSignalBus signals)
    : SignalListenerService
{
    bool isTold;

    public override void Initialize()
        => listening.To(() => connection.OnInternetConnectionChanged += Tell, () => connection.OnInternetConnectionChanged -= Tell);

    /// Says nothing during the start, where a dialog asks whether to play offline.
    void Tell()
    {
        var (wasTold, isGone) = (isTold, !connection.IsConnectedToInternet);
        isTold = isGone;
        if (isGone && !wasTold && players.LocalPlayer is not null)
            signals.TryFire(new PresentSimpleNotificationSignal("General.NoConnection".Translate(), "General.ConnectionLost".Translate(), "cloud"));
    }
}
