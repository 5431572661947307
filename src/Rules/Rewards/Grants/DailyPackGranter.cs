/*
 * Converts a daily pack reward to a rewards pack and adds it to the player, or returns false if
 * the conversion gives null.
 */
using Game.Players;
using Infrastructure.Clocks;

namespace Game.Rewards.Grants;

sealed class DailyPackGranter(ITimeProvider clock) : RewardGranterBase(RewardType.dailyPack)
{
    public override bool Give(IPlayer player, PlayerReward reward, GameSource source)
    {
        if (reward.ConvertToRewardsPack(clock) is not { } pack) return false;
        player.AddRewardsPack(pack);
        return true;
    }
}
