using Game.Artifacts;
using Game.Campaign;
using Game.Characters;
using Game.Players.Energy;

namespace Game.Missions;

/// What features report. The lists of a day, a week and a month hear only the reports that begin with Player; all others hear the payloads, too.
public partial interface IPlayerSideQuestManager
{
    void NotifyCountMission(ICountMissionPayload payload);

    /// Something has changed that missions look at, such as the heroes or the buildings.
    void NotifyQueryMissions();

    /// The same, when only the open quests of the tracks can be concerned.
    void UpdateCurrentQueryMissionIfApplicable();

    void PlayerCompletedStage(SagaDifficulty difficulty, string stageId);
    void PlayerCompletedDungeonsStage();
    void PlayerCompletedPhantomStage();
    void PlayerCompletedGuildBossFight();
    void PlayerPlayedRuzoriBattle();
    void PlayerSpentEnergy(IPlayerEnergyManager.EnergyType energyType, int amount);

    /// Tiers count from 0.
    void PlayerUnlockedTalent(int tier);
    void PlayerHeroLevelUp(int levelsGained);
    void PlayerHeroRankUp(int rank);
    void PlayerHeroAscended(ICharacter hero);
    void PlayerPerformedSummon(int amount);

    /// When the yield of a job is taken, with the job's level.
    void PlayerTrainedHeroInRecruitCenter(int level);
    void PlayerCraftedArtifactInForge(int level);
    void PlayerHatchedDragonInDragonPit(int level);

    void PlayerAttemptedToUpgradeArtifact();
    void PlayerUpgradedArtifact(ArtifactInstanceData artifact);
    void PlayerCompletedAllDailyQuests();
}
