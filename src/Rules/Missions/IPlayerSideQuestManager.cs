using Game.Campaign;
using Game.Characters;
using Game.Players.Energy;

namespace Game.Missions;

/// The missions hear here what happened. Those who count get the deed, the others look at how things stand now.
public interface IPlayerSideQuestManager
{
    /// Done, and not yet claimed.
    bool HasCompletedSeasonalQuests => false;
    bool HasCompletedSeasonalDailyQuests => false;

    void RefreshSeasonalQuestsProgress() { }

    void NotifyCountMission(ICountMissionPayload payload) { }
    void PlayerCompletedStage(SagaDifficulty difficulty, string stageId) { }
    void PlayerHeroLevelUp(int levels) { }
    void PlayerHeroRankUp(int rank) { }
    void PlayerHeroAscended(ICharacter hero) { }
    void PlayerSpentEnergy(IPlayerEnergyManager.EnergyType energyType, int amount) { }

    /// Tiers count from 0.
    void PlayerUnlockedTalent(int tier) { }

    void NotifyQueryMissions() { }
    void UpdateCurrentQueryMissionIfApplicable() { }

    /// New quests for the lists whose time is over.
    void RefreshQuestListIfNeeded() { }
}
