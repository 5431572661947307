using Game.Characters;
using Game.Rewards;
using Infrastructure.Chance;
using Infrastructure.Formatting;
using Infrastructure.Logging;

namespace Game.Explore.Behaviours;

public sealed class ExploreCollectRewardBehaviour : ExploreBehaviour
{
    const float REWARD_AMOUNT_FACTOR = .2f;

    public override bool Activate(ExploreObject at)
    {
        var reward = new PlayerReward(at.Data.Reward!);
        if (at.Data.randomizeAmount) reward.amount = (GameRandom.NextFloat(1 - REWARD_AMOUNT_FACTOR, 1 + REWARD_AMOUNT_FACTOR) * reward.amount).SafeRound();
        at.Map.Services.Players.LocalPlayer!.CollectReward(reward, new("Explore"));
        // the reward is already given, so an exception here must not cause it to be given again
        SafeInvoker.Run(() => at.Map.Show.ShowReward(at, reward));
        return true;
    }
}

/// The character whom the party has met at this object on an exploration map joins the player's heroes.
public sealed class ExploreRecruitBehaviour : ExploreBehaviour
{
    public override bool Activate(ExploreObject at)
    {
        var hero = at.Map.Services.Characters.CreateWithBaseInitials(at.Data.Character!.id, player: null);
        at.Map.Services.Players.LocalPlayer!.CollectReward(PlayerReward.PlayerRewardHero(hero.BaseId, hero.Level, hero.Rank), new("Explore"));
        SafeInvoker.Run(at.Map.Show.AnnounceRecruit);
        return true;
    }
}

/// Marks the step of a quest that the player does at this object in an explored land as completed.
public sealed class ExploreNotifyQuestStepCompletedBehaviour : ExploreBehaviour
{
    public override bool Activate(ExploreObject at)
    {
        at.Map.Services.Steps.NotifyStepCompleted(at.Id);
        at.Map.Services.Quests.NotifyQueryMissions();
        return true;
    }
}
