using Game.Battles;
using Game.Battles.Costs;
using Game.Characters;
using Game.MultiBattles;
using Game.Rewards;
using Game.Rewards.Items;

namespace Game.Stages;

/// Repeats a battle automatically and collects the results for a summary.
public interface IMultiBattleManager
{
    const int DAILY_TOKEN_CAP = 30;

    event Action? OnRequestedToStopAfterBattle;

    int DailyTokenCap => DAILY_TOKEN_CAP;

    bool IsMultiBattleRunning { get; }
    int RequestedAmountOfBattles { get; }
    int MultiBattlesCompleted { get; }

    /// True if the player wants to end the series of battles after the current one.
    bool HasStopBeenRequested { get; }

    /// The settings of the running series of battles. Null if there is none.
    MultiBattleConfig? CurrentConfig { get; }

    /// The heroes for the next battle, with their positions.
    IReadOnlyList<ICharacter> Party { get; }

    bool HasSummaryDataToShow => MultiBattlesCompleted > 0;
    SummaryData SummaryDisplayData { get; }

    /// Starts a series of battles, and fills free places in the party with waiting heroes. The caller must start the first battle.
    void StartMultiBattle(MultiBattleConfigType configType, int amountOfBattles, BattleInfo battleInfo, BattleCurrencyType battleCurrencyType);

    void StopMultiBattle(string reason);
    void StopAfterBattle();

    /// Deletes the data of a completed series of battles. A SummaryDisplayData that was read before stays valid.
    void ResetData();

    /// The highest booster for battle rewards that is enabled in the settings of repeated battles and that the player owns.
    RewardsBoosterType GetRewardsBoosterType(MultiBattleConfigType configType);

    /// Must be called after each battle, when its rewards are given. charactersBeforeXp are copies of the heroes, made before they gained experience.
    void ReportBattleCompleted(BattleInfo battleInfo, IReadOnlyList<PlayerReward> completionRewards, IReadOnlyList<PlayerReward>? firstTimeOnlyRewards,
        IReadOnlyList<LabeledRewardsGroup>? labeledRewardsGroups, IReadOnlyList<ICharacter> charactersBeforeXp);

    void ReportArtifactsSold(int count, int gold);
    void ReportPlayerLevelUp(IReadOnlyList<PlayerReward> rewards);
}
