/*
 * Tests scrolling lists, a column layout for panels, a selection strip and a drop-down on a
 * headless host. Many tests get their list from List(), which feeds it from the shared Rows object
 * and lets it run briefly. They then change rows, width or offset, usually run the host again, and
 * compare positions or the texts from Shown(). Rows also counts the rows built and clicked, which
 * shows whether rows are reused and whether a touch was taken for a click.
 */
using Engine;
using Engine.Building;
using Engine.Content;
using Engine.Platform;
using Engine.Typography;
using Game.Kit;
using Game.Widgets.Lists;
using Xunit;

namespace Tests.Widgets;

public class ListTests
{
    readonly HeadlessHost game = new();
    /// <summary>
    /// xUnit creates the class anew for each case, so these counts and settings start afresh.
    /// </summary>
    readonly Rows rows = new();

    public ListTests() => game.Services.Bind<SmartScrollItemPoolWrapper.Factory>();

    /// Which of 100 rows with a height of 100 exist in a view of 500: the visible ones, and those near them.
    [Theory]
    [InlineData(0, "0 1 2 3 4 5")]
    [InlineData(3000, "26 27 28 29 30 31 32")]
    [InlineData(100_000, "94 95 96 97 98 99")]
    public void Only_rows_in_sight_exist(float offset, string expected)
    {
        var list = List();
        // 100 rows of 100 with 99 gaps of 10 are 10990 high, so the offset 100,000 is cut to
        // 10490. Row 95 reaches from 10450 to 10550 and is partly visible; row 94 ends at 10440
        // and exists only because it is near.
        list.ScrollRect.Object.Position = new(0, Math.Min(offset, list.TotalContentHeight - 500));
        game.Run(seconds: .1);
        Assert.Equal(expected, Shown(list));
        list.ScrollRect.Object.Position = default;
        game.Run(seconds: .1);
        Assert.Equal("0 1 2 3 4 5", Shown(list));
        // Without reuse, the case of 3000 would build 6 + 7 + 6 = 19 rows on the way there and
        // back.
        Assert.InRange(rows.Made, 6, 13);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Rows_may_have_heights_of_their_own()
    {
        (rows.ItemCount, rows.Height) = (3, index => index == 1 ? 50 : 100);
        var list = List();
        // Each row starts 10 below the end of the one before: 0 + 100 + 10 = 110, then 110 + 50 +
        // 10 = 170. An index past the last row gives -1.
        Assert.Equal((0, 110, 170, -1, 270), (list.GetItemPosition(0), list.GetItemPosition(1), list.GetItemPosition(2), list.GetItemPosition(3), list.TotalContentHeight));
        rows.ItemCount = 1;                                       // without informing the list
        game.Run(seconds: .1);
        Assert.Equal("0", Shown(list));
    }

    /// The next row is placed in the shorter column. A row over the full width separates those above and below it. When the list becomes narrow, the row at its
    /// upper edge stays there.
    [Fact]
    public void A_broad_list_has_two_columns()
    {
        (rows.Height, rows.TakesWholeLine) = (index => index == 0 ? 220 : 100, index => index == 4);
        var list = List();
        list.Center(1300, 500);
        game.Run(seconds: .1);
        // Row 0 fills one column down to 220, so rows 1 to 3 go into the other at 0, 110 and 220.
        // That column ends at 320, the lower of the two ends, so the broad row 4 starts at 330,
        // and rows 5 and 6 share the line at 440.
        Assert.Equal([0, 0, 110, 220, 330, 440, 440], Enumerable.Range(0, 7).Select(list.GetItemPosition));
        Assert.Equal("0 1 2 3 4 5 6 7 8", Shown(list));

        list.ScrollToItem(41);
        game.Run(seconds: .1);
        // With two columns row 41 lies at 440 + 18 * 110 = 2420, with one at 230 + 40 * 110 =
        // 4630. The offset must therefore change to keep the row at the upper edge.
        list.Center(400, 500);
        game.Run(seconds: .1);
        Assert.Equal(list.GetItemPosition(41), list.ScrollRect.Object.Position.Y);
        Assert.StartsWith("40 41 42", Shown(list), StringComparison.Ordinal);
    }

    /// A page can scroll to an item before its first layout.
    [Fact]
    public void A_list_that_becomes_broad_still_shows_the_item_to_which_it_jumped()
    {
        var list = List();
        list.TopPadding = 20;
        list.Refresh(shouldResetScroll: true);
        list.ScrollToItem(3);
        game.Run(seconds: .1);
        list.Center(1300, 500);
        game.Run(seconds: .1);
        Assert.Equal(list.GetItemPosition(3) - 20, list.ScrollRect.Object.Position.Y);
    }

    /// The first and the third of six rows are titles, which take the full width, and so does a single row between them.
    [Theory]
    [InlineData(200, "0,0 0,110 0,220 0,330 0,440 0,550")]
    [InlineData(300, "0,0 0,110 0,220 -55,330 55,330 -55,440")]
    public void A_title_parts_the_panels_above_it_from_those_below(float width, string expected)
    {
        // Two panels need 100 + 10 + 100 = 210, so a width of 200 has one column and 300 has two,
        // centred at -55 and 55. Panel 5 has no partner but keeps its column, unlike panel 1,
        // which stands alone between two titles.
        var list = game.Scene.Root.Child("Panels").Center(width, 0);
        SceneObject[] panels = [.. Enumerable.Range(0, 6).Select(_ => list.Child("Panel").Center(100, 100))];
        list.Add(new PanelColumnsLayout { PanelWidth = 100, Gap = 10, WholeLines = [panels[0], panels[2]] });
        game.Run(seconds: .1);
        Assert.Equal(expected, string.Join(' ', panels.Select(panel => $"{panel.Position.X},{-panel.Position.Y}")));
    }

    /// Also on a page whose width still has to adapt to the window.
    [Theory]
    [InlineData(200)]
    [InlineData(300)]
    public void Each_of_many_panels_can_be_brought_wholly_into_sight(float width)
    {
        for (var index = 0; index < 13; index++)
        {
            var view = game.Scene.Root.Child("Page").Center(400, 300).Viewport().ResponsiveWidth(150, wide: width);
            var list = view.Object.Child("List").Add(new PanelColumnsLayout { PanelWidth = 100, Gap = 10 }).Scrolls();
            SceneObject[] panels = [.. Enumerable.Range(0, 13).Select(_ => list.Object.Child("Panel").Center(100, 90))];
            list.ScrollTo(index);
            game.Run(seconds: .1);
            // The sum is the panel's upper edge relative to that of the view. The view is 300 high
            // and a panel 90, so it is wholly visible from -210 to 0; half a unit is allowed for
            // rounding.
            Assert.InRange(list.Object.Position.Y + panels[index].Position.Y, -210.5f, .5f);
        }
    }

    /// Tutorials point at a row, and the player may be touching it.
    [Fact]
    public void Rows_that_are_filled_anew_stay_where_they_are()
    {
        var list = List();
        SceneObject[] before = [.. list.ScrollRect.Object.Children];
        list.Refresh(shouldResetScroll: false);
        game.Run(seconds: .1);
        Assert.Equal(before, list.ScrollRect.Object.Children);
    }

    [Fact]
    public void What_a_row_shows_may_end_those_below()
    {
        // Filling row 1 cuts the count to 2 while the list is still adding rows. If the list went
        // on with its old count, row 2 would fail the range check in FillItem.
        rows.Filled = index => rows.ItemCount = index == 1 ? 2 : rows.ItemCount;
        Assert.Equal("0 1", Shown(List()));
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(10, .5f)]
    [InlineData(20, 1)]
    public void A_strip_brings_what_is_chosen_to_its_middle(int chosen, float expected)
    {
        var strip = game.Scene.Root.ScrollSelection<int>("").Center(500, 100);
        for (var i = 0; i <= 20; i++) strip.AddItem(Sprites.Find("crown"), i);
        strip.SelectIndex(chosen, focus: true);
        // Item 10 is the middle one of 0 to 20, hence .5. The first and the last can't reach the
        // middle of the strip, so it stops at its ends, 0 and 1.
        Assert.Equal(expected, strip.scrollRect.Normalized.X, tolerance: .01f);
    }

    [Fact]
    public void A_list_jumps_to_an_item_but_never_beyond_its_end()
    {
        var list = List();
        list.ScrollToItem(50);
        game.Run(seconds: .1);
        Assert.Equal(list.GetItemPosition(50), list.ScrollRect.Object.Position.Y);
        list.ScrollToItem(99);
        list.ScrollToItem(100);                                   // an item that doesn't exist
        game.Run(seconds: .1);
        // Row 99 starts at 10890, but the view can't start lower than 10490. The request for row
        // 100 must leave that as it is.
        Assert.Equal(list.TotalContentHeight - 500, list.ScrollRect.Object.Position.Y);
    }

    /// Stopping a scrolling list by a touch doesn't click on a row.
    [Fact]
    public void A_list_flies_on_and_stops_under_the_finger()
    {
        var list = List();
        game.Touches.Down(360, 900);
        // One step of 20 per frame gives the list a speed with which it can fly on after the
        // release.
        for (var y = 900; y > 700; y -= 20)
        {
            game.Touches.Move(360, y);
            game.Run(seconds: 1 / 60.0);
        }
        game.Touches.Up(360, 700);
        var released = list.ScrollRect.Object.Position.Y;
        game.Run(seconds: .2);
        var caught = list.ScrollRect.Object.Position.Y;
        Assert.True(caught > released + 50, $"{released} {caught}");
        // This click lands while the list is flying: it only stops it, so the offset stays and no
        // row counts a click. The same click on the resting list then counts.
        game.Click(360, 800);
        game.Run(seconds: .2);
        Assert.Equal((caught, 0), (list.ScrollRect.Object.Position.Y, rows.Clicks));
        game.Click(360, 800);
        Assert.Equal(1, rows.Clicks);
    }

    [Fact]
    public void A_list_that_jumps_under_the_finger_is_dragged_on_from_there()
    {
        var list = List();
        game.Touches.Down(360, 800);
        game.Touches.Move(360, 780);
        game.Run(seconds: .1);
        list.ScrollToItem(50);
        game.Run(seconds: .1);
        game.Touches.Move(360, 770);
        game.Run(seconds: .1);
        // The finger moves 10 further after the jump, so the offset is that of row 50 plus 10. A
        // drag still measured from its first offset would pull the list back to the top.
        Assert.Equal(list.GetItemPosition(50) + 10, list.ScrollRect.Object.Position.Y, tolerance: 1f);
    }

    [Fact]
    public void Two_lists_share_their_rows()
    {
        var (one, other) = (List("rows"), List("rows"));
        one.Object.SetActive(false);
        Assert.Equal("0 1 2 3 4 5", Shown(other));
        one.Object.SetActive(true);
        game.Run(seconds: .1);
        // Six rows for each list make 12. Hiding a list and showing it again must not build any
        // more.
        Assert.Equal(("0 1 2 3 4 5", "0 1 2 3 4 5", 12), (Shown(one), Shown(other), rows.Made));
    }

    [Fact]
    public void A_list_that_is_cleared_and_filled_in_one_frame_keeps_its_rows()
    {
        var list = List();

        list.Clear();
        list.Refresh(shouldResetScroll: true);
        game.Run(seconds: .1);

        Assert.Equal(6, list.ScrollRect.Object.ActiveChildCount());
    }

    [Fact]
    public void A_long_choice_opens_at_the_chosen_one()
    {
        var choice = game.Scene.Root.DropDown([.. Enumerable.Range(0, 21).Select(number => $"{number}")]).Top(200, 60);
        choice.Chosen = 15;

        choice.Button.Click();

        // Choice 15 lies at 15/20 of the way down, and the value counts from the lower end: 1 -
        // .75 = .25.
        Assert.Equal(.25, choice.Rows.Normalized.Y, tolerance: .01);
    }

    /// <summary>
    /// Returns a list that already has its rows, since it runs the host after Init. Settings of the
    /// rows that matter for the first layout must be made before the call.
    /// </summary>
    SmartScroll List(string? pool = null)
    {
        var list = game.Scene.Root.SmartScroll(spacing: 10, new TemplateInstantiator<Component>(rows.Build)).Center(400, 500);
        list.Init(rows, itemPoolWrapperId: pool);
        game.Run(seconds: .1);
        return list;
    }

    static string Shown(SmartScroll list)
    {
        var labels = new List<Label>();
        list.PopulateWithVisible(labels);
        return string.Join(' ', labels.Select(label => label.Text));
    }

    sealed class Rows : ISmartScrollDataProvider
    {
        public int ItemCount { get; set; } = 100;
        public Func<int, float> Height { get; set; } = _ => 100;
        public Func<int, bool> TakesWholeLine { get; set; } = _ => false;
        public Action<int> Filled { get; set; } = _ => { };
        public int Made { get; private set; }
        public int Clicks { get; private set; }

        public int PoolSizeForTemplateIndex(int templateIndex) => 10;
        public float GetHeight(int index) => Height(index);
        /// <summary>
        /// Implemented explicitly because the class already has a property of this name, and C#
        /// allows no method beside it.
        /// </summary>
        bool ISmartScrollDataProvider.TakesWholeLine(int index) => TakesWholeLine(index);

        public void FillItem(int index, SceneObject item, int templateIndex)
        {
            // Guards every test that uses these rows: a list that asks for a row beyond the
            // current count fails here.
            Assert.InRange(index, 0, ItemCount - 1);
            item.Get<Label>()!.Text = $"{index}";
            Filled(index);
        }

        public Label Build(SceneObject root)
        {
            // Counted on building, not on filling, so a reused row doesn't raise the number.
            Made++;
            root.DockTop(100).Paint("Ground", (_, _) => { }).Fill().Touchable().Clicked += () => Clicks++;
            return root.Add(new Label { Style = TextStyles.Body(30) });
        }
    }
}
