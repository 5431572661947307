using Engine;
using Game.Battles;
using Game.Battles.Costs;
using Game.Campaign;
using Game.Characters;
using Game.Currencies;
using Game.Guides;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Rewards.Probabilities;
using Game.Screens.Tooltips;
using Infrastructure.Localization;

namespace Game.Stages;

/// The data and actions of the stage dialog, for any mode. Elements with a default implementation are optional.
public interface IBattleStageInfoViewModel
{
    event Action? OnRefreshRequired;

    /// Raised to close the dialog with a stage's details when the battle starts.
    event Action? OnCloseRequested { add { } remove { } }

    IBattleStageData StageData { get; }
    SagaDifficulty Difficulty { get; }
    TopPanelState TopPanelState { get; }
    string TitleText { get; }

    /// The text before the subtitle of the stage dialog, for example "Stage 3".
    string? PlaceText => null;
    string? SubtitleText => null;
    string? DescriptionText => null;
    string? StageDisclaimerText => null;
    InfoTooltipProperties? TooltipProperties => null;
    IReadOnlyList<ICharacter> EnemiesToDisplay { get; }
    PartyLimitationInfoViewModel? PartyLimitationViewModel => null;
    GuideDataObject? GuideData => null;

    /// The seconds for which the stage can still be started. Only shown if greater than 0.
    long RemainingSeconds => 0;

    bool ShouldShowStars => false;
    StageStars? Stars => null;
    bool IsBlitzCompleted => false;
    int? BlitzMaxTurns => null;
    bool ShouldShowBestTime => false;
    string BestTimeText => "";

    (IReadOnlyList<PlayerReward> Regular, IReadOnlyList<PlayerReward>? FirstTimeOnly, IReadOnlyList<PlayerReward>? Blitz) PossibleRewards { get; }
    string RewardsTitle => "General.Rewards".Translate();
    bool ShouldShowProbabilitiesButton => false;
    RewardsBoosterType RewardBoosterType { get; set; }

    string StartButtonLeftText => "General.Battle".Translate();
    string StartButtonRightText { get; }
    BattleCurrencyType BattleCurrency { get; }
    bool ShouldShowBattleCurrencyIcon => true;

    /// The cost of a single battle, including the effect of the selected reward booster, which multiplies cost and rewards.
    int BattleCurrencyCost { get; }
    string BattleConfigKey { get; }
    ButtonState AutoBattleButtonState => ButtonState.Enabled;
    bool IsAutoBattleAllowed => true;

    bool ShouldShowPrevButton => false;
    bool ShouldShowNextButton => false;

    /// If the stage can't be fought now, creates an explanation in place of the start button (600 × 160) and returns true.
    bool TryBuildBlockedView(SceneObject place) => false;

    IRewardProbabilitiesViewModel? GetRewardProbabilitiesViewModel() => null;

    void OnPrevButtonClicked() { }
    void OnNextButtonClicked() { }
    void OnStartButtonClicked();
    void OnViewEnabled() { }
    void OnViewDisabled() { }
}
