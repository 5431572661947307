using Engine;
using Engine.Building;
using Engine.Input;
using Infrastructure.Logging;
using Infrastructure.Wiring;

namespace Game.Widgets.Lists;

/// A list of any length: only the rows in sight exist, and are used again for those that come.
public sealed class SmartScroll : Component, ILateUpdate
{
    public const float UsualBuffer = 80;
    const int Nothing = -1;
    readonly List<float> itemPositions = [];
    readonly List<Row> rows = [];
    [Inject] readonly SmartScrollItemPoolWrapper.Factory pools = null!;
    SmartScrollItemPoolWrapper[] itemPoolWrappers = [];
    ISmartScrollDataProvider? dataProvider;
    int firstShown, scrollTo = Nothing;
    float? offsetToRestore;
    bool isRefreshPending, shouldResetScroll;

    /// After each look at what has to be seen.
    public event Action? OnUpdateItemsCompleted;

    /// What moves, inside a Viewport.
    public required Scroll ScrollRect { get; init; }
    public required IReadOnlyList<TemplateRef<Component>> itemTemplates { get; init; }

    /// Rows are ready so far above and below the edges.
    public float displayBuffer { get; set; } = UsualBuffer;
    public float itemSpacing { get; init; } = 10;

    /// So many rows at most are filled in one frame.
    public int MostNewRows { get; set; } = int.MaxValue;
    public float TopPadding { get; set; }
    public float bottomPadding { get; set; }
    public float TotalContentHeight { get; private set; }

    float ViewHeight => ScrollRect.Object.Parent!.Size.Y;

    /// Lists with the same id share their rows.
    public void Init(ISmartScrollDataProvider dataProvider, bool shouldRefresh = true, string? itemPoolWrapperId = null)
    {
        this.dataProvider = dataProvider;
        (isRefreshPending, shouldResetScroll) = (false, false);
        if (itemPoolWrappers.Length == 0) OpenPools(dataProvider, itemPoolWrapperId);
        if (shouldRefresh) Refresh(shouldResetScroll: true);
    }

    /// Before the next frame is drawn.
    public void Refresh(bool shouldResetScroll) => (isRefreshPending, this.shouldResetScroll) = (true, this.shouldResetScroll || shouldResetScroll);

    /// Brings an item to the upper edge, as far as the list allows it.
    public void ScrollToItem(int index)
    {
        if (dataProvider is null) VududuzLogger.LogError($"Can't scroll to item {index} - SmartScroll has no data provider.");
        else if (index < 0 || index >= dataProvider.ItemCount) VududuzLogger.LogError($"Invalid index {index} for scrolling.");
        else scrollTo = index;
    }

    /// Back to where it once was, before the next frame is drawn.
    public void Restore(float offset) => offsetToRestore = offset;

    /// From the upper end of the list; -1 where there is no such item.
    public float GetItemPosition(int index) => index >= 0 && index < itemPositions.Count ? itemPositions[index] : -1;

    /// The views of all rows that exist now, from above.
    public void PopulateWithVisible<T>(List<T> result) where T : class
    {
        result.Clear();
        foreach (var row in rows)
            if (row.Item.Get<T>() is { } view) result.Add(view);
    }

    /// Destroys the rows. The next refresh makes new ones.
    public void Clear()
    {
        foreach (var row in rows) row.Pool.Despawn(row.Item);
        foreach (var pool in itemPoolWrappers) pool.Drain();
        rows.Clear();
        itemPositions.Clear();
        (TotalContentHeight, scrollTo) = (0, Nothing);
        ScrollRect.Object.SizeDelta = ScrollRect.Object.SizeDelta with { Y = 0 };
    }

    public void LateUpdate()
    {
        if (dataProvider is null) return;
        if (isRefreshPending || dataProvider.ItemCount < itemPositions.Count) Measure(dataProvider);
        if (scrollTo != Nothing) JumpToItem(dataProvider);
        if (offsetToRestore is { } offset) MoveTo(Within(offset));
        offsetToRestore = null;
        if (itemPositions.Count == 0) return;
        UpdateItems(dataProvider);
        OnUpdateItemsCompleted?.Invoke();
    }

