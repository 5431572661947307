using Game.Notifications;
using Game.Rewards;

namespace Game.Missions;

/// A quest with its progress. Both are part of the saved data, so all changes are saved.
public sealed class SideQuest : IQuestNotificationData
{
    public SideQuest(SideQuestData data, SideQuestProgress progress, int? progressionMissionIndex = null)
    {
        this.data = data;
        this.progress = progress;
        this.progressionMissionIndex = progressionMissionIndex;
        RefreshVictoryCondition();
        SetRewardsForCurrentGoal();
    }

    public SideQuestData data { get; }
    public SideQuestProgress progress { get; }

    /// The index of the quest, counted across all sections of its progression track. Null for quests that belong to no track.
    public int? progressionMissionIndex { get; }

    /// The mission that measures the quest's progress. Null until it is looked up for the first time.
    public Mission? mission { get; internal set; }

    /// The rewards of the quest's current goal.
    public List<PlayerReward> rewards { get; } = [];

    /// True if the quest's next goal has another requirement, so that progress can't be carried over to it.
    public bool nextMilestoneCountsDifferently => mission?.RequirementRotatesBetweenMilestones == true;

    public MissionType questID => data.questID;
    public SideQuestType type => data.type;
    public string? subdivisionId => data.subdivisionId;
    public QuestStatus status { get => progress.status; set => progress.status = value; }
    public int currProgress { get => progress.currProgress; set => progress.currProgress = value; }
    public int level { get => progress.level; set => progress.level = value; }

    public int MaxLevel => Math.Max(0, Levels.Length - 1);
    public int adjustedLevel => Math.Min(MaxLevel, level);
    public int targetValue => progress.goal != 0 ? progress.goal : Levels.ElementAtOrDefault(adjustedLevel);

    int[] Levels => data.variable1Levels ?? [];

    MissionType IQuestNotificationData.MissionType => questID;
    SideQuestType IQuestNotificationData.SideQuestType => type;
    QuestStatus IQuestNotificationData.Status => status;

    public void AdjustRewards(PlayerReward reward) => rewards.Add(reward);

    public void SetRewardsForCurrentGoal()
    {
        rewards.Clear();
        if (data.goals is { } goals && level < goals.Length) rewards.AddRange(goals[level].rewards ?? []);
    }

    public void RefreshVictoryCondition()
    {
        if (data.victoryCondition is { } condition) condition.variableData1 = targetValue;
    }

    /// Continues with the quest's next goal, if there is one. Progress that was carried over may complete it immediately.
    public void AdvanceGoal()
    {
        if (level >= MaxLevel) return;
        level++;
        progress.goal = Levels[level];
        RefreshVictoryCondition();
        status = currProgress < targetValue ? QuestStatus.InProgress : QuestStatus.Completed;
        SetRewardsForCurrentGoal();
    }

    public override string ToString() => $"{type} {questID} {subdivisionId}";
}
