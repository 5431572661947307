/*
 * Passes XP boost rewards to the boost manager; a refund only logs the base class's warning.
 */
using Game.Players;
using Game.Players.Boosts;

namespace Game.Rewards.Grants;

sealed class XpBoostGranter(IXpBoostManager boost) : RewardGranterBase(RewardType.XpBoost)
{
    public override bool Give(IPlayer player, PlayerReward reward, GameSource source)
    {
        boost.AddBoostReward(reward);
        return true;
    }
}
