namespace Game.Rewards.Progressive;

/// Remembers from which container it came. A save keeps only the reward.
public sealed class ContainerResolvedPlayerReward : PlayerReward
{
    public ContainerResolvedPlayerReward(PlayerReward containerReward, IContainerReward containerDefinition, PlayerReward playerReward) : base(playerReward)
    {
        (ContainerReward, ContainerDefinition) = (containerReward, containerDefinition);
        (sellForGold, soldForGoldIsBuyBackEligible, coinsEarned) =
            (playerReward.sellForGold, playerReward.soldForGoldIsBuyBackEligible, playerReward.coinsEarned);
    }

    public PlayerReward ContainerReward { get; }
    public IContainerReward ContainerDefinition { get; }
}
