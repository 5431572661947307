using Game.Artifacts;
using Game.Battles;
using Game.Characters;
using Game.Rewards;

namespace Game.Stages;

/// Fights the same battle again and again, and tells at the end what came of it.
public interface IMultiBattleManager
{
    const int DAILY_TOKEN_CAP = 30;

    int DailyTokenCap => DAILY_TOKEN_CAP;
    bool IsInProgress => false;
    bool IsMultiBattleRunning => false;
    int MultiBattlesCompleted => 0;

    /// Of the series that runs.
    MultiBattleConfig? CurrentConfig => null;

    void StopMultiBattle(string reason) { }

    void ResetData() { }

    /// The player wants no other battle after this one.
    bool HasStopBeenRequested => false;
    event Action OnRequestedToStopAfterBattle { add { } remove { } }
    void StopAfterBattle() { }

    /// What the player doesn't want to keep is sold at once.
    bool ShouldKeepArtifact(ArtifactInstanceData artifact) => true;
    /// Won or lost, after its rewards were given. The heroes are copies from before they learned by it.
    void ReportBattleCompleted(BattleInfo battleInfo, IReadOnlyList<PlayerReward> completionRewards, IReadOnlyList<PlayerReward>? firstTimeOnlyRewards,
        IReadOnlyList<LabeledRewardsGroup>? labeledRewardsGroups, IReadOnlyList<ICharacter> charactersBeforeXp)
    { }

    void ReportArtifactsSold(int count, int gold) { }
    void ReportPlayerLevelUp(IReadOnlyList<PlayerReward> rewards) { }
}
