using Engine;
using Engine.Building;

namespace Game.DailyCalendar;

/// Tiles side by side, from the left; they are made when they are first needed.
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
