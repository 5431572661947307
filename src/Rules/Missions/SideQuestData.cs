/*
 * Describes a quest as it is saved: its task, its targets by level, its goals and when it is
 * available. SideQuest pairs it with a progress record and writes the current target into the
 * victory condition, so an instance isn't constant while in use. Equality compares the task only,
 * and the static lists group quest types for code that handles them together.
 */
using Infrastructure.Versions;
using MemoryPack;

namespace Game.Missions;

/// A quest as it was created. Its targets don't change when the content is changed.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class SideQuestData : IEquatable<SideQuestData>, IVersionable
{
    /// The types of the daily, weekly and monthly quest lists, in the order in which the lists are processed.
    public static readonly IReadOnlyList<SideQuestType> ALL_QUESTS_TYPES =
        [SideQuestType.DailyTemplate, SideQuestType.WeeklyTemplate, SideQuestType.MonthlyTemplate];

    /// <summary>
    /// IsProgressionLikeType names the same two types itself, so change both together.
    /// </summary>
    public static readonly IReadOnlyList<SideQuestType> ALL_PROGRESSION_TYPES = [SideQuestType.ProgressionTemplate, SideQuestType.ExploreTemplate];

    public static readonly IReadOnlyList<SideQuestType> ALL_PASS_TYPES =
    [
        SideQuestType.BattlePassDaily, SideQuestType.BattlePassWeekly, SideQuestType.BattlePassCycle,
        SideQuestType.DragonPassDaily, SideQuestType.DragonPassCycle, SideQuestType.ForgePassDaily, SideQuestType.ForgePassCycle,
    ];

    /// <summary>
    /// IsMiniEventType looks here, and HasMilestones relies on it, so a type left out can't gather
    /// progress for its next goal early.
    /// </summary>
    public static readonly IReadOnlyList<SideQuestType> ALL_MINI_EVENT_TYPES =
    [
        SideQuestType.MiniEventStarter, SideQuestType.MiniEventDragons, SideQuestType.MiniEventAnniversary, SideQuestType.MiniEventDungeonArtifacts,
        SideQuestType.MiniEventGuilds, SideQuestType.MiniEventPhantomPortal, SideQuestType.MiniEventSummon, SideQuestType.MiniEventBuilder,
        SideQuestType.MiniEventHalloween, SideQuestType.MiniEventThanksgiving, SideQuestType.MiniEventChristmas, SideQuestType.MiniEventWinter,
        SideQuestType.MiniEventEaster2026, SideQuestType.MiniEventMothersMay2026, SideQuestType.MiniEventSolarTower2026, SideQuestType.MiniEventOasis2026,
        SideQuestType.MiniEventAnniversary2026, SideQuestType.MiniEventTaintedFall2026, SideQuestType.MiniEventHalloween2026,
        SideQuestType.MiniEventThanksgiving2026, SideQuestType.MiniEventChristmas2026,
    ];

    /// <summary>
    /// The order numbers identify the fields in saved data: keep them, and give a new field an
    /// unused one.
    /// </summary>
    [MemoryPackOrder(1)] public MissionType questID;
    [MemoryPackOrder(4)] public string? questGraphic;
    [MemoryPackOrder(5)] public QuestVictoryCondition? victoryCondition;
    [MemoryPackOrder(6)] public string? minimumAppVersion;
    [MemoryPackOrder(7)] public QuestAvailability? questAvailability;
    [MemoryPackOrder(8)] public string? subdivisionId;
    /// <summary>
    /// SideQuest caps the level at the last entry: with [5, 10, 20], level 1 gives 10 and level 7
    /// gives 20. A nonzero goal in the progress record takes precedence.
    /// </summary>
    [MemoryPackOrder(9)] public int[]? variable1Levels;
    [MemoryPackOrder(10)] public SideQuestType type;
    [MemoryPackOrder(11)] public MissionGoal[]? goals;

    [MemoryPackIgnore] public string? MinimumAppVersion => minimumAppVersion;

    /// <summary>
    /// The round trip through MemoryPack also copies nested objects, so a target written into the
    /// copy's victory condition doesn't reach this instance.
    /// </summary>
    public SideQuestData GetMutableCopy() => MemoryPackSerializer.Deserialize<SideQuestData>(MemoryPackSerializer.Serialize(this))!;

    /// True if both quests have the same task, regardless of when they are offered.
    public bool Equals(SideQuestData? other) =>
        other != null && questID == other.questID && questGraphic == other.questGraphic && type == other.type
        && Equals(victoryCondition, other.victoryCondition) && (variable1Levels ?? []).AsSpan().SequenceEqual(other.variable1Levels ?? []);

    public override bool Equals(object? other) => Equals(other as SideQuestData);
    /// <summary>
    /// Equal quests share both values, so their hashes match; quests differing only in other fields
    /// collide, and Equals separates them.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(questID, type);
}
