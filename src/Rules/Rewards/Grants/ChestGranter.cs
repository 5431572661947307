using Game.Completion;
using Game.Players;

namespace Game.Rewards.Grants;

/// Nobody keeps a closed chest. One that reaches the player so is opened now, and shown, since its giver can't know what was in it.
sealed class ChestGranter(Lazy<ISimpleRewardsHandler> gifts) : RewardGranter(RewardType.ChanceReward)
{
    public override bool Give(IPlayer player, PlayerReward reward, GameSource source) =>
        gifts.Value.HandleRewards([reward], source.source ?? "ChanceRewards", sourceDetails: source.details).Count > 0;
}
