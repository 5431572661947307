/*
 * Turns keys such as a quest type, a difficulty or an event id into entries of the save. Lookups
 * that create an entry also store it, so even a read can change the data, and edits to the
 * returned object belong to the save. The getters for guild boss damage and quick battle are
 * different: they return plain values and create nothing.
 */
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.GuildBosses;
using Game.LiveEvents.DeckOfFate;
using Game.Missions;
using Game.Passes;
using Game.Players;
using Game.Stages;

namespace Game.Saves;

/// The part with methods that find the saved data of quest lists, guild bosses and other features by type. Missing entries are created.
public partial class PlayerData
{
    /// <summary>
    /// Types with a field of their own are listed; the others share a dictionary keyed by type. A
    /// type that gets its own field needs a case here, or its data will be looked up in the
    /// dictionary.
    /// </summary>
    public IPlayerPeriodicData GetSideQuestPeriodicData(SideQuestType type) => type switch
    {
        SideQuestType.DailyTemplate => dailyData,
        SideQuestType.WeeklyTemplate => weeklyData,
        SideQuestType.MonthlyTemplate => monthlyData,
        SideQuestType.Seasonal => seasonalData,
        SideQuestType.SeasonalDaily => dailySeasonalData,
        SideQuestType.GuildActivity => guildActivityDailyData,
        SideQuestType.BattlePassDaily => battlePassDailyData,
        SideQuestType.BattlePassWeekly => battlePassWeeklyData,
        SideQuestType.BattlePassCycle => battlePassCycleData,
        SideQuestType.DragonPassDaily => dragonPassDailyData,
        SideQuestType.DragonPassCycle => dragonPassCycleData,
        _ => sideQuestPeriodicData.CreateIfMissing(type),
    };

    /// <summary>
    /// Creates only the level of the category. The levels below, by string, boss type and
    /// difficulty, are left to the caller.
    /// </summary>
    public Dictionary<string, Dictionary<GuildBossType, Dictionary<GuildBossDifficulty, GuildBossSavedData>>> GetGuildBossesDataForCategory(
        GuildBossCategory category) => GuildBossesData.CreateIfMissing(category);

    public MultiBattleConfig GetMultiBattleConfig(MultiBattleConfigType type) => (multiBattleConfigs ??= []).CreateIfMissing(type);

    public PassSaveData GetPassSaveData(PassType type)
    {
        var pass = (passesSaveData ??= []).CreateIfMissing(type);
        // Set on each access, so that the entry agrees with its key even if it was just created.
        pass.passType = type;
        return pass;
    }

    public DeckSaveData GetDeckSaveData(string eventId) => DeckSaveDataPerEventId.CreateIfMissing(eventId);

    public SagaProgressData GetSagaProgressData(SagaDifficulty difficulty)
    {
        // The list has no key, so it is searched from the start and the first match counts. Add
        // entries only through this method to keep one per difficulty.
        foreach (var known in sagaProgressDatas)
            if (known.Difficulty == difficulty) return known;
        var fresh = new SagaProgressData { Difficulty = difficulty };
        sagaProgressDatas.Add(fresh);
        return fresh;
    }

    /// <summary>
    /// Even this count adds an empty progress entry if the difficulty has none yet.
    /// </summary>
    public int GetStoryStagesCount(IEpisodeMapLookupService stages, bool didComplete, bool shouldStageBeUnlocked, SagaDifficulty difficulty) =>
        GetSagaProgressData(difficulty).CountStagesProgress(stages, didComplete, EpisodeType.Story, shouldStageBeUnlocked);

    public StarsCollectionData GetStarsCollectionData(SagaDifficulty difficulty)
    {
        var stars = starsCollectionDataList.Find(stars => stars.difficulty == difficulty);
        if (stars == null) starsCollectionDataList.Add(stars = new() { difficulty = difficulty });
        return stars;
    }

    /// <summary>
    /// Overwrites without comparing: 500 followed by 300 leaves 300. The caller must pass the new
    /// maximum.
    /// </summary>
    public void SetMaxDamageForGuildDifficulty(GuildBossCategory category, GuildBossType type, GuildBossDifficulty difficulty, int damage) =>
        (maxDamagePerGuildBossCategoryTypeAndDifficulty ??= []).CreateIfMissing(category).CreateIfMissing(type)[difficulty] = damage;

    /// <summary>
    /// A gap at any level gives 0, so no record and a record of 0 look the same.
    /// </summary>
    public int GetMaxDamageForGuildDifficulty(GuildBossCategory category, GuildBossType type, GuildBossDifficulty difficulty) =>
        maxDamagePerGuildBossCategoryTypeAndDifficulty?.GetValueOrDefault(category)?.GetValueOrDefault(type)?.GetValueOrDefault(difficulty) ?? 0;

    public void SetQuickBattlePreferredForGuildDifficulty(GuildBossCategory category, GuildBossType type, GuildBossDifficulty difficulty, bool preferred) =>
        (quickBattlePreferredPerGuildBossCategoryTypeAndDifficulty ??= []).CreateIfMissing(category).CreateIfMissing(type)[difficulty] = preferred;

    /// <summary>
    /// False means either that the player declined or that nothing was ever stored.
    /// </summary>
    public bool GetQuickBattlePreferredForGuildDifficulty(GuildBossCategory category, GuildBossType type, GuildBossDifficulty difficulty) =>
        quickBattlePreferredPerGuildBossCategoryTypeAndDifficulty?.GetValueOrDefault(category)?.GetValueOrDefault(type)?.GetValueOrDefault(difficulty) ?? false;

    /// Deletes the player's progress in the game mode Mystery Island.
    public void ResetVazovidiData()
    {
        visitedPlayModes.RemoveAll(mode => mode == PlayModeType.Vazovidi);
        // The properties VazovidiManagerData and VazovidiProgressCollectionData create new objects
        // on the next access. References fetched before the reset still point to the old ones, so
        // fetch them again.
        vazovidiManagerData = null;
        vazovidiProgressCollectionData = null;
    }
}
