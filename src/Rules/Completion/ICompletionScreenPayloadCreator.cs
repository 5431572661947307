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

    /// As the campaign shows it: the first defeat points at a hero who could grow.
    CompletionScreenPayload CreatePayloadStageDefeat(
        BattleInfo battleInfo, CompletionScreenCharactersData charactersData, bool didPlayerLevelUp, IReadOnlyList<PlayerReward>? completionRewards,
        StageGuideDataObject? stageGuide);

    /// As all other modes show it.
    CompletionScreenPayload CreatePayloadPlainDefeat(
        BattleInfo battleInfo, CompletionScreenCharactersData charactersData, bool didPlayerLevelUp, IReadOnlyList<PlayerReward>? completionRewards,
        StageGuideDataObject? stageGuide);

    /// For rewards that are given already, perhaps twice. Where they aren't, a play may bring them once more.
    CompletionScreenPayload CreatePayloadForRewards(
        IReadOnlyList<PlayerReward> rewards, string? title = null, TabBarBehavior onCloseTabBarBehavior = TabBarBehavior.ViewStateDependent,
        DoubleRewardAdPlacement doubleRewardAdPlacement = DoubleRewardAdPlacement.None, bool isDoubled = false);

    /// For a summon of many, whose button is shown again.
    CompletionScreenPayload CreatePayloadForMultipleSummon(
        IReadOnlyList<LabeledRewardsGroup> labeledRewards, ObjectRarity[]? premiumRarities, IReadOnlyList<int> newCharacters, bool isDragonSummon, MultiSummonButtonConfig? summonAgain);

    ContainerRewardCompletionScreenPayload CreatePayloadForContainerRewards(IReadOnlyList<ResolvedContainerReward> resolvedChanceRewards) => new(resolvedChanceRewards);

    ContainerRewardCompletionScreenPayload CreatePayloadForContainerRewards(IContainerReward containerReward, IReadOnlyList<PlayerReward> rewards) =>
        new([new(containerReward, rewards)]);
}
