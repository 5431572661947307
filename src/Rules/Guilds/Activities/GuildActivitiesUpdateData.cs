using MemoryPack;

namespace Game.Guilds.Activities;

/// The guild tasks that the player has completed today and that aren't reported to the server yet.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class GuildActivitiesUpdateData
{
    [MemoryPackOrder(0)] public bool hasData;
    [MemoryPackOrder(1)] public DateTime dateWithoutTime;
    [MemoryPackOrder(2)] public List<int> completedActivities { get => field ??= []; set; }

    /// The day on which the player completed the guild activities that must still be reported. Null while there is nothing to report.
    [MemoryPackIgnore] public DateTime? DateWithoutTime => hasData ? dateWithoutTime : null;
    [MemoryPackIgnore] public IReadOnlyList<int> CompletedActivities => completedActivities;

    /// Adds a guild task that the player has completed, by its index in the list of the day. The first one of a new day starts a new list.
    public void CompleteActivity(DateTime today, int activityIndex)
    {
        if (!hasData || dateWithoutTime.Ticks != today.Ticks)
        {
            Reset();
            dateWithoutTime = today;
        }
        hasData = true;
        completedActivities.Add(activityIndex);
    }

    /// Removes the guild activities that were reported to the server. Activities completed meanwhile stay.
    public void Forget(DateTime day, IReadOnlyCollection<int> reported)
    {
        if (dateWithoutTime.Ticks != day.Ticks) return;
        completedActivities.RemoveAll(reported.Contains);
        hasData = completedActivities.Count > 0;
    }

    public void Reset()
    {
        hasData = false;
        completedActivities.Clear();
    }
}
