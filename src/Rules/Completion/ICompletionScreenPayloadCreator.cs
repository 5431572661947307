using Game.Ads;
using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.Guides;
using Game.Rewards;
using Game.Rewards.Progressive;

namespace Game.Completion;

/// Says what the result screen shows on each occasion. It gives nothing and opens nothing.
public interface ICompletionScreenPayloadCreator
{
    CompletionScreenPayload CreatePayloadStageVictory(
        BattleInfo battleInfo, CompletionScreenCharactersData charactersData, StageStars? stars, IReadOnlyList<PlayerReward>? completionRewards,
        IReadOnlyList<PlayerReward>? firstTimeOnlyRewards, IReadOnlyList<LabeledRewardsGroup>? labeledRewards, bool didPlayerLevelUp,
        BattleCompletionStats? prevTopCompletionStats);

    /// A defeat in the campaign. The first one points at a hero who could become stronger.
    CompletionScreenPayload CreatePayloadStageDefeat(
        BattleInfo battleInfo, CompletionScreenCharactersData charactersData, bool didPlayerLevelUp, IReadOnlyList<PlayerReward>? completionRewards,
        StageGuideDataObject? stageGuide);

    /// A defeat in any other mode.
    CompletionScreenPayload CreatePayloadPlainDefeat(
        BattleInfo battleInfo, CompletionScreenCharactersData charactersData, bool didPlayerLevelUp, IReadOnlyList<PlayerReward>? completionRewards,
        StageGuideDataObject? stageGuide);

    /// Shows rewards that have already been given. Unless they were doubled, an advertisement can give them once more.
    CompletionScreenPayload CreatePayloadForRewards(
        IReadOnlyList<PlayerReward> rewards, string? title = null, TabBarBehavior onCloseTabBarBehavior = TabBarBehavior.ViewStateDependent,
        DoubleRewardAdPlacement doubleRewardAdPlacement = DoubleRewardAdPlacement.None, bool isDoubled = false);

    /// Shows a summon of many, with its button to repeat it.
    CompletionScreenPayload CreatePayloadForMultipleSummon(
        IReadOnlyList<LabeledRewardsGroup> labeledRewards, ObjectRarity[]? premiumRarities, IReadOnlyList<int> newCharacters, bool isDragonSummon, MultiSummonButtonConfig? summonAgain);

    ContainerRewardCompletionScreenPayload CreatePayloadForContainerRewards(IReadOnlyList<ResolvedContainerReward> resolvedChanceRewards) => new(resolvedChanceRewards);

    ContainerRewardCompletionScreenPayload CreatePayloadForContainerRewards(IContainerReward containerReward, IReadOnlyList<PlayerReward> rewards) =>
        new([new(containerReward, rewards)]);
}
