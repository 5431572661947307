/*
 * Adds gold to the player's balance and takes it back on a refund.
 */
using Game.Players;

namespace Game.Rewards.Grants;

sealed class GoldGranter() : RewardGranterBase(RewardType.gold)
{
    public override bool Give(IPlayer player, PlayerReward reward, GameSource source)
    {
        player.AddGold(reward.amount);
        return true;
    }

    /// <summary>
    /// Limited to the current balance: if 500 are due and 300 are left, 300 are spent.
    /// </summary>
    public override void TakeBack(IPlayer player, PlayerReward reward) => player.SpendGold((int)Math.Min(reward.amount, player.gold), "refund");
    public override long? Balance(IPlayer player, PlayerReward reward) => player.gold;
}
