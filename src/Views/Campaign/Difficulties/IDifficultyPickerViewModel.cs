/*
 * Lets one picker view serve several game modes: it reads the state from here, reports the choice
 * back and redraws on `OnRefreshRequired`.
 */
using Game.Rewards;

namespace Game.Campaign.Difficulties;

/// The difficulties of a game mode between which the player can switch.
public interface IDifficultyPickerViewModel
{
    event Action? OnRefreshRequired;

    SagaDifficulty CurrentDifficulty { get; }
    bool CanSwitchDifficulties { get; }

    /// <summary>
    /// Can be true for a difficulty that is still locked, unless the mode overrides it.
    /// </summary>
    bool CanSwitchToDifficulty(SagaDifficulty difficulty) => CanSwitchDifficulties;
    bool ShouldShowDifficulty(SagaDifficulty difficulty) => true;
    bool IsDifficultyUnlocked(SagaDifficulty difficulty);
    bool DidVisitDifficulty(SagaDifficulty difficulty);
    string? GetStarCountText(SagaDifficulty difficulty) => null;
    (PlayerReward? Reward, bool IsCollected) GetFinalRewardDataForDifficulty(SagaDifficulty difficulty) => default;
    void OnDifficultySelected(SagaDifficulty difficulty);
}
