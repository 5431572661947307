/*
 * Draws battle boards from small text maps and checks the layout of figures, bars and damage
 * numbers, mostly in stage or world coordinates. FullBoard builds the richest board and Dress
 * covers it with highlights, statuses, predictions and labels, which the tests of visibility and
 * of memory use then share. The tests of fights build smaller maps, let time pass until the labels
 * have found their places, and measure them. PointsAtItsOwner is their common check that a number
 * can be matched to its fighter.
 */
using System.Numerics;
using Engine;
using Game.Art;
using Game.Art.Board;
using Game.Battles.Automation;
using Game.Battles.Board;
using Game.Battles.Map;
using Game.Battles.Visuals;
using Game.Characters.Statuses;
using Game.StaticData;
using Game.Widgets.FloatingLabels;
using SkiaSharp;
using Xunit;

namespace Tests.Battles.Map;

public class BoardPictureTests
{
    /// <summary>
    /// Eight rows of six tiles, from 0,0 to 5,7, followed by lines that place things at x,y. The
    /// five f, and the four e with one big enemy, match the five heroes and five enemies named in
    /// FullBoard, so a change here needs one there.
    /// </summary>
    const string Rich = """
        e....e
        ......
        e....e
        #^^.~~
        ......
        .f..f#
        f.....
        ..f.f.
        big enemies: 2,5
        spikes: 3,4
        tallgrass: 5,1 4,0 5,0
        bridge: 5,3
        ascender: 0,3
        """;

    [Theory]
    [InlineData(.45f, BattleScenery.Woods, "ember")]
    [InlineData(.56f, BattleScenery.Haunted, null)]
    [InlineData(.75f, BattleScenery.Tainted, "ember")]
    public void Everything_on_a_board_is_seen_between_the_top_and_the_bottom_of_the_HUD(float aspect, BattleScenery scenery, string? dragon)
    {
        using var board = FullBoard(aspect, scenery, dragon);
        board.Game.SavePicture($"Board-{scenery}");

        var (stage, covered) = (board.Game.Host.Stage, board.Visuals.CameraController.Covered);
        // Takes the foot and the top of each figure and the middles of two opposite corner tiles.
        // If these are in view, so is what lies between them.
        var points = board.Visuals.DrawnCharacters.SelectMany(drawn => new[] { board.PointOn(drawn.Key, 0), board.PointOn(drawn.Key, drawn.Value.Height) })
            .Concat([board.Visuals.PointOf(new(0, 0)), board.Visuals.PointOf(new(5, 7))]);
        Assert.All(points, point =>
        {
            // Leaves a margin of 40 at both sides; above and below, the limits are the parts that
            // the HUD covers.
            Assert.InRange(point.X, 40, stage.Width - 40);
            Assert.InRange(point.Y, covered.Top, stage.Height - covered.Bottom);
        });
    }

    /// The scenery is the key of cached pictures, so it must not change.
    [Fact]
    public void A_battle_leaves_its_place_what_it_was()
    {
        // The hash is taken before the board is built and compared with that of the same object
        // afterwards.
        var (place, before) = (Scenery.Of(BattleScenery.IronCity), Scenery.Of(BattleScenery.IronCity).GetHashCode());
        using var board = FullBoard(.45f, BattleScenery.IronCity, dragon: null);
        Assert.Equal(before, place.GetHashCode());
    }

