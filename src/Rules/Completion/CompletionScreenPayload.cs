using Game.Ads;
using Game.Battles;
using Game.Completion.Actions;
using Game.Completion.Titles;
using Game.Currencies;
using Game.Guides;
using Game.Rewards;

namespace Game.Completion;

/// A battle's result, a list of rewards or a new level. It may be shown again later, so it keeps lists of its own.
public record CompletionScreenPayload(CompletionScreenViewState ViewState) : ICompletionScreenMinimalPayload
{
    public CompletionScreenTitleAreaViewModel? TitleAreaViewModel { get; init; }
    public CompletionScreenCharactersData? CharactersData { get; init; }
    public IReadOnlyList<PlayerReward> MainRewards { get; init => field = [.. value]; } = [];
    public IReadOnlyList<PlayerReward> FirstTimeOnlyRewards { get; init => field = [.. value]; } = [];
    public IReadOnlyList<LabeledRewardsGroup> LabeledRewards { get; init => field = [.. value.Select(group => group with { Rewards = [.. group.Rewards] })]; } = [];
    public IBattleStageFlowBottomActionsViewModel? BattleStageFlowBottomActionsViewModel { get; init; }

    public DoubleRewardAdData? DoubleRewardAd { get; init; }

    /// True if the rewards were doubled, and both parts have been given.
    public bool DoubleRewardsAutoCollected { get; init; }

    /// The new level is celebrated before the victory.
    public bool DidPlayerLevelUp { get; init; }

    public TabBarBehavior OnCloseTabBarBehavior { get; init; } = TabBarBehavior.ViewStateDependent;
    public TopPanelState? TopPanelState { get; init; }

    /// The text that is shown if there are no rewards.
    public string? MainContentLabelText { get; init; }

    public bool ShouldShowHomeButton { get; init; } = true;

    /// These two texts are shown in place of the rewards.
    public string? CenteredContentTopLabelText { get; init; }
    public string? CenteredContentBottomLabelText { get; init; }

    public bool ShouldShowBonusIndicators { get; init; }

    /// The advice for winning this stage, and whether a tooltip points at it.
    public (GuideDataObject Guide, bool ShowTooltip)? GuidePayload { get; init; }

    public bool ShouldShowHeroUpgradeTooltip { get; init; }
    public bool ShouldShowUpgradeButtonIfNeeded { get; init; } = true;

    /// The battle that was fought, for modes that add something of their own to the result.
    public BattleInfo? Battle { get; init; }

    public bool IsBattleResult => ViewState is CompletionScreenViewState.StageCompletion or CompletionScreenViewState.StageDefeat;
    public IEnumerable<PlayerReward> AllRewards => MainRewards.Concat(FirstTimeOnlyRewards).Concat(LabeledRewards.SelectMany(group => group.Rewards));

    /// Premium rewards are shown with more effects than others.
    public virtual bool IsPremiumReward(PlayerReward reward) => false;

    public virtual bool IsNewCharacterReward(PlayerReward reward) => false;
}
