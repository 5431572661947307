/*
 * Answers the quest interface as if there was nothing to do: queries give null, zero, false or
 * something empty, and reports do nothing. Exceptions are ShouldPresentLoginNotification, which
 * says true, and the few methods that hand back part of their input. No state is kept, so the
 * order of calls doesn't matter and no report changes a later answer. The methods and properties
 * are virtual and none calls another, so an override changes that one answer and leaves related
 * ones as they are. A test that lets a quest exist has to override each query that its subject
 * asks.
 */
using Game.Artifacts;
using Game.Campaign;
using Game.Characters;
using Game.Missions;
using Game.Missions.Templates;
using Game.Passes;
using Game.Players.Energy;
using Game.Rewards;

namespace Tests.Missions;

/// A player without quests. Tests override the methods that they need.
public class NoQuests : IPlayerSideQuestManager
{
    /// <summary>
    /// The empty accessors fulfil the interface without a field behind them. A handler that is
    /// added is dropped, so it won't be called and needs no removal. The events aren't virtual, so
    /// a test that has to raise one needs a class that implements the event anew.
    /// </summary>
    public event Action<SideQuest, string?, int>? OnSideQuestComplete { add { } remove { } }
    public event Action<SideQuest, string?, int, int, int>? OnSideQuestProgressed { add { } remove { } }
    public event Action? OnSideQuestListUpdated { add { } remove { } }
    public event Action<SideQuest>? OnSideQuestClaimed { add { } remove { } }

    /// <summary>
    /// The callback is dropped and not run, and null is accepted. Code that does its work inside
    /// this callback stands still in a test unless the method is overridden to call it.
    /// </summary>
    public virtual void RunWhenInitialized(Action? toRun) { }
    /// <summary>
    /// Hands back the caller's own list without clearing or filling it: an empty list stays empty,
    /// and a list with two entries comes back with the same two.
    /// </summary>
    public virtual List<SideQuest> GetActiveSideQuests(SideQuestType type, List<SideQuest> result) => result;
    public virtual Mission? GetMissionBySideQuest(SideQuest quest) => null;
    public virtual SideQuest? GetMissionWithId(MissionType missionId, SideQuestType type, string? subdivisionId) => null;
    public virtual int GetMissionCurrentProgress(SideQuest quest) => 0;
    /// <summary>
    /// Read from the quest itself, so a quest that a test has made keeps its id here. Unlike the
    /// queries around it, this one fails on a null quest.
    /// </summary>
    public virtual string? SubdivisionIdFromSideQuest(SideQuest quest) => quest.subdivisionId;
    public virtual (string Name, string Description) GetLocalizedNameAndDescription(SideQuest quest) => ("", "");
    public virtual bool ShouldPresentLoginNotification(SideQuest quest) => true;
    public virtual IReadOnlyList<CompleteAllMissionsConfig> GetCompleteAllMissionsConfig(SideQuestType type) => [];
    public virtual bool HasQuestsWithMatchingReward(SideQuestType type, Predicate<PlayerReward> predicate) => false;
    public virtual bool HasUnclaimedRewards(SideQuestType type) => false;
    public virtual bool DidClaimAllRewards(SideQuestType type) => false;
    public virtual bool HasQuestsMatchingStatus(SideQuestType type, QuestStatus status) => false;
    /// <summary>
    /// Says false although a list without quests could also be said to match as a whole. Code that
    /// asks whether everything is claimed therefore hears no.
    /// </summary>
    public virtual bool AreAllQuestsMatchingStatus(SideQuestType type, QuestStatus status) => false;
    public virtual bool HasCompletedQuests(SideQuestType type) => false;
    public virtual bool HasCompletedQuests() => false;
    public virtual bool HasCompletedProgressionQuests => false;
    public virtual bool HasCompletedDailyQuests => false;
    public virtual bool HasCompletedWeeklyQuests => false;
    public virtual bool HasCompletedMonthlyQuests => false;
    public virtual bool HasCompletedSeasonalQuests => false;
    public virtual bool HasCompletedSeasonalDailyQuests => false;
    public virtual bool HasUncompletedDailyQuests => false;
    public virtual bool HasUncompletedWeeklyQuests => false;
    public virtual bool HasUncompletedMonthlyQuests => false;
    public virtual bool HasUncompletedSeasonalQuests => false;
    public virtual bool HasUncompletedSeasonalDailyQuests => false;
    /// <summary>
    /// This overload and the one without a parameter are independent. A test in which a great prize
    /// waits has to override whichever its subject calls, or both.
    /// </summary>
    public virtual bool HasUnclaimedCompleteAllQuest(SideQuestType type) => false;
    public virtual bool HasUnclaimedCompleteAllQuest() => false;

