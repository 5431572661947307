using Game.Missions.Templates;
using Game.Tutorials;
using Infrastructure.Formatting;
using Infrastructure.Localization;

namespace Game.Missions;

/// Knows how to measure one task. It works towards one goal after the other.
public abstract class Mission(MissionDto definition)
{
    protected internal MissionDto dto { get; } = definition;

    public MissionType missionType { get; } = definition.missionType;
    public IReadOnlyList<MissionGoal> Goals { get; } = definition.goals;
    public QuestAvailability? unlockCondition { get; } = definition.unlockCondition;

    /// The list for which it was made.
    public SideQuestType SideQuestType { get; set; }

    /// What is said when its quest begins, and when it is done.
    public IReadOnlyList<StoryState> StartedDialog { get; } = definition.startedDialog;
    public IReadOnlyList<StoryState> CompletedDialog { get; } = definition.completedDialog;
    public bool ShouldShowTutorialHand { get; } = definition.shouldShowTutorialHand;

    public virtual bool ShouldShowProgress => Goals[0].target > 1;

    public string AnalyticsName { get; } = definition.name;
    public virtual string Name => AnalyticsName.Translate([.. NameValues]);

    /// Lists show the task itself; tracks tell below it how it is done.
    public string Description => (dto.description ?? (SideQuestType.IsProgressionLikeType() ? $"{AnalyticsName}.How" : AnalyticsName)) is { Length: > 0 } key
        ? key.Translate([.. DescriptionValues]) : "";

    /// Tells its counter from those of its siblings. Saves and counters carry it.
    public virtual string? SubdivisionId => GetSubdivisionIdFromGoalIndex(dto.subdivisionId, CurrentGoalIndex);

    /// True if the next goal asks for something else.
    public virtual bool RequirementRotatesBetweenMilestones => false;

    public int CurrentGoalIndex
    {
        get;
        set
        {
            PerformRotation(value + RotationOffset);
            field = value;
        }
    }

    public int RotationOffset
    {
        get;
        set
        {
            PerformRotation(value + CurrentGoalIndex);
            field = value;
        }
    }

    public static bool AreSubdivisionIdsEqual(string? a, string? b) => (a ?? "") == (b ?? "");
    public static string? GetSubdivisionIdFromGoalIndex(string? id, int goalIndex) => goalIndex < 1 ? id : $"{id}_{goalIndex}";

    /// The values of its texts. Of two with the same name the first counts.
    protected virtual IEnumerable<PlaceholderValue> NameValues => GoalValues;
    protected virtual IEnumerable<PlaceholderValue> DescriptionValues => NameValues;
    protected IEnumerable<PlaceholderValue> GoalValues => Goals.Count == 0 ? [] : [("amount", CurrentTarget.ToGameString())];

    protected IEnumerable<PlaceholderValue> Times => Goals.Count == 0 ? [] : Counted("timesCount", CurrentTarget, "amountTimes", "General.CountTimes");

    protected int FirstTarget => Goals is [var first, ..] ? first.target : 0;
    protected int CurrentTarget => (Goals.ElementAtOrDefault(CurrentGoalIndex) ?? Goals.FirstOrDefault())?.target ?? 0;

    /// The number itself, and what it is the number of.
    protected static IEnumerable<PlaceholderValue> Counted(string name, int count, string phraseName, string phrase) =>
        [(name, count.ToGameString()), (phraseName, phrase.Translate((name, count.ToGameString())))];

    /// Chooses what is asked for, where there are several things.
    protected virtual void PerformRotation(int offset) { }

    protected static bool AnyRotates(params ReadOnlySpan<int> optionCounts)
    {
        foreach (var count in optionCounts)
            if (count > 1) return true;
        return false;
    }
}

/// Adds up deeds.
public interface ICountMission
{
    /// How much this deed adds: 0 for one that doesn't concern it.
    int Count(ICountMissionPayload payload);
}

/// Looks how things stand.
public interface IQueryMission
{
    int QueryCondition();
    string? SubdivisionId { get; }
}
