using Game.Artifacts;
using Game.Campaign;
using Game.Characters;
using Game.Players.Energy;

namespace Game.Missions;

/// The part with the methods by which features report the player's actions. Daily, weekly and monthly quests only use the methods whose names begin with
/// Player; all other quests also use the payloads passed to NotifyCountMission.
public partial interface IPlayerSideQuestManager
{
    void NotifyCountMission(ICountMissionPayload payload);

    /// Updates the missions that check the state of the game. Call it when something has changed that they check, such as heroes or buildings.
    void NotifyQueryMissions();

    /// Updates the missions that check the state of the game, if a progression track's current quest is one of them. Call it when something has changed that
    /// only such quests can check.
    void UpdateCurrentQueryMissionIfApplicable();

    void PlayerCompletedStage(SagaDifficulty difficulty, string stageId);
    void PlayerCompletedDungeonsStage();
    void PlayerCompletedPhantomStage();
    void PlayerCompletedGuildBossFight();
    void PlayerPlayedRuzoriBattle();
    void PlayerSpentEnergy(IPlayerEnergyManager.EnergyType energyType, int amount);

    /// Tells the quests that the player has unlocked a talent. Tiers of the talent tree are counted from 0.
    void PlayerUnlockedTalent(int tier);
    void PlayerHeroLevelUp(int levelsGained);
    void PlayerHeroRankUp(int rank);
    void PlayerHeroAscended(ICharacter hero);
    void PlayerPerformedSummon(int amount);

    /// Reports that the player has collected the result of a job in the recruitment center, with the job's level.
    void PlayerTrainedHeroInRecruitCenter(int level);
    void PlayerCraftedArtifactInForge(int level);
    void PlayerHatchedDragonInDragonPit(int level);

    void PlayerAttemptedToUpgradeArtifact();
    void PlayerUpgradedArtifact(ArtifactInstanceData artifact);
    void PlayerCompletedAllDailyQuests();
}
