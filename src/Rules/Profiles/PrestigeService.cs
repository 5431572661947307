using Game.Analytics;
using Game.Players;
using Game.Saves;

namespace Game.Profiles;

public interface IPrestigeService
{
    bool CanStartPrestige { get; }

    /// Starts the next prestige, in which the player collects levels again from level 1. Only possible at the last level of the current track.
    bool StartPrestige();
}

sealed class PrestigeService(ILocalPlayerProvider players, ISaveGameService saves, IAnalyticsManager analytics, IPlayerAvatarSelectionManager avatars)
    : IPrestigeService
{
    public bool CanStartPrestige => players.LocalPlayer?.CanStartPrestige == true;

    public bool StartPrestige()
    {
        if (!CanStartPrestige || players.LocalPlayer is not { } player) return false;
        using (saves.BeginTransaction(forceCloudSave: true))
            if (!player.StartPrestige()) return false;
        analytics.ReportPrestigeStarted(player.Prestige, player.data.playerXp);
        avatars.SyncAvatarToBackend();
        return true;
    }
}
