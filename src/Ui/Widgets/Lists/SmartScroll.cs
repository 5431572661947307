using Engine;
using Engine.Building;
using Engine.Input;
using Infrastructure.Logging;
using Infrastructure.Wiring;

namespace Game.Widgets.Lists;

/// A list of any length that only creates the visible rows and reuses them. If it is wide enough, it has two columns; each row is then added to the shorter
/// one.
public sealed class SmartScroll : Component, ILateUpdate, ILayout
{
    public const float UsualBuffer = 80;
    const float TwoColumnsFrom = 1200;
    const int Nothing = -1;

    /// itemPositions contains the upper edge of each item, itemEnds the lowest edge of all items up to it.
    readonly List<float> itemPositions = [], itemEnds = [];
    readonly List<SceneObject> itemParents = [];
    readonly List<Row> rows = [];
    [Inject] readonly SmartScrollItemPoolWrapper.Factory pools = null!;
    SmartScrollItemPoolWrapper[] itemPoolWrappers = [];
    ISmartScrollDataProvider? dataProvider;
    SceneObject[] columns = [];
    int firstShown, scrollTo = Nothing;
    float? offsetToRestore;
    bool isRefreshPending, shouldResetScroll, hasTwoColumns;

    /// Raised whenever the visible rows have been updated.
    public event Action? OnUpdateItemsCompleted;

    /// The scrolling content, which must be within a Viewport.
    public required Scroll ScrollRect { get; init; }
    public required IReadOnlyList<TemplateInstantiator<Component>> itemTemplates { get; init; }

    /// The distance beyond the visible area within which rows are already created.
    public float displayBuffer { get; set; } = UsualBuffer;
    public float itemSpacing { get; init; } = 10;

    /// The maximum number of rows that are filled per frame.
    public int MostNewRows { get; set; } = int.MaxValue;
    public float TopPadding { get; set; }
    public float bottomPadding { get; set; }
    public float TotalContentHeight { get; private set; }

    float ViewHeight => ScrollRect.Object.Parent!.Size.Y;
    bool IsWide => ScrollRect.Object.Parent!.Size.X >= TwoColumnsFrom;

    /// Sets the source of the list's items. Lists with the same itemPoolWrapperId share their rows.
    public void Init(ISmartScrollDataProvider dataProvider, bool shouldRefresh = true, string? itemPoolWrapperId = null)
    {
        this.dataProvider = dataProvider;
        (isRefreshPending, shouldResetScroll) = (false, false);
        if (itemPoolWrappers.Length == 0) OpenPools(dataProvider, itemPoolWrapperId);
        if (shouldRefresh) Refresh(shouldResetScroll: true);
    }

    /// Updates the list before the next frame is drawn.
    public void Refresh(bool shouldResetScroll) => (isRefreshPending, this.shouldResetScroll) = (true, this.shouldResetScroll || shouldResetScroll);

    /// Scrolls the item to the upper edge of the visible area, if the list is long enough.
    public void ScrollToItem(int index)
    {
        if (dataProvider is null) VududuzLogger.LogError($"Can't scroll to item {index} - SmartScroll has no data provider.");
        else if (index < 0 || index >= dataProvider.ItemCount) VududuzLogger.LogError($"Invalid index {index} for scrolling.");
        else scrollTo = index;
    }

    /// Restores a scroll position before the next frame is drawn.
    public void Restore(float offset) => offsetToRestore = offset;

    /// The distance of an item from the upper end of the list. -1 for invalid indices.
    public float GetItemPosition(int index) => index >= 0 && index < itemPositions.Count ? itemPositions[index] : -1;

    /// Fills `result` with the views of all existing rows, from top to bottom.
    public void PopulateWithVisible<T>(List<T> result) where T : class
    {
        result.Clear();
        foreach (var row in rows)
            if (row.Item.Get<T>() is { } view) result.Add(view);
    }

