/*
 * Gives a second builder by writing straight into the player's saved builder data: -1 sets the
 * permanent flag, a positive amount adds or starts hired minutes, and other amounts are only
 * logged and return false.
 */
using Game.Players;
using Game.Rewards;
using Game.Rewards.Grants;
using Infrastructure.Clocks;
using Infrastructure.Logging;

namespace Game.Empire;

/// A second builder, for so many minutes or (-1) for good.
sealed class BuilderGrant(ITimeProvider clock) : RewardGrant(RewardType.EmpireBuilder)
{
    const int FOR_GOOD = -1;

    public override bool Give(IPlayer player, PlayerReward reward, GameSource source)
    {
        var builders = player.data.EmpireData.BuildersSaveData;
        if (reward.amount == FOR_GOOD) builders.didPurchasePermanentSecondBuilder = true;
        else if (reward.amount > 0) Hire(builders, reward.amount);
        else VududuzLogger.LogReportedError($"Tried collecting reward of type {reward.rewardType} with an invalid amount: {reward.amount}");
        return reward.amount is FOR_GOOD or > 0;
    }

    void Hire(EmpireBuildersSaveData builders, int minutes)
    {
        // The hire's end isn't saved but computed from start and minutes. With 10 of 60 minutes
        // left, 30 more make 90 from the old start, so 40 remain.
        var end = builders.hiredBuilderStartTimestamp + builders.hiredBuilderMinutesDuration * 60_000L;
        if (end.isInFuture(clock)) builders.hiredBuilderMinutesDuration += minutes;
        else (builders.hiredBuilderStartTimestamp, builders.hiredBuilderMinutesDuration) = (clock.Now.toRoundedTimestamp(), minutes);
    }
}
