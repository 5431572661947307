using Engine;
using Engine.Building;

namespace Game.DailyCalendar;

/// A row of tiles for calendar days. The tiles are created when they are needed.
public sealed class DailyCalendarRow : Component
{
    readonly List<DailyCalendarItem> items = [];

    public required TemplateInstantiator<DailyCalendarItem> itemTemplate { get; init; }

    public IReadOnlyList<DailyCalendarItem> Items => items;

    public void SetItemsCount(int count)
    {
        while (items.Count < count) items.Add(itemTemplate.Create(this));
        foreach (var (i, item) in items.Index()) item.Part(i, of: count).Object.SetActive(i < count);
    }
}
