using Game.Missions.Templates;
using Game.Tutorials;
using Infrastructure.Formatting;
using Infrastructure.Localization;

namespace Game.Missions;

/// Base class of missions, which measure the progress of a quest. A mission can have several goals, one after another.
public abstract class Mission(MissionDto definition)
{
    protected internal MissionDto dto { get; } = definition;

    public MissionType missionType { get; } = definition.missionType;
    public IReadOnlyList<MissionGoal> Goals { get; } = definition.goals;
    public QuestAvailability? unlockCondition { get; } = definition.unlockCondition;

    /// The list to which the mission's quest belongs, for example the daily quests.
    public SideQuestType SideQuestType { get; set; }

    /// The dialogs that are shown when the quest begins and when it is completed.
    public IReadOnlyList<StoryState> StartedDialog { get; } = definition.startedDialog;
    public IReadOnlyList<StoryState> CompletedDialog { get; } = definition.completedDialog;
    public bool ShouldShowTutorialHand { get; } = definition.shouldShowTutorialHand;

    public virtual bool ShouldShowProgress => Goals[0].target > 1;

    public string AnalyticsName { get; } = definition.name;
    public virtual string Name => AnalyticsName.Translate([.. NameValues]);

    /// The mission's description. Quests of progression tracks have an additional text that explains how to complete them.
    public string Description => (dto.description ?? (SideQuestType.IsProgressionLikeType() ? $"{AnalyticsName}.How" : AnalyticsName)) is { Length: > 0 } key
        ? key.Translate([.. DescriptionValues]) : "";

    /// Distinguishes the counter of this mission from those of others with the same type. Part of the saved data.
    public virtual string? SubdivisionId => GetSubdivisionIdFromGoalIndex(dto.subdivisionId, CurrentGoalIndex);

    /// True if the mission's requirement changes from one goal to the next.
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

    /// The values for the placeholders in the mission's localized name and description. If a placeholder occurs twice, the first value counts.
    protected virtual IEnumerable<PlaceholderValue> NameValues => GoalValues;
    protected virtual IEnumerable<PlaceholderValue> DescriptionValues => NameValues;
    protected IEnumerable<PlaceholderValue> GoalValues => Goals.Count == 0 ? [] : [("amount", CurrentTarget.ToGameString())];

    protected IEnumerable<PlaceholderValue> Times => Goals.Count == 0 ? [] : Counted("timesCount", CurrentTarget, "amountTimes", "General.CountTimes");

    protected int FirstTarget => Goals is [var first, ..] ? first.target : 0;
    protected int CurrentTarget => (Goals.ElementAtOrDefault(CurrentGoalIndex) ?? Goals.FirstOrDefault())?.target ?? 0;

    /// Creates two values for the placeholders in a mission's text: the number itself, and a localized phrase that contains it, such as "3 times".
    protected static IEnumerable<PlaceholderValue> Counted(string name, int count, string phraseName, string phrase) =>
        [(name, count.ToGameString()), (phraseName, phrase.Translate((name, count.ToGameString())))];

    /// Selects the requirement of the current goal, for missions that require something else for each goal, such as another type of artifact.
    protected virtual void PerformRotation(int offset) { }

    protected static bool AnyRotates(params ReadOnlySpan<int> optionCounts)
    {
        foreach (var count in optionCounts)
            if (count > 1) return true;
        return false;
    }
}

/// A mission that counts the player's actions.
public interface ICountMission
{
    /// The number that an action of the player adds to the mission's progress. 0 if the mission doesn't count the action.
    int Count(ICountMissionPayload payload);
}

/// A mission that checks the current state of the game, such as the player's heroes or buildings, instead of counting his actions.
public interface IQueryMission
{
    int QueryCondition();
    string? SubdivisionId { get; }
}
