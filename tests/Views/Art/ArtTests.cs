/*
 * Draws figures, icons, props, landscapes and boards and checks their pixels, by comparing two
 * drawings with each other or looking for a colour, not by comparing with stored pictures. Single
 * drawings go through Draw, which puts them on a small canvas of their own. Actors and boards need
 * a scene and time, so their tests run a HeadlessHost and take its picture.
 */
using Engine.Building;
using Engine.Platform;
using Game.Art;
using Game.Art.Board;
using Game.Art.Landscapes;
using Infrastructure.Content;
using SkiaSharp;
using Xunit;

namespace Tests.Art;

public class ArtTests
{
    /// <summary>
    /// Adds the creatures by the files in their folder, so a new drawing is tested without a change
    /// here.
    /// </summary>
    static readonly string[] everybody = [.. Cast.Everybody, .. ContentFileReader.Names("drawings/creatures")];

    [Fact]
    public void Everybody_in_the_tables_can_be_drawn()
        => Assert.All(everybody, name => AssertVisible(canvas => Cast.Figure(name).Draw(canvas, hasShadow: false)));

    [Fact]
    public void Every_drawing_can_be_read_and_seen()
    {
        Assert.All(ContentFileReader.Names("drawings/icons"), name => AssertVisible(canvas => DrawingLibrary.Icon(name).Draw(canvas, 3, 1)));
        Assert.All(ContentFileReader.Names("drawings/props"), name => AssertVisible(canvas => DrawingLibrary.Prop(name).Draw(canvas)));
        Assert.All(ContentFileReader.Names("landscapes"), name => AssertVisible(canvas => new LandscapePicture(name).Draw(canvas, new(720, 1600))));
    }

    /// In this landscape, a flag, a tree and a fence are at the list's edge.
    [Fact]
    public void Nothing_in_a_landscape_sticks_out_from_behind_a_list()
    {
        const int edge = 676;
        var yard = new LandscapePicture("recruit-yard");
        // The list covers the right 44 of 720 pixels, a share of about 0.06. Beside its edge, the
        // landscape must look as if it were empty.
        Assert.Equal(BesideEdge(yard with { IsEmpty = true }), BesideEdge(yard with { CoveredShare = 1 - edge / 720f }));
        // Without the covered share something does show at the edge; otherwise the comparison
        // above would prove nothing.
        Assert.NotEqual(BesideEdge(yard with { IsEmpty = true }), BesideEdge(yard));

        static SKColor[] BesideEdge(LandscapePicture land)
        {
            using var picture = Draw(canvas =>
            {
                // Draw has already moved the origin to (200, 300), so the landscape's x of 676
                // lands at 200 and its rows from 200 to 599 are visible. Column 199 is thus the
                // last one before the list.
                canvas.Translate(-edge, -500);
                land.Draw(canvas, new(720, 1600));
            });
            return [.. Enumerable.Range(0, picture.Height).Select(y => picture.GetPixel(199, y))];
        }
    }

    /// The rift has no shadow.
    [Theory]
    [InlineData("aldric")]
    [InlineData("ember")]
    [InlineData("rift")]
    public void A_puppet_looks_like_its_figure(string name)
    {
        var pose = new Pose().Take(FigureMotions.Attack, .42);
        using var figure = Draw(canvas => Cast.Figure(name).Draw(canvas, pose));
        using var puppet = Draw(canvas => new PrerenderedFigure(Cast.Figure(name), density: 1).Draw(canvas, pose));
        // An average over all pixels allows small differences at the edges, but not a limb in
        // another place.
        Assert.InRange(figure.Pixels.Zip(puppet.Pixels, Difference).Average(), 0, 2);
    }

    /// The game finds the eyes and mouths in the drawings by their colours.
    [Theory]
    [InlineData("aldric", true), InlineData("pip", true), InlineData("wolf", false), InlineData("spider", false), InlineData("bat", false)]
    public void Who_is_hurt_closes_his_eyes_and_heroes_cry_out(string name, bool cries)
    {
        var figure = new PrerenderedFigure(Cast.Figure(name), density: 1);
        using var calm = Draw(canvas => figure.Draw(canvas, new Pose()));
        using var blinking = Draw(canvas => figure.Draw(canvas, new Pose { AreEyesClosed = true }));
        using var crying = Draw(canvas => figure.Draw(canvas, new Pose { CriesOut = true }));
        Assert.NotEqual(calm.Pixels, blinking.Pixels);
        // For those who don't cry out, the two pictures must be equal to the pixel.
        Assert.Equal(cries, !calm.Pixels.SequenceEqual(crying.Pixels));
    }

