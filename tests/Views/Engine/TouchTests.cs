/*
 * Sends clicks, drags and turns of the wheel to a stage 720 wide and 1600 high, and checks how
 * buttons and lists react. Handlers append words to the list told, so the tests can compare the
 * number and order of events. Things painted later lie above earlier ones at the same place. With
 * FiltersPresses on, a press can be ignored because of what has just changed under it or how
 * recently the last click came, so the seconds between clicks decide many results. Points count y
 * downwards, positions in the scene upwards.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Platform;
using Xunit;

namespace Tests.Engine;

public class TouchTests
{
    readonly HeadlessHost game = new();
    /// <summary>
    /// xUnit creates a new instance of the class for each test case, so the list starts empty and
    /// the stage has no earlier clicks.
    /// </summary>
    readonly List<string> told = [];

    [Fact]
    public void A_locked_stage_takes_no_touches_until_the_last_lock_is_gone()
    {
        game.Scene.Root.Paint("Button", (_, _) => { }).Fill().Touchable().Clicked += () => told.Add("click");
        game.Touches.Down(360, 500);
        game.Run(seconds: .1);
        // The finger is already down when the locks come. Its release must not complete the click
        // either.
        var (one, other) = (game.Touches.Lock(), game.Touches.Lock());
        game.Touches.Up(360, 500);
        one.Dispose();
        // Disposing a lock twice must not release the other one, so the next click still has to be
        // ignored.
        one.Dispose();
        game.Click(360, 500);
        Assert.Empty(told);
        other.Dispose();
        game.Click(360, 500);
        Assert.Equal(["click"], told);
    }

    /// The uncovered button may cost something. After a moment, when the player can have seen it, clicks count again.
    [Fact]
    public void Hasty_clicks_press_nothing_that_the_first_one_has_uncovered()
    {
        game.Touches.FiltersPresses = true;
        game.Scene.Root.Paint("Below", (_, _) => { }).Fill().Touchable().Clicked += () => told.Add("below");
        var above = game.Scene.Root.Paint("Above", (_, _) => { }).Fill().Touchable();
        above.Clicked += () => above.Object.Destroy();
        // The first click destroys "Above". Those after .1, .2 and .3 seconds hit "Below" too
        // early and do nothing.
        for (var i = 0; i < 4; i++) Click(then: .1);
        Assert.Empty(told);
        // These clicks come .4 and .5 seconds after the first one, and exactly one of them counts.
        for (var i = 0; i < 2; i++) Click(then: .1);
        Assert.Equal(["below"], told);
    }

    /// The same key continues a dialog and presses the button below it.
    [Fact]
    public void A_key_that_is_pressed_when_something_has_just_gone_or_come_was_not_meant_for_what_is_there_now()
    {
        game.Touches.FiltersPresses = true;
        var (talk, below, dialog) = (Button("Talk"), Button("Below"), Button("Dialog"));
        dialog.Object.SetActive(false);
        // Asking has no effect on the answer: as long as nothing comes or goes, it stays true.
        foreach (var _ in (int[])[1, 2, 3]) Assert.True(IsMeantFor(talk, after: .1));
        game.Run(seconds: 1);
        talk.Object.Destroy();
        Assert.False(IsMeantFor(below, after: .3));
        // The waits add up, so this is .8 seconds after the button above has gone.
        Assert.True(IsMeantFor(below, after: .5));

        game.Run(seconds: 1);
        dialog.Object.SetActive(true);
        Assert.False(IsMeantFor(dialog, after: .3));
        Assert.True(IsMeantFor(dialog, after: .5));

        // On a busy machine, the key can be pressed before the frame with the next dialog is drawn.
        game.Run(seconds: 1);
        var late = Button("Late");
        // One frame of .8 seconds would be long enough if the time counted from the button's
        // creation. It must count from when the player can see it.
        game.Scene.Loop.Step(.8f);
        Assert.False(IsMeantFor(late, after: 0));

        Button Button(string name) => game.Scene.Root.Paint(name, (_, _) => { }).Fill().Touchable();

        bool IsMeantFor(Button button, double after)
        {
            game.Run(after);
            return game.Keyboard.IsMeantFor(button);
        }
    }

    /// For example when claimed rewards make room for the next ones.
    [Fact]
    public void Whoever_clicks_calmly_through_a_pile_loses_no_click()
    {
        game.Touches.FiltersPresses = true;
        for (var i = 0; i < 6; i++)
        {
            // The variable belongs to one round of the loop, so each handler destroys its own
            // button and uncovers the one below.
            var one = game.Scene.Root.Paint("One", (_, _) => { }).Fill().Touchable();
            one.Clicked += () => told.Add("one");
            one.Clicked += one.Object.Destroy;
        }
        // Half a second between clicks is enough here, although each click uncovers a button that
        // was hidden until then. In the test with hasty clicks, .3 seconds were too short.
        for (var i = 0; i < 6; i++) Click(then: .5);
        Assert.Equal(6, told.Count);
    }

    /// The first click buys one level and offers the next, opens a dialog with a price, or closes what covered one.
    [Theory]
    [InlineData("buys", 2, .15, 1)]
    [InlineData("buys", 2, .5, 2)]
    [InlineData("buys", 6, .15, 2)]
    [InlineData("opens", 2, .15, 0)]
    [InlineData("opens", 2, .5, 1)]
    [InlineData("closes", 2, .15, 0)]
    [InlineData("closes", 2, .5, 1)]
    public void The_second_click_of_a_double_click_never_buys_and_a_calm_one_always_does(string first, int clicks, double every, int bought)
    {
        game.Touches.FiltersPresses = true;
        var below = game.Scene.Root.Paint("Below", (_, _) => { }).Fill().Touchable();
        var upgrade = game.Scene.Root.Paint("Upgrade", (_, _) => { }).Fill().Touchable(new Button { Cost = "gold" });
        upgrade.Clicked += () => told.Add("bought");
        below.Clicked += () => upgrade.Object.SetActive(true);
        // For "opens" the upgrade is hidden at first, so the first click goes to "Below", whose
        // handler shows it. The second click then finds a button with a price that has just come.
        upgrade.Object.SetActive(first != "opens");
        var above = game.Scene.Root.Paint("Above", (_, _) => { }).Fill().Touchable();
        above.Clicked += () => above.Object.SetActive(false);
        // Only for "closes" does this one take the first click, which hides it and uncovers the
        // upgrade.
        above.Object.SetActive(first == "closes");
        // For "buys", two clicks .15 seconds apart buy once, and two that are .5 apart buy twice.
        // Six quick ones take .75 seconds from first to last and buy twice, so quick clicks are
        // held back but not blocked for good.
        for (var i = 0; i < clicks; i++) Click(then: every);
        Assert.Equal(bought, told.Count);
    }

    /// For example after a summon: "Done" is above the button for the next summon, which either stays below it or appears afterwards.
    [Theory]
    [InlineData(.3, false)]
    [InlineData(1, false)]
    [InlineData(.4, true)]
    [InlineData(1, true)]
    public void Whoever_clicks_on_and_on_through_a_show_buys_nothing_behind_it(double every, bool wasThereBefore)
    {
        game.Touches.FiltersPresses = true;
        var summon = game.Scene.Root.Paint("Summon", (_, _) => { }).Fill().Touchable(new Button { Cost = "gold" });
        var show = game.Scene.Root.Paint("Show", (_, _) => { }).Fill().Touchable();
        show.Object.SetActive(false);
        summon.Clicked += () =>
        {
            told.Add("bought");
            show.Object.SetActive(true);
            // Either the button stays active below the show, or it is gone and comes back when the
            // show ends. Both must protect the player in the same way.
            summon.Object.SetActive(wasThereBefore);
        };
        for (var i = 0; i < 12; i++)
        {
            // Click 0 buys and clicks 1 to 4 land on the show. From click 5 on, nothing lies above
            // the button any more, and these seven clicks must not buy.
            if (i == 5)
            {
                show.Object.SetActive(false);
                summon.Object.SetActive(true);
            }
            Click(then: every);
        }
        // The one purchase is that of click 0. With a second between clicks, the button is still
        // on cooldown 7 seconds after the show has ended, so each click must prolong it.
        Assert.Equal((1, true), (told.Count, summon.IsOnCooldown));
        // Together with the wait after the last click, at least 1.7 seconds pass without a click,
        // which is enough to end the cooldown.
        game.Run(seconds: 1.4);
        Assert.False(summon.IsOnCooldown);
        Click(then: .1);
        Assert.Equal(2, told.Count);
    }

    /// On a slow machine, loading can take longer than the filter's pause.
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Whoever_clicks_on_and_on_while_the_stage_is_locked_buys_nothing_afterwards(int clicksBefore)
    {
        game.Touches.FiltersPresses = true;
        game.Scene.Root.Paint("Summon", (_, _) => { }).Fill().Touchable(new Button { Cost = "gold" }).Clicked += () => told.Add("bought");
        var show = game.Scene.Root.Paint("Show", (_, _) => { }).Fill().Touchable();
        for (var i = 0; i < clicksBefore; i++) Click(then: .8);
        // The lock covers only the loop and is released before the show disappears. The ignored
        // clicks still have to count as clicking on and on.
        using (game.Touches.Lock())
            for (var i = 0; i < 5; i++) Click(then: .8);
        show.Object.SetActive(false);
        game.Run(seconds: .5);
        // This click comes 1.3 seconds after the last one on the locked stage and must not buy.
        // The 2 seconds of rest after it make the next one count.
        Click(then: 2);
        Assert.Empty(told);
        Click(then: 1);
        Assert.Single(told);
    }

    /// "Done" is at the same position as the button for the next summon.
    [Fact]
    public void Whoever_looks_at_each_prize_buys_the_next_one_as_soon_as_he_likes()
    {
        game.Touches.FiltersPresses = true;
        var summon = game.Scene.Root.Paint("Summon", (_, _) => { }).Fill().Touchable(new Button { Cost = "gold" });
        var done = game.Scene.Root.Paint("Done", (_, _) => { }).Fill().Touchable();
        done.Object.SetActive(false);
        summon.Clicked += () => done.Object.SetActive(true);
        summon.Clicked += () => told.Add("bought");
        done.Clicked += () => done.Object.SetActive(false);
        for (var i = 0; i < 4; i++)
        {
            // This click buys and brings "Done" on top of the button. The player then looks at the
            // prize for 3 seconds.
            Click(then: 3);
            // This one closes "Done", and half a second later the next round buys again. The long
            // look makes the difference from clicking on and on through a show, where even a
            // second is too short.
            Click(then: .5);
        }
        Assert.Equal(4, told.Count);
    }

    /// For example when the last small glyph is used up and the button then uses a more expensive one, or when only the first one is free.
    [Theory]
    [InlineData("small", 2)]
    [InlineData("small", 1)]
    [InlineData(null, 1)]
    public void Whoever_clicks_on_and_on_pays_no_other_price_at_the_same_place(string? price, int count)
    {
        game.Touches.FiltersPresses = true;
        var button = game.Scene.Root.Paint("Enchant", (_, _) => { }).Fill().Touchable(new Button { Cost = price });
        button.Clicked += () =>
        {
            // The price is recorded before it changes, so the list holds what each purchase really
            // cost.
            told.Add($"{button.Cost}");
            if (told.Count == count) button.Cost = "large";
        };
        // At the same price, clicks a second apart all count: with a count of 2, the first two pay
        // "small". The rest meet the new price and must do nothing.
        for (var i = 0; i < 6; i++) Click(then: 1);
        // Both sides turn the price into text in the same way, so null for a free button compares
        // equal too.
        Assert.Equal(Enumerable.Repeat($"{price}", count), told);
        // Now 1.5 seconds have passed since the last click, and the player may be taken to have
        // seen the new price.
        game.Run(seconds: .5);
        Click(then: .1);
        Assert.Equal("large", told.Last());
    }

    [Fact]
    public void Whoever_clicks_again_because_the_stage_was_locked_is_heard()
    {
        game.Scene.Root.Paint("Left", (_, _) => { }).Part(0, of: 2).Touchable().Clicked += () => told.Add("left");
        game.Scene.Root.Paint("Right", (_, _) => { }).Part(1, of: 2).Touchable().Clicked += () => told.Add("right");
        game.Touches.FiltersPresses = true;
        game.Click(100, 500);
        // This click is lost because of the lock. The one right after it, at the same point, must
        // count, although the filter is on and no time has passed.
        using (game.Touches.Lock()) game.Click(600, 500);
        game.Click(600, 500);
        Assert.Equal(["left", "right"], told);
    }

    /// A press counts although the button moves, or something small moves across it. If a dialog covers everything, or a list is scrolled, it doesn't count.
    [Theory]
    [InlineData(0, 20, 40, "click")]
    [InlineData(0, 20, 2000, "")]
    [InlineData(0, 160, 40, "")]
    [InlineData(70, 20, 40, "")]
    public void A_finger_presses_what_it_came_down_on_whatever_moves(float slipsBy, float movesBy, float coverSize, string expected)
    {
        game.Scene.Root.Paint("Below", (_, _) => { }).Fill().Touchable().Clicked += () => told.Add("below");
        var button = game.Scene.Root.Paint("Button", (_, _) => { }).Center(100, 100).Touchable();
        button.Clicked += () => told.Add("click");
        // The button reaches from 750 to 850, so the finger comes down 5 above its lower edge.
        game.Touches.Down(360, 845);
        game.Run(seconds: .1);
        // Moving up by 20 brings the lower edge to 830, even before it shrinks. The finger at 845
        // is then no longer on the button, and the click must count all the same.
        button.Object.Position += new Vector2(0, movesBy);
        button.Object.Scale = new(.9f);
        // The centre is at height 830, so even the small cover of 40, from 810 to 850, lies under
        // the finger. It must neither take the click nor prevent it, while one of 2000 must
        // prevent it.
        game.Scene.Root.Paint("Cover", (_, _) => { }).Center(coverSize, coverSize, y: -30).Touchable().Clicked += () => told.Add("cover");
        game.Touches.Up(360 + slipsBy, 845);
        game.Run(seconds: .1);
        Assert.Equal(expected, string.Join(' ', told));
    }

    [Fact]
    public void Fingers_go_their_own_ways_and_the_mouse_hovers()
    {
        game.Scene.Root.Paint("Left", (_, _) => { }).Part(0, of: 2).Touchable(new Teller("left", told));
        game.Scene.Root.Paint("Right", (_, _) => { }).Part(1, of: 2).Touchable(new Teller("right", told));
        // Without a finger this is the mouse, which causes "enter left". No "exit" follows, so the
        // touches don't end its hovering.
        game.Touches.Move(100, 500);
        game.Run(seconds: .1);
        game.Touches.Down(100, 500, finger: 1);
        game.Touches.Down(600, 500, finger: 2);
        game.Touches.Move(100, 540, finger: 1);
        game.Run(seconds: .1);
        Assert.Equal([new(100, 540), new Vector2(600, 500)], game.Touches.Fingers.Select(finger => finger.Point));
        game.Touches.Up(100, 540, finger: 1);
        game.Touches.Up(600, 500, finger: 2);
        game.Run(seconds: .1);
        // Moving finger 1 by 40 turns its press into a drag: the press ends first, with False for
        // not being a click, and then the drag starts. Down on the stage is a negative y in the
        // delta. Finger 2 has not moved, so its press ends with True.
        Assert.Equal(
            ["enter left", "down left", "down right", "up left False", "grab left", "drag left <0, -40>", "drop left",
                "up right True"], told);
    }

    /// A horizontal list within a page. The wheel and vertical drags still scroll the page.
    [Fact]
    public void A_shelf_moves_sideways_and_leaves_the_rest_to_its_page()
    {
        var page = game.Scene.Root.Child("Page").Add(new Scroll()).Top(720, 5000).Object;
        var shelf = page.Child("Strip").Top(720, 1600).Child("Shelf").Add(new Scroll { IsHorizontal = true, IsVertical = false, IsTouchTarget = true }).Left(3000, 1600).Object;
        game.Run(seconds: .1);
        var (pageAt, shelfAt) = (page.Position, shelf.Position);

        // The pointer is over the shelf, which can't scroll vertically, so the wheel's turn has to
        // reach the page around it.
        game.Touches.Turn(360, 500, 300);
        game.Run(seconds: .5);
        Assert.NotEqual(pageAt, page.Position);
        Assert.Equal(shelfAt, shelf.Position);

        pageAt = page.Position;
        game.Touches.Down(360, 500);
        // The finger goes 260 to the left but only 10 down, so the drag belongs to the shelf.
        game.Touches.Move(200, 510);
        game.Touches.Move(100, 510);
        game.Run(seconds: .1);
        Assert.NotEqual(shelfAt.X, shelf.Position.X);
    }

    [Fact]
    public void A_list_at_its_end_stays_there_when_its_view_changes()
    {
        var list = game.Scene.Root.Child("View").Fill(sides: 0, ends: 200).Child("List").Add(new Scroll()).Top(300, 5000);
        game.Run(seconds: .1);
        // A Y of 0 is the end of the list.
        list.Normalized = default;
        foreach (var aspect in (float[])[16 / 9f, Stage.MinAspect, 1])
        {
            game.Run(seconds: .1);
            // The view leaves 200 free at its ends, so its height, and with it the place of the
            // list's end, depends on the stage's shape. The frames before and after let the layout
            // settle.
            game.Stage.Resize(aspect);
            game.Run(seconds: .1);
            Assert.InRange(list.Normalized.Y, 0, .0001f);
        }
    }

    /// Wide windows have much room beside the list.
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Beside_the_only_list_wheel_and_drag_scroll_it_unless_something_lies_over_it(bool isWheel)
    {
        var list = game.Scene.Root.Child("View").Top(300, 900).Child("List").Add(new Scroll { IsTouchTarget = true }).Top(300, 5000).Object;
        Assert.True(Scrolls());
        game.Scene.Root.Child("Veil").Fill().Add(new TouchArea { IsTouchTarget = true });
        Assert.False(Scrolls());

        bool Scrolls()
        {
            game.Run(seconds: 3);                                 // the list may still be scrolling
            var before = list.Position;
            // The list is 300 wide in the middle of the stage, from 210 to 510, so a point at 20
            // is well beside it.
            if (isWheel) game.Touches.Turn(20, 500, 300);
            else
            {
                game.Touches.Down(20, 500);
                game.Touches.Move(20, 400);
                game.Touches.Up(20, 400);
            }
            game.Run(seconds: .5);
            return list.Position != before;
        }
    }

    /// A tap on a scrolling list only stops it, but a click after using the wheel counts.
    [Theory]
    [InlineData(false, "")]
    [InlineData(true, "row")]
    public void A_click_right_after_the_wheel_counts(bool isWheel, string expected)
    {
        var list = game.Scene.Root.Child("View").Top(720, 900).Child("List").Add(new Scroll { IsTouchTarget = true }).Top(720, 5000);
        list.Touchable().Clicked += () => told.Add("row");
        game.Touches.FiltersPresses = true;
        // The filter needs an earlier click at the same point, as otherwise the later one would
        // not come as a repetition. Its own word is cleared below.
        game.Click(360, 500);
        game.Run(seconds: .1);
        told.Clear();
        if (isWheel) game.Touches.Turn(360, 500, 300);
        else
        {
            game.Touches.Down(360, 700);
            // One move per frame gives the list speed, so that it goes on scrolling after the
            // finger is lifted.
            foreach (var y in (int[])[650, 600, 500]) Move(y);
            game.Touches.Up(360, 500);
        }
        game.Run(seconds: .1);

        game.Touches.Down(360, 500);
        game.Run(seconds: .1);
        // The finger coming down must stop the list in both cases. The position is taken while it
        // is held, and must be the same after its release.
        var at = list.Object.Position;
        game.Touches.Up(360, 500);
        game.Run(seconds: .1);
        Assert.Equal((expected, at), (string.Join(' ', told), list.Object.Position));

        void Move(int y)
        {
            game.Touches.Move(360, y);
            game.Run(seconds: 1 / 60.0);
        }
    }

    /// The mouse may not have moved since the last click.
    [Fact]
    public void A_row_that_the_wheel_has_brought_can_be_clicked_at_once()
    {
        game.Touches.FiltersPresses = true;
        game.Scene.Root.Paint("Row", (_, _) => { }).Fill().Touchable();
        Click(then: 1);
        game.Touches.Turn(360, 500, 300);
        // This button appears right before the click at the same point. The filter would have
        // reason to ignore it, but the turn of the wheel in between shows that the player expects
        // something new there.
        game.Scene.Root.Paint("Next", (_, _) => { }).Fill().Touchable().Clicked += () => told.Add("next");
        Click(then: .1);
        Assert.Equal(["next"], told);
    }

    /// Sizes without an exact float value leave a tiny gap at the end.
    [Fact]
    public void The_wheel_brings_a_list_back_from_its_end()
    {
        // The heights run from 2000.1 in steps of .7 to about 2009.9, so that different rounding
        // errors occur at the end.
        for (var height = 2000.1f; height < 2010; height += .7f)
        {
            var list = game.Scene.Root.Child("View").Top(720, 900.3f, y: 224.1f).Child("List").Add(new Scroll { IsTouchTarget = true }).Top(720, height).Object;
            game.Run(seconds: .1);
            // The list can scroll by about 1100, so this turn goes far beyond its end.
            game.Touches.Turn(360, 500, 5000);
            game.Run(seconds: 2);
            var end = list.Position.Y;
            game.Touches.Turn(360, 500, -300);
            game.Run(seconds: 1);
            // Scrolling towards the end raises the position. A list that gets stuck there would
            // not come down by the 100 required of a turn of 300.
            Assert.True(list.Position.Y < end - 100, $"{height} high, it stays at {end}");
            // Destroying the view, not just the list, keeps the next round's list from lying over
            // this one.
            list.Parent!.Destroy();
        }
    }

    [Fact]
    public void What_a_camera_shows_is_touched_where_it_is_seen()
    {
        var camera = game.Scene.Root.Child("World").Fill().Add(new Camera { Position = new(1000, 500), Size = 400 });
        var hero = camera.Child("Map").Center(0, 0, x: 900).Rotated(90).Child("Hero").Center(50, 50, x: 600, y: -140);
        hero.Paint("Face", (_, _) => { }).Fill().Touchable().Clicked += () => told.Add("hero");
        // The map's rotation by 90 degrees turns the hero's (600, -140) into (140, 600), and the
        // map's own 900 to the right makes it (1040, 600).
        Assert.Equal(new(1040, 600), hero.WorldPosition);
        var seen = camera.ToPoint(hero.GetCenterWorldPoint());
        // The hero is 40 right of the camera's position and 100 above it. A size of 400 for half
        // the stage's height of 800 doubles both, and y is subtracted because points count
        // downwards.
        Assert.Equal(new(360 + 40 * 2, 800 - 100 * 2), seen);
        // At double size the hero is 100 wide on the stage, so 45 beside its centre is a hit and
        // 55 a miss.
        game.Click(seen.X + 45, seen.Y);
        game.Click(seen.X + 55, seen.Y);
        Assert.Equal(["hero"], told);

        hero.WorldPosition = camera.ToWorld(new(100, 100));
        Assert.Equal(new(100, 100), camera.ToPoint(hero.WorldPosition));
    }

    /// <summary>
    /// The point stays the same and the press takes no time. The wait comes after the click, so it
    /// is the gap before whatever follows.
    /// </summary>
    void Click(double then)
    {
        game.Touches.Down(360, 500);
        game.Touches.Up(360, 500);
        game.Run(then);
    }

    /// <summary>
    /// Several tellers write to the same list, so it shows the order of events across them.
    /// </summary>
    sealed class Teller(string name, List<string> told) : Component, IPointerHandler, IDragHandler, IHoverHandler
    {
        public void OnDown(Pointer pointer) => told.Add($"down {name}");
        public void OnUp(Pointer pointer, bool inside) => told.Add($"up {name} {inside}");
        public void OnDragStart(Pointer pointer) => told.Add($"grab {name}");
        public void OnDrag(Pointer pointer, Vector2 delta) => told.Add($"drag {name} {delta}");
        public void OnDragEnd() => told.Add($"drop {name}");
        public void OnEnter(Pointer pointer) => told.Add($"enter {name}");
        public void OnExit() => told.Add($"exit {name}");
    }
}
