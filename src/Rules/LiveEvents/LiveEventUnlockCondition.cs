using Game.Players;
using Game.StaticData;

namespace Game.LiveEvents;

public interface ILiveEventUnlockCondition
{
    /// Waits until the player is loaded.
    Task<bool> IsUnlocked();
}

sealed class LiveEventUnlockCondition(ILocalPlayerProvider players) : ILiveEventUnlockCondition
{
    public async Task<bool> IsUnlocked() => (await players.LocalPlayerAsync).Level >= DataLoader.gamesStaticData.Milestones.LiveEventsUnlockPlayerLevel;
}
