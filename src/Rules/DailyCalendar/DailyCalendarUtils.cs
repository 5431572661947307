/*
 * Works out which calendar is current, which of its tiles can be collected and how a tile is
 * displayed. It combines the calendar definitions with the saved progress, which StateOf fetches
 * anew each time, so that answers follow a collection at once. Unlock conditions receive this
 * object and call back into it, for example to ask whether another calendar is completed.
 */
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Players;
using Game.Rewards;
using Game.Shell.Start;
using Infrastructure.Clocks;
using Infrastructure.Content;

namespace Game.DailyCalendar;

/// The state of all calendars with daily rewards. Only one reward can be collected per day, in any calendar.
public sealed class DailyCalendarUtils(
    Rows<DailyCalendarData> calendars, CalendarTileProvider tiles, IGameProgressManager progress, IPlaySessionsCounter sessions, ILocalPlayerProvider players,
    IEpisodeMapLookupService stages, ITimeProvider clock) : IDailyCalendarUtils
{
    public const int NoTile = -1;

    /// All calendars of daily rewards, in the order in which players use them.
    public IReadOnlyList<DailyCalendarData> Calendars { get; } = [.. calendars.Values.OrderBy(calendar => calendar.StartDay)];

    public ITimeProvider TimeProvider => clock;

    /// The first calendar of daily rewards that is unlocked and not completed. If there is none, the last one.
    public DailyCalendarData? RelevantCalendar => Calendars.FirstOrDefault(IsCurrent) ?? Calendars.LastOrDefault();
    public bool IsAnyCalendarReadyToCollect => RelevantCalendar is { } calendar && GetCollectibleRewardTileIndex(calendar) != NoTile;

    /// <summary>
    /// One unlock time is shared by all calendars, which limits the player to one reward per day.
    /// </summary>
    bool NextUnlockTimeElapsed => clock.Now >= progress.GetNextDailyCalendarUnlockTime();

    /// <summary>
    /// A calendar without conditions is unlocked.
    /// </summary>
    public bool IsUnlocked(DailyCalendarData calendar) => calendar.Conditions.All(condition => condition.IsUnlocked(this));
    public bool IsCurrent(DailyCalendarData calendar) => !AreAllRewardsCollected(calendar) && IsUnlocked(calendar);
    /// <summary>
    /// The last index starts at -1, so a calendar of 7 tiles is completed at index 6, and one
    /// without tiles immediately.
    /// </summary>
    public bool AreAllRewardsCollected(DailyCalendarData calendar) => !calendar.IsInfinite && StateOf(calendar).LastCollectedIndex + 1 == calendar.TilesCount;

    /// <summary>
    /// The index must be that of an existing tile. Index 2 with StartDay 1 and DaysOffset 7 is
    /// shown as day 10. After today's collection, the next tile is Locked until the unlock time.
    /// </summary>
    public TileQueryResult QueryTile(DailyCalendarData calendar, int index)
    {
        var (state, tile) = (StateOf(calendar), tiles.Of(calendar)[index]);
        return new(index + calendar.StartDay + state.DaysOffset, tile.reward,
            index <= state.LastCollectedIndex ? RewardTierState.Collected : index == GetCollectibleRewardTileIndex(calendar)
                ? RewardTierState.Current : RewardTierState.Locked, tile.tileType);
    }

    public int GetCollectibleRewardTileIndex(DailyCalendarData calendar) =>
        NextUnlockTimeElapsed && StateOf(calendar).LastCollectedIndex + 1 is var next && next < calendar.TilesCount && IsUnlocked(calendar) ? next : NoTile;

    /// <summary>
    /// Takes the first calendar that is begun but not at its last tile. The cast to int? makes the
    /// result null if there is none.
    /// </summary>
    public int? GetLastCalendarDayCollected() => players.LocalPlayer is null ? null
        : (from calendar in calendars.Values
           let state = StateOf(calendar)
           where state.LastCollectedIndex >= 0 && state.LastCollectedIndex < calendar.TilesCount - 1
           select (int?)(state.LastCollectedIndex + state.DaysOffset + calendar.StartDay)).FirstOrDefault();

    public bool IsPlaySessionGreaterOrEqualTo(int number) => sessions.Count >= number;
    /// <summary>
    /// Without a local player the comparison is with null, and so false.
    /// </summary>
    public bool DidCompleteStages(int stagesCount) =>
        players.LocalPlayer?.data.GetStoryStagesCount(stages, didComplete: true, shouldStageBeUnlocked: false, SagaDifficulty.Normal) >= stagesCount;

    DailyCalendarState StateOf(DailyCalendarData calendar) => progress.GetOrCreateDailyCalendarState(calendar.CalendarID);
}
