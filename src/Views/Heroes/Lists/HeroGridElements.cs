/*
 * Builds the objects of a hero list in code and connects them to an AllHeroesVisuals. HeroGrid is
 * the entry point: it lays out the list area below a bar, then lets FilterBar and PresetPicker add
 * their controls to the same row of tools. FilterBar also creates the hidden drawer, whose buttons
 * are arranged by PlaceInDrawer. Sizes are derived from the width passed in, so the cells keep
 * their shape in lists of other widths.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Characters;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Tooltips;
using Game.Stages;
using Game.StaticData.Icons;
using Game.Widgets.Badges;
using Game.Widgets.Lists;
using Game.Widgets.Toggles;

namespace Game.Heroes.Lists;

public static class HeroGridElements
{
    /// <summary>
    /// BarHeight is where the list area begins. RulesHeight is both the height of the line with the
    /// party rules and its distance above the list area, so its lower edge meets the list's upper
    /// edge.
    /// </summary>
    internal const float BarHeight = 72, RulesHeight = 38;
    const int Presets = 3, DrawerColumns = 3;
    const float DrawerRow = 62, DrawerMargin = 8;

    extension(ISceneElement parent)
    {
        /// Creates a list of this width with the filter bar at its upper edge. bookButton opens the book of heroes and is placed by the screen.
        public AllHeroesVisuals HeroGrid(float width = 690, bool onParchment = false, float bottomPadding = 40, Button? bookButton = null)
        {
            var grid = parent.Child("HeroGrid").FullHeight(width);
            var below = grid.Child("List").Fill(sides: 0, top: BarHeight, bottom: 0);
            if (onParchment) below.SunkField().Fill();
            var list = below.SmartScroll(spacing: 0, AllHeroesRow.Template).Fill(sides: 4, ends: 2);
            list.bottomPadding = bottomPadding;
            // Fills the whole grid and not only the upper edge, because the drawer is a child of
            // it and hangs down over the list.
            var bar = grid.Child("Bar").Fill();
            var tools = bar.Row(spacing: 5).Top(width - 16, 61);
            // The 8 are the margins of 4 on both sides of the scroll above; change them together.
            // At a width of 690, the cells of a row share 682.
            var heroCell = (width - 8) / AllHeroesRow.CELLS_PER_ROW;
            // Row heights are the cell width times the shape's ratio, rounded to whole units. A
            // big cell takes the same total width divided by the smaller or larger number of big
            // cells per row. Without a book button, its badge is null too.
            return grid.Add(new AllHeroesVisuals
            {
                SmartScroll = list,
                listArea = below,
                rowHeight = MathF.Round(heroCell * ListCellElements.HeroShape),
                bigCellRowHeight = MathF.Round(heroCell * AllHeroesRow.CELLS_PER_ROW / AllHeroesRow.BIG_CELLS_PER_ROW * ListCellElements.HeroShape),
                emptyStateText = below.Text("", onParchment ? TextStyles.Quiet(29) : TextStyles.Pale(29)).Wrapped().Top(560, 130, y: 60).Hidden(),
                partyLimitationInfoView = PartyLimitationInfoView.Build(below, onParchment ? TextStyles.Strong(23) : TextStyles.Bright(23))
                    .Top(width, RulesHeight, y: -RulesHeight),
                Filter = FilterBar(bar, tools, width),
                presetPicker = PresetPicker(tools),
                bookOfHeroesButton = bookButton,
                bookOfHeroesBadge = bookButton?.GiftBadge().Object,
            });
        }
    }

    /// Places a button in the drawer of the filter bar. Returns the height that the drawer needs for it.
    internal static float PlaceInDrawer(ISceneElement button, int index)
    {
        // Fills the drawer row by row. Index 4 gives row 1, column 1.
        var (row, column) = Math.DivRem(index, DrawerColumns);
        // Needs a parent whose width is already set. In a drawer 682 wide, a step is (682 - 16) /
        // 3 = 222. The button for index 4 is then 216 by 56 at x = 233, y = 73, and the returned
        // height is 2 * 62 + 16 = 140. Buttons are 6 smaller than their slot and moved by 3, which
        // centers them in it.
        var step = (button.Object.Parent!.Size.X - 2 * DrawerMargin) / DrawerColumns;
        button.TopLeft(step - 6, DrawerRow - 6, x: DrawerMargin + 3 + column * step, y: DrawerMargin + 3 + row * DrawerRow);
        return (row + 1) * DrawerRow + 2 * DrawerMargin;
    }

    static AllHeroesFilter FilterBar(SceneObject bar, ISceneElement tools, float width)
    {
        Toggle[] classes = [.. CharacterClassesExtensions.VALUES.Select(classId =>
            Tool(tools, CharacterClassAndTypeIcons.GetRegularClassIcon(classId), $"{classId}").Named($"Class.{classId}"))];
        var filterToggle = Tool(tools, "filter", "Funnel").Named("AllHeroes.Filter.Title");
        var sort = tools.ActionButton("", Palette.Slate, textSize: 24, icon: "sort").Center(120, 61).Grows();
        var order = tools.IconButton("arrow", Palette.Slate, iconSize: 28).Center(52, 61).Named("AllHeroes.SortType.Reverse");
        (sort.Object.Name, order.Object.Name) = ("Sort", "Direction");
        // Starts 2 above the list area, so no gap shows below the bar. It has no height yet;
        // PlaceInDrawer returns how much a button needs.
        var drawer = bar.DarkPanel().BlockTouches().Top(width - 8, 0, y: BarHeight - 2).Hidden();
        return bar.Add(new AllHeroesFilter
        {
            classToggles = classes,
            filterToggle = filterToggle,
            filterBadge = filterToggle.Badges(),
            sortButton = sort,
            orderButton = order,
            drawer = drawer.Object,
            filterButtons = [.. HeroFilter.ForHeroes.Select((_, index) => FilterButton(drawer, index))],
            clearButton = drawer.ActionButton("AllHeroes.Filter.Clear", Palette.Red, textSize: 24),
            filterSelection = AllHeroesFilterSelection.Create(bar),
        });
    }

    static Toggle Tool(ISceneElement row, string icon, string name)
    {
        var toggle = row.Filter(icon).Center(60, 61);
        toggle.Object.Name = name;
        return toggle;
    }

    static AllHeroesFilterSelectionButton FilterButton(ISceneElement drawer, int index)
    {
        var button = AllHeroesFilterSelectionButton.Create(drawer.Child("Filter"));
        PlaceInDrawer(button, index);
        return button;
    }

    /// <summary>
    /// Builds one panel with three touch areas, rather than three separate buttons. The panel's
    /// picture shows which one is chosen.
    /// </summary>
    static SingleTogglePicker PresetPicker(ISceneElement row)
    {
        var group = new ToggleGroup();
        var pictures = Enumerable.Range(0, Presets).Select(index => new PanelTabs(Presets, index)).ToArray();
        var options = new Toggle[Presets];
        // FindIndex gives -1 while nothing is chosen, and Max turns that into the first picture.
        // The callback reads options, whose entries are null until the loop below has filled them,
        // so it can only run after that.
        var panel = row.Paint("Presets", () => pictures[Math.Max(0, Array.FindIndex(options, static option => option.IsChosen))]).Center(141, 61).Hidden();
        for (var i = 0; i < Presets; i++)
        {
            var area = panel.Child($"Preset{i + 1}").Add(new TouchArea()).Part(i, of: Presets);
            var toggle = options[i] = area.Object.Add(new Toggle { Group = group });
            var label = area.Text($"{i + 1}", TextStyles.OnTab(27, isChosen: false)).Fill();
            toggle.Shown += isChosen => label.Style = TextStyles.OnTab(27, isChosen);
            // Only ever sets the toggle to chosen, so pressing the current preset again doesn't
            // deselect it.
            area.Clickable().Clicked += () => toggle.IsChosen = true;
        }
        return panel.Object.Add(new SingleTogglePicker { Options = options });
    }
}
