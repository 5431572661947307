using Game.Notifications;
using Game.Players;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.Cloud;

/// Notifies the player once when the connection is lost, and again only if it was restored in between.
sealed class ConnectionLostNotifier(IInternetConnectionManager connection, ILocalPlayerProvider players, IProjectContextSignalBus signals)
    : SignalListenerBase
{
    bool isReported;

    public override void Initialize()
        => listening.To(() => connection.OnInternetConnectionChanged += NotifyPlayer, () => connection.OnInternetConnectionChanged -= NotifyPlayer);

    /// Notifies the player that the connection is lost. Does nothing while the game starts, since a dialog then asks whether to play offline.
    void NotifyPlayer()
    {
        var (wasReported, isGone) = (isReported, !connection.IsConnectedToInternet);
        isReported = isGone;
        if (isGone && !wasReported && players.LocalPlayer is not null)
            signals.TryFire(new PresentSimpleNotificationSignal("General.NoConnection".Translate(), "General.ConnectionLost".Translate(), "cloud"));
    }
}