    protected override void OnDestroy()
    {
        foreach (var pool in itemPoolWrappers) pool.Emptied -= rows.Clear;
    }

    void OpenPools(ISmartScrollDataProvider data, string? id)
    {
        itemPoolWrappers = [.. itemTemplates.Select((template, kind) => pools.GetOrCreate(template, data.PoolSizeForTemplateIndex(kind), id, kind))];
        foreach (var pool in itemPoolWrappers) pool.Emptied += rows.Clear;
    }

    void Measure(ISmartScrollDataProvider data)
    {
        foreach (var pool in itemPoolWrappers) pool.DespawnAll();
        if (shouldResetScroll) MoveTo(0);
        (isRefreshPending, shouldResetScroll) = (false, false);
        itemPositions.Clear();
        var total = TopPadding;
        for (var i = 0; i < data.ItemCount; i++)
        {
            itemPositions.Add(total);
            total += data.GetHeight(i) + itemSpacing;
        }
        TotalContentHeight = Math.Max(0, total + bottomPadding - itemSpacing);
        ScrollRect.Object.SizeDelta = ScrollRect.Object.SizeDelta with { Y = TotalContentHeight };
    }

    void JumpToItem(ISmartScrollDataProvider data)
    {
        if (scrollTo >= itemPositions.Count && scrollTo < data.ItemCount) Measure(data);
        if (scrollTo < itemPositions.Count) MoveTo(Within(itemPositions[scrollTo] - TopPadding));
        scrollTo = Nothing;
    }

    float Within(float offset) => Math.Clamp(offset, 0, Math.Max(TotalContentHeight - ViewHeight, 0));

    void MoveTo(float offset) => ScrollRect.Put(ScrollRect.Object.Position with { Y = offset });

    /// What a new row shows may end others; they go in the next frame.
    void UpdateItems(ISmartScrollDataProvider data)
    {
        var top = Math.Max(ScrollRect.Object.Position.Y, 0);
        var (first, last) = (ItemAt(top - displayBuffer), ItemAt(top + ViewHeight + displayBuffer));
        while (rows.Count > 0 && firstShown < first) Return(0);
        while (rows.Count > 0 && firstShown + rows.Count - 1 > last) Return(rows.Count - 1);
        if (rows.Count == 0) firstShown = first;
        var more = MostNewRows;
        while (firstShown > first && firstShown <= data.ItemCount && more-- > 0) rows.Insert(0, Show(data, --firstShown));
        while (firstShown + rows.Count <= last && firstShown + rows.Count < data.ItemCount && more-- > 0) rows.Add(Show(data, firstShown + rows.Count));
    }

    /// The last one that begins above a height, or the first of all.
    int ItemAt(float height)
    {
        var place = itemPositions.BinarySearch(height);
        return Math.Max(0, place < 0 ? ~place - 1 : place);
    }

    void Return(int place)
    {
        rows[place].Pool.Despawn(rows[place].Item);
        rows.RemoveAt(place);
        if (place == 0) firstShown++;
    }

    Row Show(ISmartScrollDataProvider data, int index)
    {
        var kind = data.TemplateIndexForItemAt(index);
        var item = itemPoolWrappers[kind].Spawn(ScrollRect.Object);
        item.SizeDelta = item.SizeDelta with { Y = data.GetHeight(index) };
        data.FillItem(index, item, kind);
        (item.AnchorMin, item.AnchorMax, item.Pivot) = (item.AnchorMin with { Y = 1 }, item.AnchorMax with { Y = 1 }, item.Pivot with { Y = 1 });
        item.Position = item.Position with { Y = -itemPositions[index] };
        item.Index = index == firstShown ? 0 : ScrollRect.Object.Children.Count - 1;     // drawn and found from above
        item.SetActive(true);
        return new(item, itemPoolWrappers[kind]);
    }

    readonly record struct Row(SceneObject Item, SmartScrollItemPoolWrapper Pool);
}
