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

    /// Creates the result screen's content for a defeat in the campaign. After the player's first defeat, a tooltip points at a hero that can be upgraded.
    CompletionScreenPayload CreatePayloadStageDefeat(
        BattleInfo battleInfo, CompletionScreenCharactersData charactersData, bool didPlayerLevelUp, IReadOnlyList<PlayerReward>? completionRewards,
        StageGuideDataObject? stageGuide);

    /// Creates the result screen's content for a defeat outside of the campaign.
    CompletionScreenPayload CreatePayloadPlainDefeat(
        BattleInfo battleInfo, CompletionScreenCharactersData charactersData, bool didPlayerLevelUp, IReadOnlyList<PlayerReward>? completionRewards,
        StageGuideDataObject? stageGuide);

    /// Creates the content of the result screen for rewards that the player has already received. With a doubleRewardAdPlacement, the screen offers to give
    /// them a second time for watching an advertisement, unless isDoubled is set.
    CompletionScreenPayload CreatePayloadForRewards(
        IReadOnlyList<PlayerReward> rewards, string? title = null, TabBarBehavior onCloseTabBarBehavior = TabBarBehavior.ViewStateDependent,
        DoubleRewardAdPlacement doubleRewardAdPlacement = DoubleRewardAdPlacement.None, bool isDoubled = false);

    /// Creates the content of the result screen for several summons at once. `summonAgain` describes the button that repeats them; null for none.
    CompletionScreenPayload CreatePayloadForMultipleSummon(
        IReadOnlyList<LabeledRewardsGroup> labeledRewards, ObjectRarity[]? premiumRarities,
        IReadOnlyList<int> newCharacters, bool isDragonSummon, MultiSummonButtonConfig? summonAgain);

    ContainerRewardCompletionScreenPayload CreatePayloadForContainerRewards(IReadOnlyList<ResolvedContainerReward> resolvedChanceRewards)
        => new(resolvedChanceRewards);

    ContainerRewardCompletionScreenPayload CreatePayloadForContainerRewards(IContainerReward containerReward, IReadOnlyList<PlayerReward> rewards) =>
        new([new(containerReward, rewards)]);
}
