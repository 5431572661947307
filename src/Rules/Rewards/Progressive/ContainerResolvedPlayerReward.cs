namespace Game.Rewards.Progressive;

/// A reward that came out of a container, such as a chest, with a reference to that container. The reference isn't saved.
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
