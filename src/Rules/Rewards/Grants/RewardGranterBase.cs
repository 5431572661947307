using Game.Players;
using Infrastructure.Logging;

namespace Game.Rewards.Grants;

/// Gives rewards of certain types to the player. Implementations are part of the feature that they belong to, and are registered automatically.
public abstract class RewardGranterBase(params RewardType[] types)
{
    public IReadOnlyList<RewardType> Types => types;

    /// Gives the reward to the player. False if nothing was given.
    public abstract bool Give(IPlayer player, PlayerReward reward, GameSource source);

    public virtual void TakeBack(IPlayer player, PlayerReward reward) => VududuzLogger.LogWarning("Refund type not supported");

    /// The total amount that the player owns after receiving the reward, for analytics. Null for rewards without a balance.
    public virtual long? Balance(IPlayer player, PlayerReward reward) => null;
}
