using Game.Battles;
using Game.Battles.Costs;
using Game.Characters;
using Game.MultiBattles;
using Game.Rewards;
using Game.Rewards.Items;

namespace Game.Stages;

/// Fights the same battle again and again, and tells at the end what came of it.
public interface IMultiBattleManager
{
    const int DAILY_TOKEN_CAP = 30;

    event Action? OnRequestedToStopAfterBattle;

    int DailyTokenCap => DAILY_TOKEN_CAP;

    bool IsMultiBattleRunning { get; }
    int RequestedAmountOfBattles { get; }
    int MultiBattlesCompleted { get; }

    /// The player wants no other battle after this one.
    bool HasStopBeenRequested { get; }

    /// Of the series that runs.
    MultiBattleConfig? CurrentConfig { get; }

    /// Who fights the next battle, each in his place.
    IReadOnlyList<ICharacter> Party { get; }

    bool HasSummaryDataToShow => MultiBattlesCompleted > 0;
    SummaryData SummaryDisplayData { get; }

    /// Fills the free places of its party from the queue. Starting the battle is the caller's part.
    void StartMultiBattle(MultiBattleConfigType configType, int amountOfBattles, BattleInfo battleInfo, BattleCurrencyType battleCurrencyType);

    void StopMultiBattle(string reason);
    void StopAfterBattle();

    /// Forgets a series that is over. Its sum stays whole for whoever has taken it.
    void ResetData();

    /// The strongest that is allowed and that the player has.
    RewardsBoosterType GetRewardsBoosterType(MultiBattleConfigType configType);

    /// Won or lost, after its rewards were given. The heroes are copies from before they learned by it.
    void ReportBattleCompleted(BattleInfo battleInfo, IReadOnlyList<PlayerReward> completionRewards, IReadOnlyList<PlayerReward>? firstTimeOnlyRewards,
        IReadOnlyList<LabeledRewardsGroup>? labeledRewardsGroups, IReadOnlyList<ICharacter> charactersBeforeXp);

    void ReportArtifactsSold(int count, int gold);
    void ReportPlayerLevelUp(IReadOnlyList<PlayerReward> rewards);
}
