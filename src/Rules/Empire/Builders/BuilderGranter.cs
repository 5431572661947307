/*
 * Passes a second-builder reward on to the builders manager, which recruits him for good or hires
 * him for the given minutes; an amount that is neither is logged and refused.
 */
using Game.Players;
using Game.Rewards;
using Game.Rewards.Grants;
using Infrastructure.Logging;
using static Game.Wording.GameConsts.Empire;

namespace Game.Empire.Builders;

/// Gives a second builder, permanently or for a number of minutes.
sealed class BuilderGranter(IEmpireBuildersManager builders) : RewardGranterBase(RewardType.EmpireBuilder)
{
    public override bool Give(IPlayer player, PlayerReward reward, GameSource source)
    {
        if (reward.amount == PERMANENT_BUILDER_REWARD_AMOUNT_INDICATOR) builders.RecruitPermanentBuilder();
        else if (reward.amount > 0) builders.HireExtraBuilder(reward.amount);
        else VududuzLogger.LogReportedError($"Tried collecting reward of type {reward.rewardType} with an invalid amount: {reward.amount}");
        // Repeats the conditions of the branches above, so zero and other negative amounts give
        // false.
        return reward.amount is PERMANENT_BUILDER_REWARD_AMOUNT_INDICATOR or > 0;
    }
}
