using Game.Players;
using Game.Rewards;
using Game.Rewards.Grants;

namespace Game.Passes;

/// Gives rewards that belong to the battle pass or another pass, such as points or a paid track.
sealed class PassRewardGranter(Lazy<IPassManagerProvider> passes)
    : RewardGranterBase(RewardType.PassPoints, RewardType.PremiumPass, RewardType.ElitePass, RewardType.GlobalBonus)
{
    public override bool Give(IPlayer player, PlayerReward reward, GameSource source)
    {
        var pass = passes.Value.GetManager(reward.PassType);
        if (reward.rewardType == RewardType.PassPoints) pass.AddBattlePassPoints(reward.amount);
        else if (reward.rewardType == RewardType.GlobalBonus) pass.CollectGlobalBonusReward(reward);
        else pass.CollectPass(isElite: reward.rewardType == RewardType.ElitePass);
        return true;
    }

    public override void TakeBack(IPlayer player, PlayerReward reward)
    {
        var pass = passes.Value.GetManager(reward.PassType);
        // the points are removed, regardless of the amount's sign
        if (reward.rewardType == RewardType.PassPoints) pass.AddBattlePassPoints(-Math.Abs(reward.amount));
        else if (reward.rewardType == RewardType.GlobalBonus) pass.RemoveGlobalBonus();
        else pass.RevokePremiumPass();
    }
}
