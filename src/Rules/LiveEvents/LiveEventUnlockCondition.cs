using Game.Players;
using Game.StaticData;

namespace Game.LiveEvents;

public interface ILiveEventUnlockCondition
{
    /// True if the player's level is high enough for live events. Waits until the player is loaded.
    Task<bool> IsUnlocked();
}

sealed class LiveEventUnlockCondition(ILocalPlayerProvider players) : ILiveEventUnlockCondition
{
    public async Task<bool> IsUnlocked() => (await players.LocalPlayerAsync).Level >= DataLoader.gamesStaticData.Milestones.LiveEventsUnlockPlayerLevel;
}
