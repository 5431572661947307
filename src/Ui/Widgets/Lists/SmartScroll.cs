using Engine;
using Engine.Building;
using Engine.Input;
using Infrastructure.Logging;
using Infrastructure.Wiring;

namespace Game.Widgets.Lists;

/// A list of any length: only the rows in sight exist, and are used again for those that come. One that is broad enough has two columns:
/// the next row then stands wherever it comes higher.
public sealed class SmartScroll : Component, ILateUpdate, ILayout
{
    public const float UsualBuffer = 80;
    const float TwoColumnsFrom = 1200;
    const int Nothing = -1;

    /// Where each item begins, and where all up to it have ended.
    readonly List<float> itemPositions = [], itemEnds = [];
    readonly List<SceneObject> itemRooms = [];
    readonly List<Row> rows = [];
    [Inject] readonly SmartScrollItemPoolWrapper.Factory pools = null!;
    SmartScrollItemPoolWrapper[] itemPoolWrappers = [];
    ISmartScrollDataProvider? dataProvider;
    SceneObject[] columns = [];
    int firstShown, scrollTo = Nothing;
    float? offsetToRestore;
    bool isRefreshPending, shouldResetScroll, hasTwoColumns;

    /// After each look at what has to be seen.
    public event Action? OnUpdateItemsCompleted;

    /// What moves, inside a Viewport.
    public required Scroll ScrollRect { get; init; }
    public required IReadOnlyList<TemplateInstantiator<Component>> itemTemplates { get; init; }

    /// Rows are ready so far above and below the edges.
    public float displayBuffer { get; set; } = UsualBuffer;
    public float itemSpacing { get; init; } = 10;

    /// So many rows at most are filled in one frame.
    public int MostNewRows { get; set; } = int.MaxValue;
    public float TopPadding { get; set; }
    public float bottomPadding { get; set; }
    public float TotalContentHeight { get; private set; }

    float ViewHeight => ScrollRect.Object.Parent!.Size.Y;
    bool IsBroad => ScrollRect.Object.Parent!.Size.X >= TwoColumnsFrom;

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

    /// Whatever stood at the upper edge stays there when the columns become more or fewer.
    public void LayOut()
    {
        if (dataProvider is null || itemPositions.Count == 0 || IsBroad == hasTwoColumns) return;
        var top = ScrollRect.Object.Position.Y;
        var first = Math.Min(CountUpTo(top + TopPadding, itemEnds), itemPositions.Count - 1);        // a jump leaves the padding above its item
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
        while (rows.Count > 0) Return(rows.Count - 1);            // each comes back to its place, also for whoever points at it
        foreach (var pool in itemPoolWrappers) pool.DespawnAll();
        if (shouldResetScroll) MoveTo(0);
        (isRefreshPending, shouldResetScroll) = (false, false);
        ForgetPlaces();
        hasTwoColumns = IsBroad;
        if (hasTwoColumns && columns.Length == 0) columns = [.. Enumerable.Range(0, 2).Select(place => ScrollRect.Object.Child("Column").Part(place, of: 2))];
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
            itemRooms.Add(isWhole ? ScrollRect.Object : columns[isRight ? 1 : 0]);
        }
        TotalContentHeight = Math.Max(0, Math.Max(left, right) + bottomPadding - itemSpacing);
        ScrollRect.Object.SizeDelta = ScrollRect.Object.SizeDelta with { Y = TotalContentHeight };
    }

    void ForgetPlaces()
    {
        itemPositions.Clear();
        itemEnds.Clear();
        itemRooms.Clear();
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
        var first = Math.Min(CountUpTo(top - displayBuffer, itemEnds), itemPositions.Count - 1);
        var last = Math.Max(0, CountUpTo(top + ViewHeight + displayBuffer, itemPositions) - 1);
        while (rows.Count > 0 && firstShown < first) Return(0);
        while (rows.Count > 0 && firstShown + rows.Count - 1 > last) Return(rows.Count - 1);
        if (rows.Count == 0) firstShown = first;
        var more = MostNewRows;
        while (firstShown > first && firstShown <= data.ItemCount && more-- > 0) rows.Insert(0, Show(data, --firstShown));
        while (firstShown + rows.Count <= last && firstShown + rows.Count < data.ItemCount && more-- > 0) rows.Add(Show(data, firstShown + rows.Count));
    }

    /// How many of these growing heights lie above that one, or on it.
    static int CountUpTo(float height, List<float> heights)
    {
        var count = heights.BinarySearch(height);
        if (count < 0) return ~count;
        while (count < heights.Count && heights[count] == height) count++;
        return count;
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
        var item = itemPoolWrappers[kind].Spawn(itemRooms[index]);
        item.SizeDelta = item.SizeDelta with { Y = data.GetHeight(index) };
        data.FillItem(index, item, kind);
        (item.AnchorMin, item.AnchorMax, item.Pivot) = (item.AnchorMin with { Y = 1 }, item.AnchorMax with { Y = 1 }, item.Pivot with { Y = 1 });
        item.Position = item.Position with { Y = -itemPositions[index] };
        item.Index = index == firstShown ? 0 : itemRooms[index].Children.Count - 1;           // drawn and found from above
        item.SetActive(true);
        return new(item, itemPoolWrappers[kind]);
    }

    readonly record struct Row(SceneObject Item, SmartScrollItemPoolWrapper Pool);
}
