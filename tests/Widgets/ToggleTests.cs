/*
 * Checks a toggle picker and a disabled button on a headless host by the words their handlers
 * write into told. The order of the words counts, so a report that is missing, doubled or too
 * early fails the comparison.
 */
using Engine.Building;
using Engine.Input;
using Engine.Platform;
using Game.Kit;
using Game.Widgets.Toggles;
using Xunit;

namespace Tests.Widgets;

public class ToggleTests
{
    readonly Headless game = new();
    readonly List<string> told = [];

    [Theory]
    [InlineData(true, "first 2 chosen 0 chosen 1")]               // who needs one can't take it back
    [InlineData(false, "first 2 chosen 0 chosen 1 none chosen 1")]
    public void A_picker_tells_each_choice_once(bool needsOne, string expected)
    {
        var group = new ToggleGroup { NeedsOne = needsOne };
        // One shared group makes the three options exclude each other.
        Toggle[] options = [.. Enumerable.Range(0, 3).Select(_ => game.Scene.Root.Child("Option").Add(new Toggle { Group = group }))];
        var picker = game.Scene.Root.Add(new SingleTogglePicker { Options = options });
        picker.OnInitializedWithSelectedOption += index => told.Add($"first {index}");
        picker.OnOptionSelected += index => told.Add($"chosen {index}");
        picker.OnSwitchOff += () => told.Add("none");
        // Reports "first 2" and not "chosen 2", so the start can be told from a player's choice.
        picker.InitWithSelectedOption(2);
        options[0].Turn();
        options[1].Turn();
        // Turns off the option that is on: a group that needs one refuses without a word, the
        // other reports "none".
        options[1].Turn();
        options[1].Turn();
        Assert.Equal(expected, string.Join(' ', told));
    }

    [Fact]
    public void A_disabled_button_tells_why()
    {
        var button = game.Scene.Root.ActionButton("Buy", Palette.Green).Center(300, 100);
        button.Clicked += () => told.Add("clicked");
        button.DisabledClicked += () => told.Add("why");
        button.Interactable = false;
        game.Run(seconds: .1);
        game.Click(360, 800);
        // Three clicks give two words, because a loading button stays silent even though it is
        // disabled.
        button.IsLoading = true;
        game.Click(360, 800);
        button.IsLoading = false;
        button.Interactable = true;
        game.Click(360, 800);
        Assert.Equal(["why", "clicked"], told);
    }
}