    [Fact]
    public void In_a_melee_every_bar_lies_on_its_fighters_tile_and_below_the_face_before_it()
    {
        using var board = new ShownBoard("......\n......\n......\neeeee.\nfffff.\n......\n......\n......",
            ["aldric", "kaya", "seraphine", "ambrose", "zizra"], ["gorm", "rattler", "bonebow", "cinder", "gorm"]);
        var statuses = DataLoader.gamesStaticData.CharacterStatusesBaseData.StatusesBase.Values.Where(status => !status.IsTechnicalStatus).ToArray();
        // Numbers run from 0 to 9, friends first, and give each fighter a different mix of wounds,
        // shields and statuses.
        foreach (var (number, fighter) in board.Friends.Concat(board.Enemies).Index())
        {
            // Fighter 0 loses nothing and fighter 9 loses 9/11, so the bars differ in length and
            // nobody dies.
            fighter.CurrHealth -= fighter.CurrHealth * number / 11;
            if (number % 4 == 0) fighter.CurrShields = 120;
            // Fighter 4 gets four statuses from index 12 on, fighter 6 gets none. Should the list
            // run out, Take simply returns fewer.
            foreach (var status in statuses.Skip(number * 3).Take(number % 6)) fighter.ContextData.AddStatus(status, new() { duration = 2 }, true, true);
        }
        board.Run(seconds: 2);
        board.Game.SavePicture("Board-melee");

        Assert.All(board.Visuals.DrawnCharacters, drawn =>
        {
            var bar = drawn.Value.uiOverlay;
            // The bar's origin is its middle, so half the size either way gives the corners.
            var (from, to) = (bar.ToWorld(bar.Object.Size / -2), bar.ToWorld(bar.Object.Size / 2));
            // The rectangle is made smaller by 1 on each side, so a bar that just touches a face
            // passes.
            Assert.DoesNotContain(board.Visuals.Faces, SKRect.Inflate(new(from.X, from.Y, to.X, to.Y), -1, -1).IntersectsWith);
            var point = bar.PointAt(bar.ToWorld(new(0, 0)));
            Assert.Equal(board.TileOf(drawn.Key), board.Visuals.GetTilePosition(point));
            Assert.InRange(BoardLayout.TileSize.Y + bar.Object.Position.Y - bar.Object.Size.Y / 2, drawn.Value.Height * .7f, BoardLayout.TileSize.Y);
        });
    }

    /// All are hit at once, and some also get a text.
    [Fact]
    public void In_a_melee_each_number_stands_at_its_own_fighter_and_beside_the_others()
    {
        using var board = new ShownBoard("......\n......\n......\neeeee.\nfffff.\n......\n......\n......",
            ["aldric", "kaya", "seraphine", "ambrose", "zizra"], ["gorm", "rattler", "bonebow", "cinder", "gorm"]);
        foreach (var (number, fighter) in board.Friends.Concat(board.Enemies).Index())
        {
            // The amounts go from 87 to 1374 and are all different, which covers two to four
            // digits.
            board.Visuals.AnimateCharacterLabel(fighter, number % 3 == 0 ? HeroBattleLabelType.Critical : HeroBattleLabelType.Damage, 87 + 143 * number);
            if (number % 4 == 1) board.Visuals.AnimateCharacterLabel(fighter, HeroBattleLabelType.Blocked);
        }
        board.Run(seconds: .2);
        board.Game.SavePicture("Board-blows");

        // Leaves out the texts without digits, so one number for each of the ten fighters remains.
        var numbers = board.Visuals.Object.GetAll<FloatingLabel>(includeInactive: false).Where(label => label.textLabel.PlainText.Any(char.IsDigit)).ToArray();
        Assert.Equal(10, numbers.Length);
        var places = numbers.Select(number =>
        {
            var (middle, owner) = (number.textLabel.GetCenterWorldPoint(), number.Object.GetInParents<HeroVisuals>()!);
            var delta = middle - owner.WorldPosition;
            Assert.InRange(delta.X, -BoardLayout.TileSize.X / 2, BoardLayout.TileSize.X / 2);
            Assert.InRange(delta.Y, owner.Height / 2, owner.Height + BoardLayout.TileSize.Y);
            // A box of 80 by 36 around the middle stands for the room a number takes, whatever its
            // digits.
            return SKRect.Create(middle.X - 40, middle.Y - 18, 80, 36);
        }).ToArray();
        // A box always intersects itself, so exactly one hit means that it overlaps no other.
        Assert.All(places, place => Assert.Single(places, place.IntersectsWith));
        Assert.All(numbers, number => PointsAtItsOwner(board, number));
    }

