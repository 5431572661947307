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

    /// The second helping has been given too.
    public bool DoubleRewardsAutoCollected { get; init; }

    /// The new level is celebrated before the victory.
    public bool DidPlayerLevelUp { get; init; }

    public TabBarBehavior OnCloseTabBarBehavior { get; init; } = TabBarBehavior.ViewStateDependent;
    public TopPanelState? TopPanelState { get; init; }

    /// Stands where there are no rewards.
    public string? MainContentLabelText { get; init; }

    public bool ShouldShowHomeButton { get; init; } = true;

    /// These two stand in place of the rewards.
    public string? CenteredContentTopLabelText { get; init; }
    public string? CenteredContentBottomLabelText { get; init; }

    public bool ShouldShowBonusIndicators { get; init; }

    /// How the stage is won, and whether the player is told that there is such advice.
    public (GuideDataObject Guide, bool ShowTooltip)? GuidePayload { get; init; }

    public bool ShouldShowHeroUpgradeTooltip { get; init; }
    public bool ShouldShowUpgradeButtonIfNeeded { get; init; } = true;

    /// What was fought, for those who add something of their own to a result.
    public BattleInfo? Battle { get; init; }

    public bool IsBattleResult => ViewState is CompletionScreenViewState.StageCompletion or CompletionScreenViewState.StageDefeat;
    public IEnumerable<PlayerReward> AllRewards => MainRewards.Concat(FirstTimeOnlyRewards).Concat(LabeledRewards.SelectMany(group => group.Rewards));

    /// Comes with more ado than the others.
    public virtual bool IsPremiumReward(PlayerReward reward) => false;

    public virtual bool IsNewCharacterReward(PlayerReward reward) => false;
}
