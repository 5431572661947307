/*
 * Drives text fields, drop-downs, buttons, lists, toggles and joysticks, mostly with simulated
 * keys and touches, and checks what they hold and report. Typed keys and single touches wait for
 * the frame run after them, whereas the effect of Click is checked without one. Written, Write and
 * Press bundle input and frame for the text fields. Touch points count from the upper left corner
 * of a stage of 720 by 1600, so 360, 800 is its centre.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Platform;
using Game.Kit;
using Xunit;

namespace Tests.Engine;

public class InputTests
{
    readonly HeadlessHost game = new();
    readonly List<string> told = [];

    [Fact]
    public void A_player_writes_and_corrects_himself()
    {
        var field = game.Scene.Root.WritingField("Say something …", limit: 12).Center(300, 75);
        field.Changed += text => told.Add(text);
        field.Ended += (text, isConfirmed) => told.Add($"{text} {isConfirmed}");
        // No field takes the keys yet, so this text must be lost; the frame uses it up before the
        // click.
        game.Keyboard.Type("nobody listens");
        game.Run(seconds: .1);
        game.Click(360, 800);
        // The line break becomes a space in a field of one line. One Backspace then removes the
        // whole family, although it is several characters joined together.
        game.Keyboard.Type("Hi\n👨‍👩‍👧");
        game.Keyboard.Press(Key.Backspace);
        // Only the two rounds matter: they lead the caret back to behind the H, so that Delete
        // takes the i.
        foreach (var _ in "ab") game.Keyboard.Press(Key.Left);
        game.Keyboard.Press(Key.Delete);
        // The H and the space leave room for 10 of these 11 characters, so the limit of 12 cuts
        // off the d.
        game.Keyboard.Type("ello, world");
        game.Run(seconds: .1);
        game.Click(360, 100);
        Assert.Equal(["Hi 👨‍👩‍👧", "Hi ", "H ", "Hello, worl ", "Hello, worl  False"], told);
    }

    /// "+" means that Shift is held.
    [Theory]
    [InlineData("SelectAll Cut", "", "two words")]
    [InlineData("Copy Paste", "two wordsold", "old")]
    [InlineData("+Left +Left Cut Home Paste", "dstwo wor", "ds")]
    [InlineData("Home +Right +Right +Right Copy Right Paste", "twotwo words", "two")]
    [InlineData("+Home Copy Left Paste", "two wordstwo words", "two words")]
    [InlineData("Left +Left Backspace", "two wors", "old")]
    [InlineData("Home +End Delete Paste", "old", "old")]
    public void What_is_chosen_can_be_copied_cut_and_written_over(string keys, string text, string clipboard)
    {
        var field = Written("two words");
        game.Desktop.Clipboard = "old";
        // An arrow without Shift ends a choice at its edge: with "two" chosen, Right puts the
        // caret at 3, not 4, and pasting gives "twotwo words". Copy with nothing chosen leaves the
        // clipboard as it was.
        foreach (var key in keys.Split(' ')) Press(key);
        Assert.Equal((text, clipboard), (field.Text, game.Desktop.Clipboard));
    }

    [Fact]
    public void A_secret_stays_where_it_is()
    {
        var field = Written("secret");
        (field.IsPassword, field.Text) = (true, "secret");
        // Cut must not even remove the text of a password, since it could not be pasted again.
        foreach (var key in "SelectAll Copy Cut".Split(' ')) Press(key);
        Assert.Equal(("secret", ""), (field.Text, game.Desktop.Clipboard));
    }

    [Fact]
    public void The_mouse_leads_the_caret_and_chooses()
    {
        // The field reaches from 210 to 510, so these points put the caret before and behind the
        // whole text.
        const int left = 238, right = 480, y = 800;
        var field = Written("two words here");
        game.Click(left, y);
        Write("<");
        game.Click(right, y);
        Write(">");
        Assert.Equal("<two words here>", field.Text);

        // The pause keeps earlier clicks from counting towards the double click that follows,
        // which chooses "two" without the "<" beside it.
        game.Run(seconds: 1);
        game.Click(left + 30, y);
        game.Click(left + 30, y);
        Write("no");
        Assert.Equal("<no words here>", field.Text);

        // Dragging from the end to the start chooses everything, so the next character replaces
        // the whole text.
        game.Touches.Down(right, y);
        game.Touches.Move(left, y);
        game.Touches.Up(left, y);
        Write("!");
        Assert.Equal("!", field.Text);
    }

    [Fact]
    public void Arrows_lead_from_line_to_line()
    {
        var field = game.Scene.Root.WritingArea("").Center(300, 200);
        field.Write();
        Write("one\ntwo\nsix");
        // Up and Home lead to the start of "two", and Shift with Down chooses that word with its
        // line break, which is then pasted behind "six".
        foreach (var key in "Up Home +Down Copy Down End Paste".Split(' ')) Press(key);
        Assert.Equal("one\ntwo\nsixtwo\n", field.Text);
    }

    [Fact]
    public void A_long_line_stays_in_sight_while_it_is_written()
    {
        var line = string.Concat(Enumerable.Repeat("on and on ", 20));
        Written(line);
        Assert.Contains(line.Trim(), game.StageInspector.Words);
    }

    TextField Written(string text)
    {
        var field = game.Scene.Root.WritingField("").Center(300, 75);
        field.Write();
        Write(text);
        return field;
    }

    void Write(string text)
    {
        game.Keyboard.Type(text);
        game.Run(seconds: 1 / 60.0);
    }

    void Press(string key)
    {
        // Shift is set anew for each key, so a key without "+" also lets go of a Shift held
        // before.
        game.Keyboard.Hold(Key.Shift, isDown: key.StartsWith('+'));
        game.Keyboard.Press(Enum.Parse<Key>(key.TrimStart('+')));
        game.Run(seconds: 1 / 60.0);
    }

    [Fact]
    public void Keys_are_for_the_game_only_while_nobody_writes()
    {
        var field = game.Scene.Root.WritingField("").Center(300, 75);
        field.Write();
        // The field uses up the first Escape to end the writing; only the second reaches the game,
        // and WentDown holds for just one frame.
        game.Keyboard.Press(Key.Escape);
        game.Run(seconds: 1 / 60.0);
        Assert.False(game.Keyboard.WentDown(Key.Escape) || field.IsWriting);
        game.Keyboard.Press(Key.Escape);
        game.Run(seconds: 1 / 60.0);
        Assert.True(game.Keyboard.WentDown(Key.Escape));
        game.Run(seconds: 1 / 60.0);
        Assert.False(game.Keyboard.WentDown(Key.Escape));
    }

    [Fact]
    public void No_key_does_anything_where_touches_do_nothing()
    {
        var inputLock = game.Touches.Lock();
        // A lock on touches silences the keys as well; without it, Left is a step of -1.
        Assert.Equal((0, false), Press());
        inputLock.Dispose();
        Assert.Equal((-1, true), Press());

        (int, bool) Press()
        {
            game.Keyboard.Press(Key.Left);
            game.Keyboard.Press(Key.Enter);
            game.Run(seconds: 1 / 60.0);
            return (game.Keyboard.PageStep, game.Keyboard.WentDown(Key.Enter));
        }
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("a", false)]
    public void A_dialog_that_opens_with_a_field_is_closed_at_once_until_something_is_written(string text, bool closes)
    {
        var field = game.Scene.Root.WritingField("").Center(300, 75);
        // Opened this way, an empty field stops writing and still passes Escape on to the game.
        // Once it holds a letter, Escape only ends the writing.
        field.Write(asDialogOpens: true);
        game.Keyboard.Type(text);
        game.Keyboard.Press(Key.Escape);
        game.Run(seconds: 1 / 60.0);
        Assert.Equal((closes, false), (game.Keyboard.WentDown(Key.Escape), field.IsWriting));
    }

    [Fact]
    public void A_choice_closes_when_it_is_made_or_when_something_else_is_touched()
    {
        var choice = game.Scene.Root.DropDown("Power", "Level", "Rarity").Center(220, 60);
        choice.Changed += option => told.Add($"{option} {choice.Label.Text}");
        game.Click(360, 800);
        // This hits the second option. Options count from 0, so "Level" is 1, and the label
        // already shows it when Changed is raised.
        game.Click(360, 930);
        Assert.False(choice.List.IsActive);
        game.Click(360, 800);
        game.Click(100, 100);
        Assert.False(choice.List.IsActive);
        Assert.Equal(["1 Level"], told);
    }

    [Fact]
    public void A_click_after_a_long_frame_is_still_a_click()
    {
        var button = (LongPressButton)game.Scene.Root.Child("Hero").Add(new TouchArea()).Center(100, 100).Clickable(new LongPressButton());
        button.Clicked += () => told.Add("clicked");
        button.LongPressed += () => told.Add("held");
        game.Touches.Down(360, 800);
        // One frame of .8 seconds does not count as holding, whereas .7 seconds spread over many
        // frames do. Lifting the finger after a long press adds no click.
        game.Scene.Loop.Step(.8f);
        game.Touches.Up(360, 800);
        game.Scene.Loop.Step(.8f);
        game.Touches.Down(360, 800);
        game.Run(seconds: .7);
        game.Touches.Up(360, 800);
        game.Run(seconds: .1);
        Assert.Equal(["clicked", "held"], told);
    }

    /// The view is 400 high, from 600 to 1000 in the middle of the stage.
    [Theory]
    [InlineData(1000)]
    [InlineData(300)]
    public void A_list_gives_way_past_its_end_and_springs_back(float height)
    {
        var list = game.Scene.Root.Viewport().Center(300, 400).Child("List").Center(300, height).Scrolls();
        var scroll = list.Get<Scroll>()!;
        var spare = Math.Max(0, height - 400);
        // 1 is the top and 0 the end, so .75 is a quarter of the way: a height of 1000 has 600 to
        // spare and stands at 150.
        scroll.Normalized = new(0, .75f);
        Assert.Equal(spare / 4, list.Position.Y);
        game.Touches.Down(360, 900);
        // The finger goes up by 600. A list that simply followed would reach 150 + 600 = 750; the
        // range of 601 to 749 asks it to pass its end at 600 but to lag behind the finger.
        game.Touches.Move(360, 300);
        game.Run(seconds: .1);
        Assert.InRange(list.Position.Y, spare + 1, spare / 4 + 599);
        game.Touches.Up(360, 300);
        game.Run(seconds: 2);
        Assert.Equal(spare, list.Position.Y, tolerance: .01f);
    }

    [Fact]
    public void One_of_a_group_is_chosen_and_only_the_player_is_heard()
    {
        var group = new ToggleGroup();
        Toggle[] toggles = [.. "abc".Select(name =>
        {
            var toggle = game.Scene.Root.Child("Toggle").Add(new Toggle { Group = group });
            toggle.Changed += isChosen => told.Add($"{name} {isChosen}");
            return toggle;
        })];
        toggles[0].SetQuietly(true);
        toggles[1].Turn();
        // Turning the chosen one again neither frees it nor is reported. SetQuietly below is also
        // silent about the toggle it replaces.
        toggles[1].Turn();
        toggles[2].SetQuietly(true);
        Assert.Same(toggles[2], group.Chosen);
        Assert.Equal(["a False", "b True"], told);
    }

    [Fact]
    public void A_stick_leads_where_the_thumb_goes()
    {
        var stick = game.Scene.Root.Joystick();
        game.Touches.Down(200, 1200);
        game.Touches.Move(200, 900);
        game.Run(seconds: .1);
        // The finger went up by 300, but the direction is no longer than 1, and the ring stays
        // where the touch began.
        Assert.Equal((Vector2.UnitY, new Vector2(200, 1200)), (stick.Direction, stick.PointAt(stick.Ring.WorldPosition)));
        game.Touches.Up(200, 900);
        game.Run(seconds: .1);
        Assert.Equal((Vector2.Zero, false), (stick.Direction, stick.Ring.IsActive));
    }

    [Theory]
    [InlineData(1, 2, 0, .25f)]
    [InlineData(1, 2, .4f, .4f)]
    [InlineData(4, 1, 0, 1)]
    public void A_stick_can_lead_gently_or_firmly(float scale, float exponent, float least, float strength)
    {
        var ring = game.Scene.Root.Child("Ring").Center(100, 100);
        var stick = game.Scene.Root.Child("Joystick").Fill()
            .Add(new FloatingJoystick { Ring = ring, Knob = ring.Child("Knob"), IsTouchTarget = true, OutputScale = scale, OutputExponent = exponent, MinOutputMagnitude = least });
        game.Touches.Down(200, 1200);
        game.Touches.Move(200, 1175);
        game.Run(seconds: .1);
        // The ring's radius is 50, so 25 is half way: .5 squared is .25, which a least of .4
        // raises to .4, and 4 × .5 = 2 is cut to 1. The knob shows the plain distance in each
        // case.
        Assert.Equal((strength, new Vector2(0, 25)), (stick.Direction.Y, stick.Knob.Position));
    }
}
