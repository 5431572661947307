/*
 * Runs the open calendar screen around one field, shown, which the banner, the picker and the list
 * of days follow. OnEnable creates missing picker buttons and calls ShowToday, which schedules its
 * next run and picks the relevant calendar. Pick refills all three parts, and the list asks for
 * its rows through FillItem. Rewards are collected by a click on the current day or when the
 * screen stops.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Rewards;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Widgets.Lists;
using Infrastructure.Clocks;
using Infrastructure.Wiring;

namespace Game.DailyCalendar;

/// Shows the days of a calendar of daily rewards, and a list of the other calendars. Closing it also collects the day's reward.
public sealed class DailyCalendarView : ModalPopup, IUIControllerViewVoidPayload, ISmartScrollDataProvider
{
    const int PoolSize = 8;

    [Inject] readonly DailyCalendarUtils calendars = null!;
    [Inject] readonly DailyCalendarCollector collector = null!;
    [Inject] readonly RewardDetailsPresenter details = null!;
    [Inject] readonly IEventScheduler scheduler = null!;
    readonly List<CalendarPickerButtonView> buttons = [];
    DailyCalendarData? shown;

    public required DailyCalendarHeroBannerView heroBannerView { get; init; }
    public required SmartScroll list { get; init; }
    public required Scroll picker { get; init; }
    public required TemplateInstantiator<CalendarPickerButtonView> pickerButton { get; init; }

    /// <summary>
    /// Rounds up, so that a partly filled last row counts: 30 tiles at 7 per row give 36 / 7 = 5
    /// rows.
    /// </summary>
    public int ItemCount => shown is null ? 0 : (shown.TilesCount + DailyCalendarData.ITEMS_PER_ROW - 1) / DailyCalendarData.ITEMS_PER_ROW;
    public int PoolSizeForTemplateIndex(int templateIndex) => PoolSize;
    public float GetHeight(int index) => CalendarRowBuilder.TileHeight;

    public void FillItem(int index, SceneObject item, int templateIndex)
    {
        var row = item.Get<DailyCalendarRow>()!;
        row.SetItemsCount(DailyCalendarData.ITEMS_PER_ROW);
        foreach (var (place, tile) in row.Items.Index())
        {
            var day = index * DailyCalendarData.ITEMS_PER_ROW + place;
            tile.Show(day < shown!.TilesCount ? calendars.QueryTile(shown, day) : null);
            // A hidden tile keeps its earlier State, because Show(null) returns before setting it,
            // hence the check of ActiveSelf. Null removes the action of a reused tile, whose click
            // then shows the reward's details.
            tile.SetClickAction(tile is { Object.ActiveSelf: true, State: RewardTierState.Current } ? () => Collect(tile) : null);
        }
    }

    protected override void OnCreate()
    {
        heroBannerView.button.Clicked += () =>
        {
            if (shown?.Tiles.FirstOrDefault(tile => tile.reward.rewardType == RewardType.hero && tile.reward.itemId == shown.HeroBanner?.Hero) is { } tile)
                details.Show(tile.reward, heroBannerView.Object, isFullyGrown: true);
        };
    }

    protected override void OnEnable()
    {
        while (buttons.Count < calendars.Calendars.Count) buttons.Add(pickerButton.Create(picker));
        ShowToday();
        picker.LayOutNow();
        // With 5 buttons, the second calendar gives 1 / 4 = 0.25. The minimum of 1 avoids a
        // division by zero for a single button.
        picker.Normalized = new(calendars.Calendars.Index().FirstOrDefault(each => each.Item == shown).Index / Math.Max(1f, buttons.Count - 1), 0);
    }

    protected override void OnDisable() => scheduler.Reset();

    protected override void OnScreenStop()
    {
        // Uses the relevant calendar and not the shown one, since the player may have picked
        // another.
        if (calendars.RelevantCalendar is { } relevant) collector.TryCollect(relevant);
    }

    /// Updates the calendar of daily rewards now and at each midnight.
    void ShowToday()
    {
        scheduler.Schedule(new(calendars.TimeProvider.Today.AddDays(1), ShowToday));
        if (calendars.RelevantCalendar is { } relevant) Pick(relevant);
    }

    void Pick(DailyCalendarData calendar)
    {
        shown = calendar;
        if (heroBannerView.Object.SetActiveState(calendar.HeroBanner is not null)) heroBannerView.Init(calendar);
        // Passing Pick as the callback makes a click refill every paired button, which moves the
        // ring.
        foreach (var (button, each) in buttons.Zip(calendars.Calendars)) button.Init(each, isSelected: each == calendar, Pick);
        list.Init(this);
        // If the first uncollected tile has the index 16 at 7 per row, it is in row 2 and the list
        // scrolls to row 1, keeping one row above it in view. Rows 0 and 1 need no scrolling, and
        // a fully collected calendar yields 0 and stays at the top.
        if (Enumerable.Range(0, calendar.TilesCount)
            .FirstOrDefault(day => calendars.QueryTile(calendar, day).state != RewardTierState.Collected) / DailyCalendarData.ITEMS_PER_ROW is > 1 and var row)
            list.ScrollToItem(row - 1);
    }

    void Collect(DailyCalendarItem tile)
    {
        if (collector.TryCollect(shown!)) tile.Stamp();
    }
}