    /// <summary>
    /// Gives a new empty list on each call, so a caller may add to it without touching another
    /// caller's result.
    /// </summary>
    public virtual List<PlayerReward> ClaimSideQuest(SideQuest quest) => [];
    public virtual void RefreshQuestListIfNeeded() { }
    public virtual void RefreshLockedQuestsState() { }
    public virtual void RefreshActiveSideQuestProgress() { }
    public virtual void RefreshSeasonalQuestsProgress() { }
    public virtual void InitBattlePassMissions(
        IReadOnlyList<BattlePassMissionSlot> slots, SideQuestType type, bool shouldReset, DateTime cycleEnd, int cycleNumber, int cycleLength)
    { }
    public virtual void UnloadBattlePassMissions(SideQuestType type) { }
    public virtual void ResetMiniEventMissions(SideQuestType type) { }
    public virtual void InitMiniEventMissions(MissionConfigsDataObject config, SideQuestType type) { }
    public virtual void UnloadMiniEventMissions(SideQuestType type) { }

    public virtual Mission? GetActiveProgressionMission(SideQuestType type) => null;
    public virtual MissionConfigsDataObject? GetActiveNoneCompletedProgressionMissionConfig(SideQuestType type) => null;
    public virtual int GetActiveProgressionMissionAbsoluteIndex(SideQuestType type) => 0;
    public virtual int GetProgressionSectionsCount(SideQuestType type) => 0;
    public virtual ProgressionSectionModel? GetProgressionModelAt(int index, SideQuestType type) => null;
    /// <summary>
    /// Returns the given index unchanged, so 2 gives 2, and leaves the reward unread.
    /// </summary>
    public virtual int CollectProgressionReward(int sectionIndex, PlayerReward reward, SideQuestType type) => sectionIndex;
    public virtual bool HasNextProgressionBatch(SideQuestType type) => false;
    public virtual bool CanShowNextBatchButton(SideQuestType type) => false;
    public virtual bool CanAdvanceToNextProgressionBatch(SideQuestType type) => false;
    public virtual bool IsFinalProgressionRewardCollected(SideQuestType type) => false;
    public virtual string? GetActiveProgressionTitleTerm(SideQuestType type) => null;
    public virtual int SwitchToNextProgressionBatch(SideQuestType type) => 0;
    public virtual void RestartProgression(SideQuestType type) { }

    /// <summary>
    /// The reports from here on have empty bodies, so their arguments aren't looked at and no value
    /// makes them fail. Override one to record what the subject reports.
    /// </summary>
    public virtual void NotifyCountMission(ICountMissionPayload payload) { }
    public virtual void NotifyQueryMissions() { }
    public virtual void UpdateCurrentQueryMissionIfApplicable() { }
    public virtual void PlayerCompletedStage(SagaDifficulty difficulty, string stageId) { }
    public virtual void PlayerCompletedDungeonsStage() { }
    public virtual void PlayerCompletedPhantomStage() { }
    public virtual void PlayerCompletedGuildBossFight() { }
    public virtual void PlayerPlayedRuzoriBattle() { }
    public virtual void PlayerSpentEnergy(IPlayerEnergyManager.EnergyType energyType, int amount) { }
    public virtual void PlayerUnlockedTalent(int tier) { }
    public virtual void PlayerHeroLevelUp(int levelsGained) { }
    public virtual void PlayerHeroRankUp(int rank) { }
    public virtual void PlayerHeroAscended(ICharacter hero) { }
    public virtual void PlayerPerformedSummon(int amount) { }
    public virtual void PlayerTrainedHeroInRecruitCenter(int level) { }
    public virtual void PlayerCraftedArtifactInForge(int level) { }
    public virtual void PlayerHatchedDragonInDragonPit(int level) { }
    public virtual void PlayerAttemptedToUpgradeArtifact() { }
    public virtual void PlayerUpgradedArtifact(ArtifactInstanceData artifact) { }
    public virtual void PlayerCompletedAllDailyQuests() { }
}
