using Infrastructure.Content;

namespace Game.Missions.Templates;

[Table("missions/missions.json")]
public sealed class MissionConfigsContainer
{
    public MissionConfigsDataObject? dailyMissionConfigs { get; init; }
    public MissionConfigsDataObject? weeklyMissionConfigs { get; init; }
    public MissionConfigsDataObject? monthlyMissionConfigs { get; init; }
    public IReadOnlyList<ProgressMissionsBatch> progressMissionBatches { get; init; } = [];
    public IReadOnlyList<MissionConfigsDataObject> exploreMissionSections { get; init; } = [];
    public MissionConfigsDataObject? guildActivityMissionConfigs { get; init; }

    /// The missions of a list, or of one of its sections. Only the types for progression and exploration have several sections.
    public MissionConfigsDataObject? GetMissionsConfig(SideQuestType type, int sectionIndex) => type switch
    {
        SideQuestType.DailyTemplate => dailyMissionConfigs,
        SideQuestType.WeeklyTemplate => weeklyMissionConfigs,
        SideQuestType.MonthlyTemplate => monthlyMissionConfigs,
        SideQuestType.GuildActivity => guildActivityMissionConfigs,
        _ => GetSection(GetProgressionSections(type), sectionIndex),
    };

    public IReadOnlyList<MissionConfigsDataObject> GetProgressionSections(SideQuestType type) =>
        type == SideQuestType.ExploreTemplate ? exploreMissionSections : GetProgressionBatchSections(type, 0);

    public IReadOnlyList<ProgressMissionsBatch> GetProgressionBatches(SideQuestType type) =>
        type == SideQuestType.ProgressionTemplate ? progressMissionBatches : [];

    /// The sections of quests in one chapter of a quest track. For an index after the last chapter, returns the sections of the last one.
    public IReadOnlyList<MissionConfigsDataObject> GetProgressionBatchSections(SideQuestType type, int batchIndex) =>
        GetProgressionBatches(type) is { Count: > 0 } batches ? batches[Math.Clamp(batchIndex, 0, batches.Count - 1)].Sections : [];

    public static MissionConfigsDataObject? GetSection(IReadOnlyList<MissionConfigsDataObject> sections, int sectionIndex) =>
        sections.ElementAtOrDefault(sectionIndex);
}
