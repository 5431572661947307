/*
 * Tries small scene components one at a time on the root of a fresh HeadlessHost: figures,
 * colours, parallax, sorting, scrolling, safe areas, late sprites, random tiles and locked
 * buttons. A typical test adds a component, runs the host for a moment so that its frame work
 * happens, and then reads positions or states. The class is itself a sprite listener and collects
 * in seen what it is told. Plain and Solid stand in for tiles and sprites that need no content.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Platform;
using Engine.Spare;
using Engine.Tiles;
using Game.Art;
using Game.Kit;
using Game.Spare;
using Game.Widgets.Colors;
using Game.Widgets.Unlocks;
using SkiaSharp;
using Xunit;

namespace Tests.Widgets;

/// Tests for components that scenes can use.
public sealed class ScenePartTests : IAsyncSpriteListener
{
    readonly HeadlessHost game = new();
    readonly List<StaticSprite?> seen = [];

    SceneObject Root => game.Scene.Root;

    void IAsyncSpriteListener.OnSpriteRefreshed(StaticSprite? sprite) => seen.Add(sprite);

    [Fact]
    public void A_figure_has_with_it_what_its_work_and_its_level_ask_for()
    {
        // The things are named 0 to 4. Miner work swaps 0 for 1, and level 2 shows the first two
        // of the three props, 2 and 3, while 4 is hidden. That leaves 1, 2 and 3.
        var things = Enumerable.Range(0, 5).Select(number => Root.Child($"{number}")).ToArray();
        Root.Add(new AvatarMiner { normalObjects = [things[0]], minerObjects = [things[1]] }).UpdateState(isMiner: true);
        Root.Add(new PropManager { propLevels = things[2..] }).SetupForLevel(2);
        things[0].Parent!.Child("Altar").Add(new AltarBeastLoader { beastTemplate = "ember", Height = 50 });
        Assert.Equal(50, Assert.Single(Root.GetAll<Actor>(includeInactive: false)).Object.Size.Y);
        Assert.Equal("1 2 3", string.Join(' ', things.Where(thing => thing.ActiveSelf).Select(thing => thing.Name)));
    }

    [Fact]
    public void Colours_and_seals_are_put_on_together()
    {
        SpriteGraphic Paint() => Root.Paint("Part", (_, _) => { });
        ChestSeal Seal() => Root.Child("Seal").Add(new ChestSeal { SealFrameRenderer = Paint(), FactionRenderer = Paint() });
        // The flames colour parts 0 and 1 orange, then the setter colours 1 and 2. The order
        // matters for part 1, which ends up blue because the setter comes later.
        SpriteGraphic[] parts = [Paint(), Paint(), Paint()];
        var (open, closed) = (Seal(), Seal());
        Root.Add(new BoostFlames { backSprites = parts[..2] }).SetFlamesColor(SKColors.Orange);
        Root.Add(new ImageColorSetter { imageAndColors = [(parts[1], SKColors.Blue), (parts[2], SKColors.Red)] });
        Root.Add(new ModelChest { OpenChestRenderer = Paint(), ClosedChestRenderer = Paint(), OpenChestSeal = open, ClosedChestSeal = closed }).ShowSeal(false);
        Assert.Equal([SKColors.Orange, SKColors.Blue, SKColors.Red], parts.Select(part => part.Tint));
        Assert.Equal((false, false), (open.Object.ActiveSelf, closed.Object.ActiveSelf));
    }

    /// Its objects are 100 wide with gaps of 100, so they repeat after 300.
    [Fact]
    public void A_landscape_passes_by_without_end()
    {
        // A step of 1 at speed 100 moves the hills by 100 a second, which is the distance between
        // two neighbours.
        var layer = Root.Child("Hills").Add(new ParallaxLayer { layerMoveStep = new(1, 0) });
        SceneObject[] hills = [.. Enumerable.Range(0, 3).Select(index => layer.Object.Child("Hill").Center(100, 100, x: index * 100))];
        var landscape = Root.Add(new ParallaxContainer { playerMoveSpeed = 100 });
        for (var second = 1; second <= 3; second++)
        {
            game.Run(seconds: 1);
            // Sorted, because the hills change places: after one second one of them has wrapped
            // round and the same three positions are held by other hills. After three seconds each
            // is back at its own place, so the check after the loop needs no sorting.
            Assert.Equal([0, 100, 200], hills.Select(hill => MathF.Round(hill.Position.X)).Order());
        }
        Assert.Equal([0, 100, 200], hills.Select(hill => MathF.Round(hill.Position.X)));
        landscape.playerMoveSpeed = 0;
        game.Run(seconds: .5);
        Assert.Equal(0, MathF.Round(hills[0].Position.X));
    }

    [Fact]
    public void Clouds_follow_a_hill_by_their_share_and_within_their_limits()
    {
        // The hill's place counts together with its parent's: 60 + 40 = 100. Near goes to 10 + 100
        // * .5 = 60. Far would go to 10 + 100 * .1 = 20, but its upper limit holds it at 15. The
        // hill's height has no effect, since both shares are 0 in y.
        var (hill, near, far) = (Root.Child("Land").Move(x: 60).Child("Hill"), Root.Child("Near").Move(x: 10), Root.Child("Far").Move(x: 10));
        Root.Add(new ParallaxTransform { targetTransform = hill, parallaxObjects = [new(near, new(.5f, 0)), new(far, new(.1f, 0)) { upperLimit = new(15, 0) }] });
        hill.Position = new(40, 40);
        game.Run(seconds: .1);
        Assert.Equal((new Vector2(60, 0), new Vector2(15, 0)), (near.Position, far.Position));
    }

    [Fact]
    public void The_background_of_a_list_moves_slower_than_its_rows()
    {
        var (list, sky) = (Root.Viewport().Center(100, 100).Child("Row").Center(1100, 100).Add(new Scroll { IsHorizontal = true, IsVertical = false }), Root.Child("Sky"));
        Root.Add(new ParallaxScrollRect { scrollRect = list, parallaxObjects = [new(sky, new(.1f, 0))] });
        // The row is 1100 wide in a view of 100, so it scrolls by 1000, and a share of .1 moves
        // the sky by 100. The operands are evaluated from left to right, so the start is measured
        // before the end.
        Assert.Equal(100, SkyAt(0) - SkyAt(1), tolerance: .1f);

        float SkyAt(float place)
        {
            // The sky follows when frames run, so its position must not be read before that.
            list.Normalized = new(place, 0);
            game.Run(seconds: .1);
            return sky.Position.X;
        }
    }

    [Fact]
    public void The_lower_one_stands_before_the_higher_and_one_that_stays_looks_only_once()
    {
        var (walker, tree) = (Root.Child("Walker").Move(y: 20), Root.Child("Tree").Move(y: -10));
        walker.Add(new SortObjectByY());
        tree.Add(new SortObjectByY { isStatic = true });
        // This run must come before the move, as the static tree takes its order here.
        game.Run(seconds: .1);
        Assert.True(tree.Get<Canvas>()!.Order > walker.Get<Canvas>()!.Order);
        (walker.Position, tree.Position) = (new(0, -30), new(0, -50));
        game.Run(seconds: .1);
        // The tree is still the lower one, at -50 against -30, but it keeps the order it got at
        // -10, so the walker now stands before it.
        Assert.True(tree.Get<Canvas>()!.Order < walker.Get<Canvas>()!.Order);
    }

    [Fact]
    public void A_list_is_led_from_one_place_to_the_next()
    {
        var list = Root.Viewport().Center(100, 100).Child("Row").Center(1100, 100).Add(new Scroll { IsHorizontal = true, IsVertical = false });
        var guide = Root.Add(new ScrollRectAnimator { ScrollRect = list });
        guide.ResetRectPosition();
        // The second place waits until the first is reached: after .3 seconds the list is about
        // halfway, and after .7 it is at the end.
        guide.QueueAnimation(.5f);
        guide.QueueAnimation(1);
        game.Run(seconds: .3);
        Assert.InRange(list.Normalized.X, .4f, .6f);
        game.Run(seconds: .4);
        Assert.Equal(1, list.Normalized.X, precision: 2);
        guide.QueueAnimation(.5f);
        // A reset also drops what is queued. Otherwise the list would have left 0 again by the
        // time it is checked.
        guide.ResetRectPosition();
        game.Run(seconds: .4);
        Assert.Equal(0, list.Normalized.X, precision: 2);
        // With a duration of 0 the list is at its goal after the next short run.
        Root.Add(new ScrollRectAnimator { ScrollRect = list, duration = 0 }).QueueAnimation(1);
        game.Run(seconds: .1);
        Assert.Equal(1, list.Normalized.X, precision: 2);
    }

    [Fact]
    public void Some_things_are_made_ready_unseen_and_others_shown_only_once()
    {
        var (unseen, once) = (Root.Child("Unseen"), Root.Child("Once"));
        unseen.Add(new DisableOnStart());
        once.Add(new DestoryOnDisappear());
        game.Run(seconds: .1);
        Assert.Equal((false, true), (unseen.ActiveSelf, once.IsAlive));
        // Hiding is what destroys the object, and it is gone once frames have run.
        once.SetActive(false);
        game.Run(seconds: .1);
        Assert.False(once.IsAlive);
    }

    [Theory]
    [InlineData(SafeAreaEdge.Bottom, 0, 0, 40)]
    [InlineData(SafeAreaEdge.Bottom, 0, 35, 10)]
    [InlineData(SafeAreaEdge.Top, 20, 0, 30)]
    [InlineData(SafeAreaEdge.Top, 100, 0, 40)]
    public void A_sign_keeps_away_from_an_unsafe_edge(SafeAreaEdge edge, float top, float bottom, float y)
    {
        game.Stage.SafeAreaInsets = new(Top: top, Bottom: bottom);
        // At the bottom the inset is taken from the upper offset: 40 - 0 = 40, and 40 - 35 = 5 is
        // raised to 10. At the top it is added to the lower one: 10 + 20 = 30, and 10 + 100 is cut
        // to 40.
        var sign = Root.Child("Sign").Add(new SafeRectOffsetAdjuster { edge = edge, offsetRange = (10, 40) });
        game.Run(seconds: .1);
        Assert.Equal(y, sign.Object.Position.Y);
    }

    [Fact]
    public void A_picture_that_was_asked_for_earlier_comes_too_late()
    {
        var (old, now) = (new Solid(), new Solid());
        var place = new AsyncSpriteProvider();
        var early = place.ResetState();
        // A second reset makes the earlier token stale, so a sprite that arrives with it is
        // ignored.
        var token = place.ResetState();
        place.AddListener(this);
        place.SetSprite(old, early);
        Assert.Empty(seen);
        place.SetSprite(now, token);
        place.RemoveListener(this);
        // A token of -1 is accepted without a reset. The listener is away at this moment and
        // learns of the sprite when it is added again, which makes the second entry in seen.
        place.SetSprite(old, -1);
        place.AddListener(this);
        Assert.Equal((2, true, true), (seen.Count, ReferenceEquals(now, seen[0]), ReferenceEquals(old, seen[1])));
    }

    [Fact]
    public void A_cell_always_shows_the_same_of_its_tiles()
    {
        Plain[] kinds = [new(new(new Solid(), Vector2.One)), new(new(new Solid(), Vector2.One))];
        var grass = new RandomTileBase([.. kinds]);
        var looks = Enumerable.Range(0, 40).Select(x => grass.Look(new(x, 3))).ToArray();
        // Asking again for the same cell must give the very same look, or tiles would change
        // whenever they are drawn anew.
        Assert.All(looks.Index(), cell => Assert.Same(cell.Item, grass.Look(new(cell.Index, 3))));
        // Compared by reference, since the two kinds are built from equal parts. 40 cells are
        // enough here for both kinds to turn up.
        Assert.Equal(2, looks.Distinct(ReferenceEqualityComparer.Instance).Count());
    }

    [Fact]
    public void A_locked_button_stays_and_is_grey()
    {
        var button = Root.ActionButton("Play", Palette.Green).Center(200, 80);
        var view = button.Object.Add(new ActionButtonUnlockableHudElementView(button));
        view.DisableElement();
        // Disabling leaves the button in sight but not interactable, whereas hiding deactivates
        // its object. ShowElement undoes both.
        Assert.Equal((true, false), (button.Object.ActiveSelf, button.Interactable));
        view.HideElement();
        Assert.False(button.Object.ActiveSelf);
        view.ShowElement();
        Assert.Equal((true, true), (button.Object.ActiveSelf, button.Interactable));
    }

    sealed class Plain(TileLook look) : ITile
    {
        public TileLook Look(Cell cell) => look;
    }

    /// <summary>
    /// As a record it is compared by value, so two of them can be equal. Tests that must tell them
    /// apart use references.
    /// </summary>
    sealed record Solid : StaticSprite
    {
        public override void Draw(SKCanvas canvas, Vector2 size) { }
    }
}
