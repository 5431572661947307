using Game.Ads;
using Game.Battles;
using Game.Completion.Actions;
using Game.Completion.Titles;
using Game.Currencies;
using Game.Guides;
using Game.Rewards;

namespace Game.Completion;

/// The content of a completion screen: a battle's result, a list of rewards or a new player level. Copies all lists, since it may be shown again later.
public record CompletionScreenPayload(CompletionScreenViewState ViewState) : ICompletionScreenMinimalPayload
{
    public CompletionScreenTitleAreaViewModel? TitleAreaViewModel { get; init; }
    public CompletionScreenCharactersData? CharactersData { get; init; }
    public IReadOnlyList<PlayerReward> MainRewards { get; init => field = [.. value]; } = [];
    public IReadOnlyList<PlayerReward> FirstTimeOnlyRewards { get; init => field = [.. value]; } = [];
    public IReadOnlyList<LabeledRewardsGroup> LabeledRewards
    {
        get; init
        => field = [.. value.Select(group => group with { Rewards = [.. group.Rewards] })];
    } = [];
    public IBattleStageFlowBottomActionsViewModel? BattleStageFlowBottomActionsViewModel { get; init; }

    public DoubleRewardAdData? DoubleRewardAd { get; init; }

    /// True if the rewards on the result screen were already doubled and given, so that no advertisement for doubling them is offered.
    public bool DoubleRewardsAutoCollected { get; init; }

    /// True if the player has reached a new level, which is shown before the victory.
    public bool DidPlayerLevelUp { get; init; }

    public TabBarBehavior OnCloseTabBarBehavior { get; init; } = TabBarBehavior.ViewStateDependent;
    public TopPanelState? TopPanelState { get; init; }

    /// The text that the result screen shows if there are no rewards.
    public string? MainContentLabelText { get; init; }

    public bool ShouldShowHomeButton { get; init; } = true;

    /// The upper of two texts in the centre of the result screen, for example the damage to a guild boss. Null for no text.
    public string? CenteredContentTopLabelText { get; init; }
    public string? CenteredContentBottomLabelText { get; init; }

    public bool ShouldShowBonusIndicators { get; init; }

    /// The tips for winning this stage, and whether a tooltip points at them.
    public (GuideDataObject Guide, bool ShowTooltip)? GuidePayload { get; init; }

    public bool ShouldShowHeroUpgradeTooltip { get; init; }
    public bool ShouldShowUpgradeButtonIfNeeded { get; init; } = true;

    /// The battle whose result is shown, for game modes that add their own content to the result screen. Null if the screen shows rewards from another
    /// source.
    public BattleInfo? Battle { get; init; }

    public bool IsBattleResult => ViewState is CompletionScreenViewState.StageCompletion or CompletionScreenViewState.StageDefeat;
    public IEnumerable<PlayerReward> AllRewards => MainRewards.Concat(FirstTimeOnlyRewards).Concat(LabeledRewards.SelectMany(group => group.Rewards));

    /// True for rewards whose cells appear with a longer animation and an additional effect.
    public virtual bool IsPremiumReward(PlayerReward reward) => false;

    public virtual bool IsNewCharacterReward(PlayerReward reward) => false;
}