    [Fact]
    public void In_a_column_a_number_moves_aside_and_points_at_whom_it_concerns()
    {
        using var board = new ShownBoard("......\n......\n.e....\n.e....\n.e....\n.f....\n.f....\n......", enemies: ["gorm", "rattler", "bonebow"]);
        // Both have a neighbour directly above and below in the column. The different amounts let
        // each label be found by its text.
        foreach (var (number, struck) in new[] { board.Friends[1], board.Enemies[1] }.Index())
        {
            board.Visuals.AnimateCharacterLabel(struck, HeroBattleLabelType.Damage, 4024 + number);
            board.Run(seconds: .3);
            board.Game.SavePicture($"Board-column{number}");
            var label = board.Visuals.Object.GetAll<FloatingLabel>(includeInactive: false).Single(label => label.textLabel.PlainText == $"{4024 + number}");
            // At least 20 to the side, so it has moved, but not beyond the fighter's own tile.
            Assert.InRange(Math.Abs(label.textLabel.GetCenterWorldPoint().X - board[struck].WorldPosition.X), 20, BoardLayout.TileSize.X / 2);
            PointsAtItsOwner(board, label);
        }
    }

    /// The first number is still above him, and another character above that.
    [Fact]
    public void The_second_number_stands_beside_its_fighter_and_points_at_him()
    {
        using var board = new ShownBoard("......\n......\n......\n.....f\n......\n.....e\n......\n......", ["seraphine"], ["gorm"]);
        var struck = board.Enemies[0];
        // Both numbers appear without time passing between them, so the second can't use the place
        // of the first.
        foreach (var damage in (int[])[1584, 1586]) board.Visuals.AnimateCharacterLabel(struck, HeroBattleLabelType.Damage, damage);
        board.Run(seconds: .3);
        board.Game.SavePicture("Board-beside-number");
        var label = board.Visuals.Object.GetAll<FloatingLabel>(includeInactive: false).Single(label => label.textLabel.PlainText == "1586");
        // Between the foot and the top of the figure means beside the fighter, not above.
        Assert.InRange(label.textLabel.GetCenterWorldPoint().Y - board[struck].WorldPosition.Y, 0, board[struck].Height);
        PointsAtItsOwner(board, label);
    }

    static void PointsAtItsOwner(ShownBoard board, FloatingLabel label)
    {
        Assert.True(label.tip.Object.IsActive);
        // Extends the tip by twice its height to see where it leads; the face nearest to that
        // point must be the owner's.
        var end = label.tip.ToWorld(new(0, -2 * label.tip.Object.Size.Y));
        Assert.Equal(label.Object.GetInParents<HeroVisuals>(),
            board.Visuals.DrawnCharacters.Values.MinBy(visuals => Vector2.Distance(end, new(visuals.Face.MidX, visuals.Face.MidY))));
    }

    [Fact]
    public void A_full_board_leaves_no_garbage_while_nothing_new_appears()
    {
        using var board = FullBoard(.45f, BattleScenery.Woods, "ember");
        // Accepts drawing calls without painting pixels, so the drawing code runs in full at
        // little cost.
        using var nowhere = new SKNoDrawCanvas(720, 1600);
        // Lets passing labels from Dress finish, then draws some frames to fill caches before
        // anything is measured.
        board.Run(seconds: 3);
        Frames(10);

        // Garbage from frames would appear in every measurement. That of other threads appears only once.
        Assert.Contains(0, Enumerable.Range(0, 5).Select(_ => Garbage(frames: 100)));

        // The first drawing after a garbage collection allocates 336 bytes. Other tests cause collections, so such frames aren't counted.
        long Garbage(int frames)
        {
            var sum = 0L;
            // Counts only the frames of accepted batches, five at a time, so 100 frames take
            // twenty batches without a collection.
            for (var displayedXp = 0; displayedXp < frames;)
            {
                // Read before the unmeasured frame, so a collection during that frame discards the
                // batch too.
                var collections = GC.CollectionCount(0);
                Frames(1);
                var before = GC.GetAllocatedBytesForCurrentThread();
                Frames(5);
                var garbage = GC.GetAllocatedBytesForCurrentThread() - before;
                if (GC.CollectionCount(0) == collections) (sum, displayedXp) = (sum + garbage, displayedXp + 5);
            }
            return sum;
        }

        void Frames(int count)
        {
            for (var i = 0; i < count; i++)
            {
                // The .0 matters: 1 / 60 in integers is 0, and no time would pass.
                board.Run(seconds: 1 / 60.0);
                board.Game.Host.Stage.Draw(nowhere);
            }
        }
    }

