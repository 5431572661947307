using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Game.Kit;
using Game.Widgets.Lists;
using Game.Wording;
using Infrastructure.Wiring;

namespace Game.Shop;

/// Goods in sections, three side by side. Only the rows in sight exist.
public sealed class ShopItemsTabView : Component, ISmartScrollDataProvider
{
    public const float Width = 672;
    const int Titles = 0, Tiles = 1, TilesInRow = 3;

    [Inject] readonly ShopScreenViewModel viewModel = null!;
    ShopItemsTabViewModel? tab;
    CancellationTokenSource? fading;
    List<(string? Title, ShopItemSingleViewModel[] Items)> rows = [];

    public required SmartScroll list { get; init; }
    public required Group light { get; init; }

    public float ScrollPosition => list.ScrollRect.Object.Position.Y;
    public int ItemCount => rows.Count;

    public static ShopItemsTabView Build(SceneObject root) =>
        root.Add(new ShopItemsTabView { light = root.Add(new Group()), list = root.SmartScroll(spacing: 20, new(TitleRow.Build), new(TilesRow.Build)).Fill() });

    /// Opens at its upper edge, or at what the player has come for.
    public void Show(ShopItemsTabViewModel newTab, ShopScreenState wanted)
    {
        tab = newTab;
        var focus = Read(wanted);
        if (list.TopPadding == 0) (list.TopPadding, list.bottomPadding) = (20, 130);
        list.Init(this);
        light.Alpha = 0;
        AnimationUtils.StartFade(light, 1, GameConsts.General.FADE_SHOP_SECTION_INTO_VIEW_DELAY_SECONDS, ref fading);
        if (focus >= 0) list.ScrollToItem(focus);
        else if (wanted.forcedScrollPosition > 0) list.Restore(wanted.forcedScrollPosition);
    }

    /// Stays where it is.
    public void Refresh()
    {
        if (tab is null) return;
        Read(new());
        list.Refresh(shouldResetScroll: false);
    }

    public int TemplateIndexForItemAt(int index) => rows[index].Title is null ? Tiles : Titles;
    public int PoolSizeForTemplateIndex(int templateIndex) => 5;
    public float GetHeight(int index) => rows[index].Title is null ? ShopItemTile.Height : 50;

    public void FillItem(int index, SceneObject item, int templateIndex)
    {
        if (templateIndex == Titles) item.Get<TitleRow>()!.Show(rows[index].Title!);
        else item.Get<TilesRow>()!.Show(rows[index].Items);
    }

    /// Returns the row that is wanted, or -1.
    int Read(ShopScreenState wanted)
    {
        rows = [];
        var focus = -1;
        foreach (var section in tab!.GetSections())
        {
            if (focus < 0 && ShopScreenViewModel.IsWanted(section, wanted)) focus = rows.Count;
            if (section.Title != "") rows.Add((section.Title, []));
            foreach (var items in section.Items.Chunk(TilesInRow))
            {
                if (focus < 0 && items.Any(item => viewModel.IsWanted(item, wanted))) focus = rows.Count;
                rows.Add((null, items));
            }
        }
        return focus;
    }

    sealed class TitleRow : Component
    {
        public static TitleRow Build(SceneObject root) => root.Top(Width, 50).Add(new TitleRow());

        public void Show(string title)
        {
            Object.Clear();
            Object.SectionTitle(title, Width).Top();
        }
    }

    sealed class TilesRow : Component
    {
        public required ShopItemTile[] tiles { get; init; }

        public static TilesRow Build(SceneObject root)
        {
            var row = root.Top(Width, ShopItemTile.Height);
            return row.Add(new TilesRow { tiles = [.. Enumerable.Range(0, TilesInRow).Select(place => ShopItemTile.Build(row.Child("Tile")).TopLeft(x: place * (ShopItemTile.Width + 19.5f)))] });
        }

        public void Show(ShopItemSingleViewModel[] items)
        {
            foreach (var (place, tile) in tiles.Index())
            {
                tile.Object.SetActive(place < items.Length);
                if (place < items.Length) tile.Show(items[place]);
            }
        }
    }
}
