using Game.Players;
using Game.Shop;

namespace Game.Rewards.Grants;

sealed class DiamondGranter() : RewardGranterBase(RewardType.diamond)
{
    public override bool Give(IPlayer player, PlayerReward reward, GameSource source)
    {
        player.AddDiamonds(reward.amount);
        return true;
    }

    /// Takes diamonds back after a refund. If the player has already spent them, his balance becomes negative.
    public override void TakeBack(IPlayer player, PlayerReward reward) =>
        player.TrySpend(PurchaseCurrency.Diamonds, reward.amount, "refund", allowDebt: true);

    public override long? Balance(IPlayer player, PlayerReward reward) => player.diamonds;
}
