/*
 * Fills one button of the calendar picker from a calendar: a reward cell, a ring around it and a
 * label with the day. Build creates the parts once, and Init sets them anew on each call, so the
 * same button can be filled again. A click only hands the calendar to the pick callback; the ring
 * follows when the owner calls Init again with a new isSelected.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;
using Game.Rewards;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.DailyCalendar;

/// A button that selects one of the calendars with daily rewards. Shows the calendar's last reward and its day.
public sealed class CalendarPickerButtonView : Component
{
    public const float CellSize = 104;

    [Inject] readonly DailyCalendarUtils calendars = null!;

    public required RewardCell rewardCell { get; init; }
    public required Label calendarName { get; init; }
    public required SpriteGraphic highlightingFrame { get; init; }

    public static CalendarPickerButtonView Build(SceneObject root)
    {
        root.Center(CellSize + 12, CellSize + 46);
        var cell = root.EmptyRewardCell(CellSize).Top(CellSize, CellSize, y: 6);
        return root.Add(new CalendarPickerButtonView
        {
            rewardCell = cell,
            highlightingFrame = root.ChosenRing().Top(CellSize, CellSize, y: 6),
            calendarName = root.Text("", TextStyles.Strong(23)).AutoSize(14).Bottom(CellSize + 12, 32),
        });
    }

    public void Init(DailyCalendarData calendar, bool isSelected, Action<DailyCalendarData> pick)
    {
        // Tiles are counted from 0, so the last of 28 tiles has the index 27.
        var last = calendars.QueryTile(calendar, calendar.TilesCount - 1);
        rewardCell.LoadReward(last.reward, new()
        {
            shouldShowCollectedOverlay = calendars.AreAllRewardsCollected(calendar),
            onRewardClickedAction = _ =>
            {
                pick(calendar);
                return true;
            },
        });
        // An infinite calendar with a StartDay of 29 shows "29+" as its day, a finite one the day
        // of its last tile.
        calendarName.Text = "DailyCalendar.Day".Translate(("day", calendar.IsInfinite ? $"{calendar.StartDay}+" : $"{last.day}"));
        highlightingFrame.Object.SetActive(isSelected);
    }
}