    [Fact]
    public void A_stranger_is_reported_once_and_shows_his_name()
    {
        var game = new HeadlessHost();
        game.Scene.Root.Actor("nobody", height: 200).Center();
        game.Run(seconds: .1);
        // Draws the stranger a first time and drops the picture, so that the second drawing can
        // show that the error isn't reported again.
        game.Picture().Dispose();
        using var picture = game.Picture();
        Assert.Single(game.Errors);
        Assert.Contains(SKColors.Magenta, picture.Pixels);
    }

    [Fact]
    public void A_board_carries_things_and_fighters()
    {
        const float width = 112, height = 104;
        var game = new HeadlessHost();
        game.Scene.Root.Landscape("kingdom");
        var uses = Enum.GetValues<TileHighlightKind>();
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 6; column++)
            {
                // Six columns lie evenly around the middle, from -280 to 280. A negative y goes
                // down, so each row is 104 lower than the one before.
                var tile = game.Scene.Root.Child("Tile").Center(width, height, x: (column - 2.5f) * width, y: -row * height);
                tile.Paint(new Tile(Terrain.All["meadow"], (row + column) % 2 == 0, Lift: row == 0 ? 22 : 0)).Fill();
                // Takes one kind of highlight per column, so the enum needs at least six, and
                // their order decides where the mark of attack lies.
                if (row == 1) tile.Paint(new TileHighlight(uses[column], column % 2 == 1 ? TileHighlightStrength.Chosen : TileHighlightStrength.AtOnce)).Fill();
                if (row == 2 && column < 3) tile.Prop("tall-grass", .75f).Bottom(width, height, y: 20);
                if (row == 2 && column > 2) tile.Actor("gorm", height: 110).Bottom(width, height, y: 20);
            }
        game.Run(seconds: .1);
        using var picture = game.Picture();
        Picture.Save(picture, "Board");
        // Column 1 of row 1 lies 168 left of the middle and 104 below it, which is (192, 904) in a
        // picture of 720 by 1600.
        var attacked = picture.GetPixel(192, 904);
        Assert.True(attacked.Red > attacked.Green + 50, $"no mark of attack on the second tile: {attacked}");
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void An_actor_stands_on_the_lower_edge_of_his_object_and_moves()
    {
        var game = new HeadlessHost();
        // The object is 100 high and its middle is raised by 50, so its lower edge lies at half
        // the picture's height, where the feet belong.
        game.Scene.Root.Child("Aldric").Center(100, 100, y: 50).Add(new Actor("aldric", height: 200));
        game.Run(seconds: .1);
        using var first = game.Picture();
        game.Run(seconds: .5);
        using var second = game.Picture();
        Picture.Save(second, "Actor");
        // The lowest pixel that isn't transparent in the middle column; the check leaves 20 pixels
        // of room below the edge.
        var ground = Enumerable.Range(0, first.Height).Last(y => first.GetPixel(first.Width / 2, y).Alpha > 0);
        Assert.InRange(ground, first.Height / 2, first.Height / 2 + 20);
        Assert.NotEqual(first.Pixels, second.Pixels);
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// Adds up the differences in alpha and green only: alpha 255 and green 100 against 250 and 90
    /// give 15.
    /// </summary>
    static int Difference(SKColor one, SKColor other) => Math.Abs(one.Alpha - other.Alpha) + Math.Abs(one.Green - other.Green);

    static void AssertVisible(Action<SKCanvas> draw)
    {
        using var picture = Draw(draw);
        Assert.True(picture.Pixels.Count(pixel => pixel.Alpha > 0) > 100, "next to nothing can be seen");
    }

    /// <summary>
    /// The origin is in the middle and three quarters down, which leaves 300 pixels above it for a
    /// standing figure. The caller has to dispose of the picture.
    /// </summary>
    static SKBitmap Draw(Action<SKCanvas> draw)
    {
        var picture = new SKBitmap(400, 400);
        using var canvas = new SKCanvas(picture);
        canvas.Translate(200, 300);
        draw(canvas);
        return picture;
    }
}
