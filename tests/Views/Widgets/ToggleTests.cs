/*
 * Checks toggles and buttons by what they report: handlers and helpers write short words into the
 * list told, and each test compares that list, in order, with what it expects. Missing, doubled or
 * misplaced reports therefore all fail. The tests for the picker, the quick battle and the
 * disabled button use a bare headless host, while the one for the auto battle button needs the
 * services of a played game.
 */
using Engine.Building;
using Engine.Input;
using Engine.Platform;
using Game.Battles;
using Game.Kit;
using Game.Players;
using Game.Widgets.Toggles;
using Xunit;

namespace Tests.Widgets;

public class ToggleTests
{
    readonly HeadlessHost game = new();
    readonly List<string> told = [];

    [Theory]
    [InlineData(true, "first 2 chosen 0 chosen 1")]               // if a selection is required, it can't be removed
    [InlineData(false, "first 2 chosen 0 chosen 1 none chosen 1")]
    public void A_picker_tells_each_choice_once(bool needsOne, string expected)
    {
        var group = new ToggleGroup { NeedsOne = needsOne };
        // The three toggles share one group, which is why turning one on turns the others off.
        Toggle[] options = [.. Enumerable.Range(0, 3).Select(_ => game.Scene.Root.Child("Option").Add(new Toggle { Group = group }))];
        var picker = game.Scene.Root.Add(new SingleTogglePicker { Options = options });
        picker.OnInitializedWithSelectedOption += index => told.Add($"first {index}");
        picker.OnOptionSelected += index => told.Add($"chosen {index}");
        picker.OnSwitchOff += () => told.Add("none");
        // The handlers must be attached by now, because this call already reports "first 2".
        picker.InitWithSelectedOption(2);
        options[0].Turn();
        options[1].Turn();
        // Option 1 is on at this point. If the group needs one, this turn and the next change
        // nothing. Otherwise this one reports "none" and the next "chosen 1".
        options[1].Turn();
        options[1].Turn();
        Assert.Equal(expected, string.Join(' ', told));
    }

    /// The state of the button and the battle's settings, at the start and after a click.
    [Theory]
    [InlineData(ButtonState.Enabled, false, false, "off False/False, on True/False")]
    [InlineData(ButtonState.Enabled, true, false, "on True/True, off True/False")]
    [InlineData(ButtonState.Disabled, false, false, "off False/False, off False/False")]
    [InlineData(ButtonState.Hidden, false, false, "hidden /, hidden /")]
    [InlineData(ButtonState.Enabled, false, true, "on True/True, on True/True")]
    public void The_battle_knows_whether_it_was_fought_by_itself(ButtonState state, bool isPreferred, bool isSeries, string expected)
    {
        var played = new PlayedGame();
        var (battle, habits) = (new BattleInfo([], []) { AutoButtonState = state }, new Habits(new() { isAutoBattleEnabled = isPreferred }, isSeries));
        var orchestrator = played.Host.Services.Get<IBattleOrchestrator>();
        orchestrator.PlayerPotentialBattle(battle);
        // The place stays hidden until the button has its habits, so that it first becomes active
        // with the preference and the series of this case.
        var place = played.Host.Scene.Root.Child("Hud").Hidden();
        var auto = place.AutoBattleButton();
        // The same object is passed twice because it plays two parts: the running series and the
        // provider of preferences.
        played.Host.Services.Inject(auto, habits, habits);
        place.SetActive(true);
        Tell();
        auto.ToggleButton.Click();
        Tell();
        Assert.Equal(expected, string.Join(", ", told));
        // A click is remembered as the new preference, but not during a series: there the toggle
        // is on while the preference stays false.
        Assert.Equal(!isSeries && auto.Toggle.IsChosen, habits.Config.isAutoBattleEnabled);

        // A hidden button leaves both values of the battle null, and null prints as nothing, hence
        // "hidden /". After a start with the toggle on, a click leaves "used" true and makes
        // "entirely" false.
        void Tell() => told.Add($"{(!auto.IsOn ? "hidden" : auto.Toggle.IsChosen ? "on" : "off")} {battle.WasAutoBattleUsed}/{battle.WasEntirelyAutoBattle}");
    }

    [Fact]
    public void A_locked_quick_battle_is_not_ticked_and_tells_why()
    {
        var quick = game.Scene.Root.QuickBattleToggle();
        quick.OnToggled += isOn => told.Add($"{isOn}");
        foreach (var isLocked in new[] { true, false })
        {
            // Locked, the toggle ignores isChecked and a click asks for the reason. Unlocked, it
            // starts ticked and the click reports False. Configure itself reports nothing, or
            // "True" would be in the list.
            quick.Configure(isLocked, isChecked: true, _ => told.Add("why"));
            Assert.Equal(!isLocked, quick.IsChecked);
            game.Click(360, 800);
        }
        Assert.Equal(["why", "False"], told);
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
        // While loading, the disabled button doesn't even tell why, so the second click leaves no
        // word.
        button.IsLoading = true;
        game.Click(360, 800);
        button.IsLoading = false;
        button.Interactable = true;
        game.Click(360, 800);
        Assert.Equal(["why", "clicked"], told);
    }

    /// <summary>
    /// Both lookups hand out the same Config, whatever the id, so the test can read there what the
    /// click has stored.
    /// </summary>
    sealed record Habits(PlayerBattleConfig Config, bool IsMultiBattleRunning) : IdleSeries(IsMultiBattleRunning), IBattlePreferencesProvider
    {
        public PlayerBattleConfig GetCurrentBattleConfig() => Config;
        public PlayerBattleConfig GetForConfigId(string? configId) => Config;
    }
}
