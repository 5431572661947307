/*
 * Passes each reward on to the manager of the pass named in it, which then does the booking.
 * Neither method uses the player it is given. The provider is lazy, so it is only resolved when
 * the first reward is given or taken back.
 */
using Game.Players;
using Game.Rewards;
using Game.Rewards.Grants;

namespace Game.Passes;

/// Hands what belongs to a pass to that pass.
sealed class PassGranter(Lazy<IPassManagerProvider> passes)
    : RewardGranter(RewardType.PassPoints, RewardType.PremiumPass, RewardType.ElitePass, RewardType.GlobalBonus)
{
    public override bool Give(IPlayer player, PlayerReward reward, GameSource source)
    {
        var pass = passes.Value.GetManager(reward.PassType);
        // The last branch takes whatever isn't points or a global bonus. That works because the
        // constructor registers just two other types, the premium and the elite pass.
        if (reward.rewardType == RewardType.PassPoints) pass.AddBattlePassPoints(reward.amount);
        else if (reward.rewardType == RewardType.GlobalBonus) pass.CollectGlobalBonusReward(reward);
        else pass.CollectPass(isElite: reward.rewardType == RewardType.ElitePass);
        return true;
    }

    public override void TakeBack(IPlayer player, PlayerReward reward)
    {
        var pass = passes.Value.GetManager(reward.PassType);
        if (reward.rewardType == RewardType.PassPoints) pass.AddBattlePassPoints(-Math.Abs(reward.amount));         // taken back, whichever sign the amount has
        else if (reward.rewardType == RewardType.GlobalBonus) pass.RemoveGlobalBonus();
        else pass.RevokePremiumPass();
    }
}
