using Game.Battles;
using Game.Battles.Costs;
using Game.Campaign;
using Game.Characters;
using Game.Guides;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Screens.Tooltips;

namespace Game.Stages;

/// All that the stage dialog shows and does, whatever the mode. What has a default here is left out by it.
public interface IBattleStageInfoViewModel
{
    event Action? OnRefreshRequired;
    event Action? OnCloseRequested;

    IBattleStageData StageData { get; }
    SagaDifficulty Difficulty { get; }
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

    bool ShouldShowStars => false;
    StageStars? Stars => null;
    bool IsBlitzCompleted => false;
    int? BlitzMaxTurns => null;
    bool ShouldShowBestTime => false;
    string BestTimeText => "";

    (IReadOnlyList<PlayerReward> Regular, IReadOnlyList<PlayerReward>? FirstTimeOnly, IReadOnlyList<PlayerReward>? Blitz) PossibleRewards { get; }
    bool ShouldShowProbabilitiesButton => false;
    RewardsBoosterType RewardBoosterType { get; set; }

    string StartButtonLeftText { get; }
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

    void OnPrevButtonClicked() { }
    void OnNextButtonClicked() { }
    void OnStartButtonClicked();
    void OnViewEnabled() { }
    void OnViewDisabled() { }
}
