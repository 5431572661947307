using Game.Ads;
using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.Guides;
using Game.Rewards;
using Game.Rewards.Progressive;

namespace Game.Completion;

/// Creates the content of completion screens. Doesn't give any rewards or open the screen.
public interface ICompletionScreenPayloadCreator
{
    CompletionScreenPayload CreatePayloadStageVictory(
        BattleInfo battleInfo, CompletionScreenCharactersData charactersData, StageStars? stars, IReadOnlyList<PlayerReward>? completionRewards,
        IReadOnlyList<PlayerReward>? firstTimeOnlyRewards, IReadOnlyList<LabeledRewardsGroup>? labeledRewards, bool didPlayerLevelUp,
        BattleCompletionStats? prevTopCompletionStats);

    /// The result of a defeat in the campaign. The first one shows a tooltip at a hero that can be upgraded.
    CompletionScreenPayload CreatePayloadStageDefeat(
        BattleInfo battleInfo, CompletionScreenCharactersData charactersData, bool didPlayerLevelUp, IReadOnlyList<PlayerReward>? completionRewards,
        StageGuideDataObject? stageGuide);

    /// Creates the result screen's content for a defeat outside of the campaign.
    CompletionScreenPayload CreatePayloadPlainDefeat(
        BattleInfo battleInfo, CompletionScreenCharactersData charactersData, bool didPlayerLevelUp, IReadOnlyList<PlayerReward>? completionRewards,
        StageGuideDataObject? stageGuide);

    /// Shows rewards that have already been given. If they weren't doubled, the player can watch an advertisement to get them again.
    CompletionScreenPayload CreatePayloadForRewards(
        IReadOnlyList<PlayerReward> rewards, string? title = null, TabBarBehavior onCloseTabBarBehavior = TabBarBehavior.ViewStateDependent,
        DoubleRewardAdPlacement doubleRewardAdPlacement = DoubleRewardAdPlacement.None, bool isDoubled = false);

    /// Shows the result of a multiple summon, with a button to repeat it.
    CompletionScreenPayload CreatePayloadForMultipleSummon(
        IReadOnlyList<LabeledRewardsGroup> labeledRewards, ObjectRarity[]? premiumRarities,
        IReadOnlyList<int> newCharacters, bool isDragonSummon, MultiSummonButtonConfig? summonAgain);

    ContainerRewardCompletionScreenPayload CreatePayloadForContainerRewards(IReadOnlyList<ResolvedContainerReward> resolvedChanceRewards)
        => new(resolvedChanceRewards);

    ContainerRewardCompletionScreenPayload CreatePayloadForContainerRewards(IContainerReward containerReward, IReadOnlyList<PlayerReward> rewards) =>
        new([new(containerReward, rewards)]);
}