    /// Destroys all rows of this scrolling list. The next refresh creates new ones.
    public void Clear()
    {
        foreach (var row in rows) row.Pool.Despawn(row.Item);
        foreach (var pool in itemPoolWrappers) pool.Drain();
        rows.Clear();
        ForgetPlaces();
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

    /// Keeps the item at the upper edge in place when the number of columns changes.
    public void LayOut()
    {
        if (dataProvider is null || itemPositions.Count == 0 || IsWide == hasTwoColumns) return;
        var top = ScrollRect.Object.Position.Y;
        var first = Math.Min(CountUpTo(top + TopPadding, itemEnds), itemPositions.Count - 1);        // ScrollToItem leaves the padding visible above the item
        var hidden = top - itemPositions[first];
        Measure(dataProvider);
        if (top > 0 && first < itemPositions.Count) MoveTo(Within(itemPositions[first] + hidden));
        LateUpdate();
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
        // all rows are returned, so that each is reused for the same item and references to it stay valid
        while (rows.Count > 0) Return(rows.Count - 1);
        foreach (var pool in itemPoolWrappers) pool.DespawnAll();
        if (shouldResetScroll) MoveTo(0);
        (isRefreshPending, shouldResetScroll) = (false, false);
        ForgetPlaces();
        hasTwoColumns = IsWide;
        if (hasTwoColumns && columns.Length == 0) columns = [.. Enumerable.Range(0, 2).Select(index => ScrollRect.Object.Child("Column").Part(index, of: 2))];
        var (left, right) = (TopPadding, TopPadding);
        for (var i = 0; i < data.ItemCount; i++)
        {
            var (isWhole, isRight) = (!hasTwoColumns || data.TakesWholeLine(i), right < left);
            var position = isWhole ? Math.Max(left, right) : Math.Min(left, right);
            var end = position + data.GetHeight(i) + itemSpacing;
            if (isWhole || isRight) right = end;
            if (isWhole || !isRight) left = end;
            itemPositions.Add(position);
            itemEnds.Add(Math.Max(left, right));
            itemParents.Add(isWhole ? ScrollRect.Object : columns[isRight ? 1 : 0]);
        }
        TotalContentHeight = Math.Max(0, Math.Max(left, right) + bottomPadding - itemSpacing);
        ScrollRect.Object.SizeDelta = ScrollRect.Object.SizeDelta with { Y = TotalContentHeight };
    }

    void ForgetPlaces()
    {
        itemPositions.Clear();
        itemEnds.Clear();
        itemParents.Clear();
    }

    void JumpToItem(ISmartScrollDataProvider data)
    {
        if (scrollTo >= itemPositions.Count && scrollTo < data.ItemCount) Measure(data);
        if (scrollTo < itemPositions.Count) MoveTo(Within(itemPositions[scrollTo] - TopPadding));
        scrollTo = Nothing;
    }

    float Within(float offset) => Math.Clamp(offset, 0, Math.Max(TotalContentHeight - ViewHeight, 0));

    void MoveTo(float offset) => ScrollRect.Put(ScrollRect.Object.Position with { Y = offset });

    /// Removes rows that are no longer visible and fills those that have become visible. If filling a row makes others invisible, they are removed in the
    /// next frame.
    void UpdateItems(ISmartScrollDataProvider data)
    {
        var top = Math.Max(ScrollRect.Object.Position.Y, 0);
        var first = Math.Min(CountUpTo(top - displayBuffer, itemEnds), itemPositions.Count - 1);
        var last = Math.Max(0, CountUpTo(top + ViewHeight + displayBuffer, itemPositions) - 1);
        while (rows.Count > 0 && firstShown < first) Return(0);
        while (rows.Count > 0 && firstShown + rows.Count - 1 > last) Return(rows.Count - 1);
        if (rows.Count == 0) firstShown = first;
        var more = MostNewRows;
        while (firstShown > first && firstShown <= data.ItemCount && more-- > 0) rows.Insert(0, Show(data, --firstShown));
        while (firstShown + rows.Count <= last && firstShown + rows.Count < data.ItemCount && more-- > 0) rows.Add(Show(data, firstShown + rows.Count));
    }

    /// The number of values that are less than or equal to the given one. The list must be sorted.
    static int CountUpTo(float height, List<float> heights)
    {
        var count = heights.BinarySearch(height);
        if (count < 0) return ~count;
        while (count < heights.Count && heights[count] == height) count++;
        return count;
    }

    void Return(int index)
    {
        rows[index].Pool.Despawn(rows[index].Item);
        rows.RemoveAt(index);
        if (index == 0) firstShown++;
    }

    Row Show(ISmartScrollDataProvider data, int index)
    {
        var kind = data.TemplateIndexForItemAt(index);
        var item = itemPoolWrappers[kind].Spawn(itemParents[index]);
        item.SizeDelta = item.SizeDelta with { Y = data.GetHeight(index) };
        data.FillItem(index, item, kind);
        (item.AnchorMin, item.AnchorMax, item.Pivot) = (item.AnchorMin with { Y = 1 }, item.AnchorMax with { Y = 1 }, item.Pivot with { Y = 1 });
        item.Position = item.Position with { Y = -itemPositions[index] };
        item.Index = index == firstShown ? 0 : itemParents[index].Children.Count - 1;           // the index determines the order of drawing and clicks
        item.SetActive(true);
        return new(item, itemPoolWrappers[kind]);
    }

    readonly record struct Row(SceneObject Item, SmartScrollItemPoolWrapper Pool);
}
