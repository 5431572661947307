using Game.Artifacts;
using Game.Campaign;
using Game.Characters;
using Game.Players.Energy;

namespace Game.Missions;

/// The methods by which features report the player's actions. Daily, weekly and monthly quests only use those whose names begin with Player; all others also
/// use the payloads.
public partial interface IPlayerSideQuestManager
{
    void NotifyCountMission(ICountMissionPayload payload);

    /// Call it when something has changed that missions check, such as heroes or buildings.
    void NotifyQueryMissions();

    /// Like NotifyQueryMissions, if the change can only concern the current quests of progression tracks.
    void UpdateCurrentQueryMissionIfApplicable();

    void PlayerCompletedStage(SagaDifficulty difficulty, string stageId);
    void PlayerCompletedDungeonsStage();
    void PlayerCompletedPhantomStage();
    void PlayerCompletedGuildBossFight();
    void PlayerPlayedRuzoriBattle();
    void PlayerSpentEnergy(IPlayerEnergyManager.EnergyType energyType, int amount);

    /// Tiers are counted from 0.
    void PlayerUnlockedTalent(int tier);
    void PlayerHeroLevelUp(int levelsGained);
    void PlayerHeroRankUp(int rank);
    void PlayerHeroAscended(ICharacter hero);
    void PlayerPerformedSummon(int amount);

    /// Call it when the result of a job is collected, with the job's level.
    void PlayerTrainedHeroInRecruitCenter(int level);
    void PlayerCraftedArtifactInForge(int level);
    void PlayerHatchedDragonInDragonPit(int level);

    void PlayerAttemptedToUpgradeArtifact();
    void PlayerUpgradedArtifact(ArtifactInstanceData artifact);
    void PlayerCompletedAllDailyQuests();
}