    [Fact]
    public void Every_scenery_has_its_terrain_and_its_props() => Assert.All(Enum.GetValues<BattleScenery>().Select(Scenery.Of), scenery =>
    {
        Assert.Contains(scenery.Terrain, Terrain.All);
        // Empty bounds would mean that there is nothing to draw under this name.
        Assert.All(scenery.Obstacles, name => Assert.False(DrawingLibrary.Prop(name).Bounds.IsEmpty));
    });

    /// <summary>
    /// Uses the map twice, separated by dashes, and returns the board already dressed. The caller
    /// has to dispose it.
    /// </summary>
    static ShownBoard FullBoard(float aspect, BattleScenery scenery, string? dragon)
    {
        var board = new ShownBoard($"{Rich}\n---\n{Rich}", ["aldric", "kaya", "seraphine", "ambrose", "zizra"],
            ["rootmother", "gorm", "rattler", "bonebow", "cinder"], dragon, aspect, scenery);
        Dress(board);
        return board;
    }

    static void Dress(ShownBoard board)
    {
        // Lists 30 tiles row by row from 0,0. Zip stops at the shorter side, so highlight types
        // beyond 30 would not be drawn.
        GridPosition[] free = [.. from y in Enumerable.Range(0, 5) from x in Enumerable.Range(0, 6) select new GridPosition(x, y)];
        foreach (var (type, tile) in Enum.GetValues<BattleTileHighlightType>().Zip(free)) board.Visuals.DrawHighlight(tile, type, 0);

        var statuses = DataLoader.gamesStaticData.CharacterStatusesBaseData.StatusesBase.Values.Where(status => !status.IsTechnicalStatus).ToArray();
        // Covers no status, a few and many: the hero with 4 gets those at index 12 to 15.
        foreach (var (hero, count) in board.Friends.Zip([1, 2, 0, 4, 6]))
            foreach (var status in statuses.Skip(count * 3).Take(count)) hero.ContextData.AddStatus(status, new() { statusLifespan = StatusLifespan.DurationBased, duration = 2 }, true, true);
        board.Friends[0].CurrShields = 120;
        board.Friends[1].CurrHealth /= 3;

        var result = new ActionPredictionResult();
        // Only the first three enemies get a prediction. A share of .2 predicts a loss of 20 to 28
        // percent of the current health, while 1.5 is above 1 and so counts as a sure kill.
        foreach (var (enemy, share) in board.Enemies.Zip([.2f, .4f, 1.5f]))
        {
            var part = result.GetOrCreateTargetResult(enemy);
            (part.minHealthDelta, part.maxHealthDelta, part.isGuaranteedKill) = ((int)(-share * enemy.CurrHealth), (int)(-1.4f * share * enemy.CurrHealth), share > 1);
            board.Visuals.ShowPrediction(board.Friends[0], enemy, result);
        }
        board.Visuals.AnimateCharacterLabel(board.Enemies[4], HeroBattleLabelType.Critical, 486);
        board.Visuals.AnimateCharacterStatusLabel(board.Enemies[4], statuses[0], StatusAdditionResult.Added);
        board.Visuals.ToggleCharacterAppearance(board.Friends[2], isGrayScale: true);
        board.Visuals.ShowTutorialHand(new(3, 2), Game.Tutorials.HandPositions.BottomRight);
        // Short enough for the labels to be still visible in a picture taken right afterwards.
        board.Run(seconds: .15);
    }
}
