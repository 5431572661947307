/*
 * Translates reports from other features into mission types and passes them to the lists. Report
 * sends a type, an amount and an optional subdivision to each list, and its params overload then
 * repeats the amount as generic payloads for further types. NotifyCountMission hands a payload to
 * the lists, whose Count decides what it is worth. NotifyQueryMissions carries no data and has the
 * lists update the quests that depend on state. The reports return nothing, so a caller can't
 * learn whether a quest reacted.
 */
using Game.Artifacts;
using Game.Campaign;
using Game.Characters;
using Infrastructure.Logging;
using static Game.Missions.MissionType;
using static Game.Players.Energy.IPlayerEnergyManager;

namespace Game.Missions;

/// The part that receives reports about the player's actions from other features. An action may be reported twice: with one type for the daily, weekly and
/// monthly quests, and with another for passes, progression tracks and mini events. An exception while counting doesn't affect the action itself.
public sealed partial class PlayerSideQuestManager
{
    /// <summary>
    /// Compared with tier + 1, so an argument of 6 is the first to count as high. Such a talent is
    /// reported under both types.
    /// </summary>
    const int HIGH_TALENT_TIER = 7;

    public void NotifyCountMission(ICountMissionPayload payload) => SafeInvoker.Run(() =>
    {
        foreach (var list in lists.Values) list.Count(payload);
    });

    public void NotifyQueryMissions() => SafeInvoker.Run(() =>
    {
        foreach (var list in lists.Values) list.UpdateStateQuests();
    });

    public void UpdateCurrentQueryMissionIfApplicable()
    {
        if (SideQuestData.ALL_PROGRESSION_TYPES.Any(type => GetActiveProgressionMission(type) is IQueryMission)) NotifyQueryMissions();
    }

    public void PlayerCompletedStage(SagaDifficulty difficulty, string stageId) => Report(WinCampaignStage, 1, CountBattlePassWinCampaignStage);
    public void PlayerCompletedDungeonsStage() => Report(BeatDungeonBoss, 1, BattlePassBeatDungeonBoss);
    public void PlayerCompletedPhantomStage() => Report(WinPhantomPortalBattles, 1, CountBattlePassPhantomPortalBattles);
    public void PlayerCompletedGuildBossFight() => Report(CountFinishGuildBossFight, 1, CountBattlePassFinishGuildBossFight);
    public void PlayerPlayedRuzoriBattle() => Report(FightInArena, 1, CountFightInArena, CountBattlePassFightInTheArena);
    public void PlayerPerformedSummon(int amount) => Report(SummonHero, amount, CountSummonHero);
    public void PlayerCompletedAllDailyQuests() => Report(CompleteAllDailyQuests, 1, CountBattlePassCompleteAllDailyQuests);

    public void PlayerSpentEnergy(EnergyType energyType, int amount)
    {
        // The energy type serves as the subdivision. The generic payload carries none, so it is
        // sent for PVE energy alone and other kinds don't reach its missions.
        Report(UseEnergy, amount, $"{energyType}");
        if (energyType == EnergyType.PVE) NotifyCountMission(new CountGenericMissionPayload(CountBattlePassUseEnergy, amount));
    }

    public void PlayerUnlockedTalent(int tier)
    {
        if (tier + 1 >= HIGH_TALENT_TIER) Report(UnlockHighTierTalents, 1);
        Report(UnlockTalents, 1);
    }

    public void PlayerHeroLevelUp(int levelsGained) => Report(LevelUpHeroes, levelsGained);
    /// <summary>
    /// The rank is sent as text in the subdivision, so rank 5 becomes "5" and can be told apart
    /// from other ranks.
    /// </summary>
    public void PlayerHeroRankUp(int rank) => Report(RankUpHero, 1, $"{rank}");
    public void PlayerHeroAscended(ICharacter hero) => Report(AscendHero, 1, $"{hero.AscensionLevel}");
    public void PlayerAttemptedToUpgradeArtifact() => Report(AttemptUpgradeArtifact, 1);
    public void PlayerUpgradedArtifact(ArtifactInstanceData artifact) => Report(UpgradeArtitactEventAndPeriodic, 1, $"{artifact.level}");

    public void PlayerTrainedHeroInRecruitCenter(int level)
    {
        // The payload carries the level, so that missions can judge it, while the report below
        // counts one training at any level.
        NotifyCountMission(new CountTrainHeroInRecruitCenterLevelMissionPayload(level));
        Report(CountTrainHeroesInBarracksLevelDaily, 1);
    }

    public void PlayerCraftedArtifactInForge(int level)
    {
        NotifyCountMission(new CountCraftGearInForgeLevelMissionPayload(level));
        Report(CountCraftGearInForgeLevelWeekly, 1);
    }

    public void PlayerHatchedDragonInDragonPit(int level)
    {
        NotifyCountMission(new CountHatchDragonInDragonPitLevelMissionPayload(level));
        Report(CountHatchDragonInDragonPitLevelWeekly, 1);
    }

    void NotifyLoginMission()
    {
        Report(Login, 1);
        SafeInvoker.Run(() => signalBus.TryFire(new LoginSignal()));
    }

    void Report(MissionType toLists, int amount, params ReadOnlySpan<MissionType> toOthers)
    {
        // With two arguments this picks the overload with the optional subdivision, as C# prefers
        // it to an expanded params list. It doesn't call itself.
        Report(toLists, amount);
        foreach (var type in toOthers) NotifyCountMission(new CountGenericMissionPayload(type, amount));
    }

    void Report(MissionType questId, int amount, string? subdivisionId = null) => SafeInvoker.Run(() =>
    {
        foreach (var list in lists.Values) list.Count(questId, amount, subdivisionId);
    });
}
