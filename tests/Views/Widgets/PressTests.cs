/*
 * Tests what a press on a button or another touchable object leads to: a click, a long press, a
 * repetition or nothing. Each test sets up its objects on a headless host, plays touches at stage
 * positions and lets time pass. The handlers write into the shared list told, whose content and
 * order are then compared.
 */
using Engine.Building;
using Engine.Platform;
using Game.Kit;
using Game.Widgets.Presses;
using Xunit;

namespace Tests.Widgets;

public class PressTests
{
    readonly HeadlessHost game = new();
    readonly List<string> told = [];

    /// The duration of the press, its movement, and whether there is a handler for long presses.
    [Theory]
    [InlineData(.2, 0, true, "start click end")]
    [InlineData(.5, 0, false, "start end")]
    [InlineData(.5, 0, true, "start long end")]
    [InlineData(2, 0, true, "start long end")]
    [InlineData(.2, 20, true, "start")]
    public void A_tap_is_no_long_press_and_no_drag(double seconds, float distance, bool isLongWanted, string expected)
    {
        var hut = game.Scene.Root.Paint("Hut", (_, _) => { }).Center(200, 200).Touchable(new ClickableObject());
        hut.onObjectStartClick += _ => told.Add("start");
        hut.onObjectClicked += _ => told.Add("click");
        hut.onObjectEndClick += _ => told.Add("end");
        // Without this handler a press of .5 seconds is still too long for a click, so it only
        // starts and ends. A movement of 20 makes it a drag, which reports no end either.
        if (isLongWanted) hut.onObjectLongClicked += _ => told.Add("long");
        game.Touches.Down(360, 800);
        game.Run(seconds);
        game.Touches.Up(360 + distance, 800);
        game.Run(seconds: .1);
        Assert.Equal(expected, string.Join(' ', told));
    }

    /// Buttons get slightly smaller while they are pressed.
    [Fact]
    public void A_button_can_be_pressed_at_its_very_edge()
    {
        game.Scene.Root.ActionButton("Yes", Palette.Green).Center(600, 100).Clicked += () => told.Add("click");
        // The button is 600 wide on a stage of 720, so it starts at 60. At 62 the finger is inside
        // at first, but outside the shrunken button; the press must count all the same.
        game.Touches.Down(62, 800);
        game.Run(seconds: .2);
        game.Touches.Up(62, 800);
        game.Run(seconds: .1);
        Assert.Equal(["click"], told);
    }

    /// For example a sale, which shows the gold that the player gets.
    [Fact]
    public void The_second_click_of_a_double_click_never_does_what_cannot_be_undone()
    {
        game.Touches.FiltersPresses = true;
        var sell = game.Scene.Root.ActionButton("Sell", Palette.Green).Irreversible().Center(600, 100);
        sell.ShowAmount("gold", "90");
        sell.Clicked += () => told.Add("sold");
        game.Run(seconds: 1);
        // No time passes between the two clicks, so the second is part of a double click and must
        // not sell again.
        for (var i = 0; i < 2; i++) game.Click(360, 800);
        Assert.Equal(["sold"], told);
    }

    /// Like "Battle": its page is hidden during the button's animation, and the window has another size when it returns.
    [Fact]
    public void A_button_that_has_led_away_keeps_the_size_that_it_gets_meanwhile()
    {
        var page = game.Scene.Root.Child("Page").Fill();
        var button = page.ActionButton("Battle", Palette.Green).Center(600, 100);
        game.Click(360, 800);
        page.SetActive(false);
        // Set while the page is hidden and the animation of the click is unfinished. When the page
        // returns, the animation must not bring back the scale from before.
        button.Object.Scale = new(.7f);
        page.SetActive(true);
        game.Run(seconds: .5);
        Assert.Equal(new(.7f), button.Object.Scale);
    }

    [Fact]
    public void A_tap_reaches_the_button_below()
    {
        var below = game.Scene.Root.Paint("Below", (_, _) => { }).Fill().Touchable();
        // This child blocks touches but belongs to the button, so a tap on it still counts as a
        // click on the button.
        below.Paint("Picture", (_, _) => { }).Fill().BlockTouches();
        below.Clicked += () => told.Add("below");
        game.Scene.Root.Paint("Above", (_, _) => { }).Fill().Touchable(new ClickableObject { shouldPassThrough = true });
        game.Click(360, 800);
        // The second tap finds the lower button disabled, so the list must still hold one entry.
        below.Interactable = false;
        game.Click(360, 800);
        Assert.Equal(["below"], told);
    }

    [Fact]
    public void A_click_on_the_title_of_a_dialog_goes_no_further_even_above_its_edge()
    {
        game.Scene.Root.Paint("Below", (_, _) => { }).Fill().Touchable().Clicked += () => told.Add("below");
        game.Scene.Root.Dialog("Title", width: 600, height: 400);
        game.Run(seconds: 1);
        // The dialog is 400 high around the middle at 800, so its edge is at 600. The title
        // extends beyond it and still catches a click at 575; at 500 the click reaches what lies
        // below.
        game.Click(360, 575);
        Assert.Empty(told);
        game.Click(360, 500);
        Assert.Equal(["below"], told);
    }

    [Fact]
    public void A_button_that_is_held_repeats()
    {
        var more = game.Scene.Root.Paint("More", (_, _) => { }).Fill().Touchable(new HoldableButton());
        var ticks = new List<double>();
        more.onClickTick += () => ticks.Add(Math.Round(game.Scene.Loop.Time, 1));
        more.onDisableClick += () => told.Add("disabled");
        game.Touches.Down(360, 800);
        game.Run(seconds: 1.5);
        game.Touches.Up(360, 800);
        game.Run(seconds: 1);
        // The first tick comes at once, the next after a second and then one every .2 seconds.
        // None follows the release at 1.5, although the host runs for another second.
        Assert.Equal([0, 1, 1.2, 1.4], ticks);
        // A disabled button reports the click through onDisableClick instead.
        more.Interactable = false;
        game.Click(360, 800);
        Assert.Equal(["disabled"], told);
    }
}
