using Game.Analytics;
using Game.Players;
using Game.Saves;

namespace Game.Profiles;

public interface IPrestigeService
{
    bool CanStartPrestige { get; }

    /// Starts the next prestige, in which the player rises again from player level 1. False if he hasn't reached the last level yet; nothing is changed then.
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
