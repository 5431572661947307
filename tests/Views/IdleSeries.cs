/*
 * Stands in for the manager of a battle series in tests that need one but don't run it. Its values
 * are fixed at creation, reports and starts are ignored, and StopMultiBattle alone leaves a trace,
 * which a test can read from Stop.
 */
using Game.Battles;
using Game.Battles.Costs;
using Game.Characters;
using Game.MultiBattles;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Stages;

namespace Tests;

/// A series of battles that never changes. Tests override what they need.
record IdleSeries(bool IsMultiBattleRunning = false) : IMultiBattleManager
{
    /// <summary>
    /// The empty accessors keep no subscriber, so the event can't be raised from here.
    /// </summary>
    public event Action? OnRequestedToStopAfterBattle { add { } remove { } }

    public int RequestedAmountOfBattles => 0;
    public int MultiBattlesCompleted => 0;
    public bool HasStopBeenRequested => false;
    /// <summary>
    /// Null unless a test sets it at creation.
    /// </summary>
    public MultiBattleConfig? CurrentConfig { get; init; }
    public IReadOnlyList<ICharacter> Party => [];
    public SummaryData SummaryDisplayData { get; } = new();

    /// The reason given for stopping it.
    public string? Stop { get; private set; }

    /// <summary>
    /// A later call overwrites the reason; IsMultiBattleRunning stays as it was.
    /// </summary>
    public void StopMultiBattle(string reason) => Stop = reason;
    public RewardsBoosterType GetRewardsBoosterType(MultiBattleConfigType configType) => RewardsBoosterType.None;
    public void StartMultiBattle(MultiBattleConfigType configType, int amountOfBattles, BattleInfo battleInfo, BattleCurrencyType battleCurrencyType) { }
    public void StopAfterBattle() { }
    public void ResetData() { }
    public void ReportArtifactsSold(int count, int gold) { }
    public void ReportPlayerLevelUp(IReadOnlyList<PlayerReward> rewards) { }

    public void ReportBattleCompleted(BattleInfo battleInfo, IReadOnlyList<PlayerReward> completionRewards, IReadOnlyList<PlayerReward>? firstTimeOnlyRewards,
        IReadOnlyList<LabeledRewardsGroup>? labeledRewardsGroups, IReadOnlyList<ICharacter> charactersBeforeXp)
    { }
}
