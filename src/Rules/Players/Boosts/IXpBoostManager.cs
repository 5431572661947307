using Game.Rewards;

namespace Game.Players.Boosts;

/// A boost that doubles the experience of heroes for a limited time.
public interface IXpBoostManager
{
    /// Extends the active experience boost, or starts a new one.
    void AddBoostReward(PlayerReward reward);
    bool HasBoost();
    long GetRemainingSeconds();
}
