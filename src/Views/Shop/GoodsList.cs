using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Game.Kit;
using Game.Widgets.Lists;
using Game.Wording;

namespace Game.Shop;

/// A list of products in sections, with three in a row. Only visible rows are created.
public sealed class GoodsList : Component, ISmartScrollDataProvider
{
    public const float Width = 672;

    /// The distance between the left edges of two shop rows that are side by side.
    public const float Step = Width + Gap;
    internal const int TilesInRow = 3;
    const float Gap = 19.5f;
    const int Titles = 0, Tiles = 1;

    CancellationTokenSource? fading;
    List<(string? Title, ShopItemSingleViewModel[] Items, int Section)> rows = [];
    double opened;

    public required SmartScroll list { get; init; }
    public required Group light { get; init; }

    /// True if the sections of the shop's list appear one after another. Otherwise, or if the list opens at a specific section, all appear at once.
    public bool FadesInBySection { get; init; }

    public float ScrollPosition => list.ScrollRect.Object.Position.Y;
    public int ItemCount => rows.Count;

    public static GoodsList Build(SceneObject root, bool comesBySection = false) => root.Add(new GoodsList
    {
        light = root.Add(new Group()),
        list = root.SmartScroll(spacing: 20, new(TitleRow.Build), new(TilesRow.Build)).Fill(),
        FadesInBySection = comesBySection,
    });

    /// Shows the products. Scrolls to the first wanted section or product, otherwise to `position`.
    public void Show(IReadOnlyList<ShopItemsTabViewModel.Section> sections, Predicate<ShopItemsTabViewModel.Section> isSectionWanted,
        Predicate<ShopItemSingleViewModel>? isItemWanted = null, float position = 0)
    {
        var focus = Read(sections, isSectionWanted, isItemWanted);
        if (list.TopPadding == 0) (list.TopPadding, list.bottomPadding) = (20, 170);
        list.Init(this);
        opened = FadesInBySection && focus < 0 ? Loop.UnscaledTime : 0;
        if (opened > 0) return;
        light.Alpha = 0;
        AnimationUtils.StartFade(light, 1, GameConsts.General.FADE_SHOP_SECTION_INTO_VIEW_DELAY_SECONDS, ref fading);
        if (focus >= 0) list.ScrollToItem(focus);
        else if (position > 0) list.Restore(position);
    }

    /// Updates the products of the shop's tab without scrolling.
    public void Refresh(IReadOnlyList<ShopItemsTabViewModel.Section> sections)
    {
        Read(sections, _ => false, null);
        list.Refresh(shouldResetScroll: false);
    }

    public int TemplateIndexForItemAt(int index) => rows[index].Title is null ? Tiles : Titles;
    public int PoolSizeForTemplateIndex(int templateIndex) => 5;
    public float GetHeight(int index) => rows[index].Title is null ? ShopItemSingleView.Height : 50;

    public bool TakesWholeLine(int index) => rows[index].Title is not null;

    public void FillItem(int index, SceneObject item, int templateIndex)
    {
        if (templateIndex == Titles) item.Get<TitleRow>()!.Show(rows[index].Title!);
        else item.Get<TilesRow>()!.Show(rows[index].Items);
        if (FadesInBySection) (item.Get<Turn>() ?? item.Add(new Turn { light = item.Add(new Group()) })).ComeAt(opened + rows[index].Section * Turn.Seconds);
    }

    /// Converts the sections of a shop tab into rows of the list. Returns the index of the first row with a wanted section or item, or -1 if there is none.
    int Read(IReadOnlyList<ShopItemsTabViewModel.Section> sections,
        Predicate<ShopItemsTabViewModel.Section> isSectionWanted, Predicate<ShopItemSingleViewModel>? isItemWanted)
    {
        rows = [];
        var focus = -1;
        foreach (var (index, section) in sections.Index())
        {
            if (focus < 0 && isSectionWanted(section)) focus = rows.Count;
            if (section.Title != "") rows.Add((section.Title, [], index));
            foreach (var items in section.Items.Chunk(TilesInRow))
            {
                if (focus < 0 && isItemWanted is not null && Array.Exists(items, isItemWanted)) focus = rows.Count;
                rows.Add((null, items, index));
            }
        }
        return focus;
    }

    /// Keeps a row of the shop's list invisible until its section appears. The sections appear one after another.
    sealed class Turn : Component, IUpdate
    {
        public const float Seconds = GameConsts.General.FADE_SHOP_SECTION_INTO_VIEW_DELAY_SECONDS;

        double start;

        public required Group light { get; init; }

        public void ComeAt(double time)
        {
            (start, light.Enabled) = (time, true);
            Update();
        }

        public void Update()
        {
            if (!light.Enabled) return;
            light.Alpha = (float)Math.Clamp((Loop.UnscaledTime - start) / Seconds, 0, 1);
            light.Enabled = light.Alpha < 1;
        }
    }

    sealed class TitleRow : Component
    {
        public static TitleRow Build(SceneObject root) => root.DockTop(50).Add(new TitleRow());

        public void Show(string title)
        {
            Object.Clear();
            Object.SectionTitle(title, Math.Max(1, MathF.Floor(Object.Size.X / Step)) * Step - Gap).Top();
        }
    }

    internal sealed class TilesRow : Component
    {
        public required ShopItemSingleView[] tiles { get; init; }

        public static TilesRow Build(SceneObject root)
        {
            var row = root.Top(Width, ShopItemSingleView.Height);
            return row.Add(new TilesRow
            {
                tiles = [.. Enumerable.Range(0, TilesInRow)
                .Select(index => ShopItemSingleView.Build(row.Child("Tile")).TopLeft(x: index * (ShopItemSingleView.Width + Gap)))]
            });
        }

        public void Show(ShopItemSingleViewModel[] items)
        {
            foreach (var (index, tile) in tiles.Index())
            {
                tile.Object.SetActive(index < items.Length);
                if (index < items.Length) tile.Show(items[index]);
            }
        }
    }
}
