using Game.Players;
using Infrastructure.Logging;

namespace Game.Rewards.Grants;

/// Puts rewards of some types into the player's hands. Each stands in the folder of its feature, and is found by being bound.
public abstract class RewardGranter(params RewardType[] types)
{
    public IReadOnlyList<RewardType> Types => types;

    /// False where there was nothing to give.
    public abstract bool Give(IPlayer player, PlayerReward reward, GameSource source);

    public virtual void TakeBack(IPlayer player, PlayerReward reward) => VududuzLogger.LogWarning("Refund type not supported");

    /// How much of it the player has.
    public virtual long? Balance(IPlayer player, PlayerReward reward) => null;
}
