/*
 * Checks where layout containers put their children and how large they become. Most tests build a
 * container with boxes of known size under one root and call LayOutNow themselves, because no
 * frame runs there to do it. Heights count upwards, and the table of rooms gives lower left
 * corners measured from the container's own lower left corner.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Engine.Platform;
using Engine.Spare;
using Engine.Typography;
using Game.Kit;
using Xunit;

namespace Tests.Engine;

public class LayoutTests
{
    readonly SceneObject root = new HeadlessHost().Scene.Root;

    /// The left and lower edges of three boxes of 20, 30 and 40 in a container of 200, and the container's size afterwards.
    public static TheoryData<string, Func<SceneObject, Component>, string> Rooms => new()
    {
        { "row", parent => parent.Row(spacing: 5), "50,90 75,85 110,80 200x200" },
        { "padded row at the end", parent => parent.Add(new Row { Align = Align.End, Padding = new(Right: 10) }), "100,90 120,85 150,80 200x200" },
        { "row that fits", parent => parent.Add(new Row { FitsContent = true, Padding = 3 }), "3,90 23,85 53,80 96x200" },
        { "column", parent => parent.Column(spacing: 5, ends: 10), "90,90 85,55 80,10 200x120" },
        { "column in the middle", parent => parent.Add(new Column { Align = Align.Middle, FitsContent = false }), "90,125 85,95 80,55 200x200" },
        { "grid", parent => parent.Grid(columns: 2, spacing: 4), "0,24 24,14 0,-20 200x44" },
        { "grid in the middle", parent => parent.Add(new Grid { Columns = 2, Align = Align.Middle, Padding = new(Top: 6) }), "80,20 100,10 80,-20 200x46" },
        { "snake", parent => parent.Add(new Grid { Columns = 2, IsSnake = true }), "0,20 20,10 20,-20 200x40" },
        { "straight curve", parent => parent.Add(new CurvedLayoutGroup { ArcAngle = -10, Spacing = 5 }), "50,90 75,85 110,80 200x200" },
        { "half a circle", parent => parent.Add(new CurvedLayoutGroup { AnchorAngleDeg = 180, Spacing = 5 }), "59.7,68 75.2,83.4 105.8,66.9 200x200" },
        { "padded curve at the lower right", parent => parent.Add(new CurvedLayoutGroup { ArcAngle = 0, Align = Align.End, AlignDown = Align.End, Padding = 10 }), "145,0 165,-5 195,-10 200x200" },
    };

    [Theory]
    [InlineData(Stage.MinAspect, false)]
    [InlineData(16 / 9f, true)]
    public void Who_places_things_by_the_width_of_a_list_hears_it_at_first(float aspect, bool isWide)
    {
        // It stays null if the callback is never called, which fails both cases, so even false
        // must really be told.
        bool? heard = null;
        var game = new HeadlessHost(aspect);
        game.Scene.Root.Child("List").ResponsiveWidth(700, onChanged: now => heard = now);
        game.Run(seconds: .1);
        Assert.Equal(isWide, heard);
    }

    [Theory, MemberData(nameof(Rooms))]
    public void Each_room_places_its_things(string what, Func<SceneObject, Component> build, string places)
    {
        var container = build(root.Child("Room").Center(200, 200)).Object.Center(200, 200);
        SceneObject[] boxes = [.. new[] { 20, 30, 40 }.Select(size => container.Child("Box").Center(size, size))];
        // Free takes the badge out of the layout; if it counted, its width of 50 would move the
        // boxes of a centred row.
        container.Child("Badge").Center(50, 50).Free();
        container.LayOutNow();
        var (low, _) = container.Bounds;
        // The row takes 20 + 30 + 40 + 2 × 5 = 100 of 200, so its boxes start at 50, 75 and 110.
        // The first grid steps by 20 + 4, so larger boxes stick out of their cells: the last has
        // its top at 20 and its lower edge at 20 - 40 = -20.
        var corners = boxes.Select(box => box.Bounds.Min - low).Select(corner => FormattableString.Invariant($"{corner.X:0.#},{corner.Y:0.#}"));
        // The name stands on both sides only so that a failure tells which room it was.
        Assert.Equal((what, places), (what, $"{string.Join(' ', corners)} {container.Size.X}x{container.Size.Y}"));
    }

    [Fact]
    public void An_arc_bends_while_it_is_seen()
    {
        var arc = root.Child("Arc").Center(200, 200).Add(new CurvedLayoutGroup());
        SceneObject[] stars = [.. Enumerable.Range(0, 3).Select(_ => arc.Child("Star").Center(20, 20))];
        arc.LayOutNow();
        // By default the first star is higher than the middle one; an angle of 0 puts all three at
        // one height.
        Assert.True(stars[0].Position.Y > stars[1].Position.Y);
        arc.ArcAngle = 0;
        arc.LayOutNow();
        Assert.Single(stars.DistinctBy(star => star.Position.Y));
    }

    [Fact]
    public void What_is_left_goes_to_those_who_grow()
    {
        var row = root.Row(spacing: 10).Center(200, 50);
        var (icon, name, bar) = (row.Child("Icon").Center(30, 30), row.Child("Name").Center(5, 30).Grows(), row.Child("Bar").Center(5, 30).Grows(2));
        row.LayOutNow();
        // The second pass makes sure that widths already grown are not taken for the children's
        // own.
        row.LayOutNow();
        // The icon and two gaps of 10 leave 150 of 200, shared 1 to 2. The widths of 5 set before
        // are not added to the shares.
        Assert.Equal([30, 50, 100], new[] { icon, name, bar }.Select(child => child.Size.X));
    }

    /// The rows of lists are measured before they are visible.
    [Fact]
    public void A_hidden_cell_knows_how_high_its_text_is()
    {
        var cell = root.Column(spacing: 0).Center(300, 0).Hidden();
        var text = cell.Text("The king's army is full. Win a battle with it, or build another camp.", TextStyles.Body(30)).Wrapped().Center(300, 0);
        cell.LayOutNow();
        // The column starts with a height of 0, so what it has now comes from the wrapped text.
        // The range allows for lines that break at different words.
        Assert.InRange(cell.Object.Size.Y, 2 * text.Style.LineHeight, 5 * text.Style.LineHeight);
    }
}
