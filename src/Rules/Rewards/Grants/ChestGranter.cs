using Game.Completion;
using Game.Players;

namespace Game.Rewards.Grants;

/// Opens chests immediately and shows their contents, since players can't own closed chests.
sealed class ChestGranter(Lazy<ISimpleRewardsHandler> rewardsHandler) : RewardGranterBase(RewardType.ChanceReward)
{
    public override bool Give(IPlayer player, PlayerReward reward, GameSource source) =>
        rewardsHandler.Value.HandleRewards([reward], source.source ?? "ChanceRewards", sourceDetails: source.details).Count > 0;
}
