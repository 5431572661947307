using Game.Rewards;

namespace Game.Players.Boosts;

/// For a time, heroes learn twice as much.
public interface IXpBoostManager
{
    /// Lengthens a boost that runs, or begins one.
    void AddBoostReward(PlayerReward reward);
    bool HasBoost();
    long GetRemainingSeconds();
}
