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

/// All that the stage dialog shows and does, whatever the mode. What has a default here is left out by it.
public interface IBattleStageInfoViewModel
{
    event Action? OnRefreshRequired;

    /// When a battle starts, the dialog goes unasked.
    event Action? OnCloseRequested { add { } remove { } }

    IBattleStageData StageData { get; }
    SagaDifficulty Difficulty { get; }
    TopPanelState TopPanelState { get; }
    string TitleText { get; }

    /// Stands before the subtitle, such as "Stage 3".
    string? PlaceText => null;
    string? SubtitleText => null;
    string? DescriptionText => null;
    string? StageDisclaimerText => null;
    InfoTooltipProperties? TooltipProperties => null;
    IReadOnlyList<ICharacter> EnemiesToDisplay { get; }
    PartyLimitationInfoViewModel? PartyLimitationViewModel => null;
    GuideDataObject? GuideData => null;

    /// Above 0 a clock shows them.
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

    /// Of one battle, with the booster.
    int BattleCurrencyCost { get; }
    string BattleConfigKey { get; }
    ButtonState AutoBattleButtonState => ButtonState.Enabled;
    bool IsAutoBattleAllowed => true;

    bool ShouldShowPrevButton => false;
    bool ShouldShowNextButton => false;

    /// Where the stage can't be fought now: builds what says so into the place of the start button, 600 by 160.
    bool TryBuildBlockedView(SceneObject place) => false;

    IRewardProbabilitiesViewModel? GetRewardProbabilitiesViewModel() => null;

    void OnPrevButtonClicked() { }
    void OnNextButtonClicked() { }
    void OnStartButtonClicked();
    void OnViewEnabled() { }
    void OnViewDisabled() { }
}
