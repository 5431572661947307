/*
 * Sets buttons, toggles, tabs and pickers in different states on one page and saves a picture of
 * it for a person to look at. The theory runs once for each pictured language: it builds a game,
 * hands the same page to four helpers, which append their rows to its column one after another,
 * and puts a quick level-up below them. Nothing compares the pixels, so it fails only when a call
 * throws or the host has collected errors.
 */
using Engine;
using Engine.Building;
using Engine.Content;
using Engine.Input;
using Game.Arena;
using Game.Art;
using Game.Empire;
using Game.Kit;
using Game.Rewards;
using Game.Spare;
using Game.Widgets.Badges;
using Game.Widgets.Toggles;
using Game.Wording;
using Infrastructure.Localization;
using SkiaSharp;
using Xunit;

namespace Tests.Widgets;

/// Saves pictures of buttons, toggles and pickers in all states.
public class ChoiceGalleryTests
{
    [Theory, PicturedLanguages]
    public void Buttons_toggles_and_pickers(GameLanguages language)
    {
        // The words are swapped before the game and its page are built, so that the widgets start
        // out in this language, and stay swapped until the method ends.
        using var stretch = Texts.Replace(language);
        var game = new PlayedGame();
        var page = game.Host.Scene.Root.Frame().Fill(inset: -20).Column(spacing: 30, ends: 60).Top(680);
        AddButtons(page);
        AddToggles(page);
        AddTabs(page);
        AddPickers(page);
        QuickAlertDialog.LoadQuickLevelUp(page.Child("Place").Top(680, 90), SKColors.Gold);
        game.SavePicture($"Choices-{language}");
        Assert.Empty(game.Host.Errors);
    }

    static SceneObject Line(ISceneElement page, float height = 85) => page.Row(spacing: 16).Top(680, height).Object;

    static void AddButtons(ISceneElement page)
    {
        // Gives two rows of three: without a top text the first button's price can be paid, under
        // "2h 30m" it can't. The second button is disabled and the third is loading in both rows.
        foreach (var top in new[] { "", "2h 30m" })
        {
            var line = Line(page, height: 100);
            ActionButton[] buttons = [.. Enumerable.Range(0, 3).Select(_ => line.ActionButton("General.Get", Palette.Green, 30, "diamond", "60").Center(215, 100))];
            foreach (var button in buttons) button.TopText = top;
            buttons[0].ShowPrice("diamond", "60", canPay: top == "");
            buttons[1].Interactable = false;
            buttons[2].IsLoading = true;
        }

        var splits = Line(page);
        // Each call of the local function adds another place to the same row, so these are two
        // separate buttons, side by side in the order of the calls.
        var (dear, locked) = (Split(), Split());
        dear.SetBadgeText("120");
        dear.SetBadgeVisible(true);
        (locked.IsLocked, locked.HasDropDown) = (true, false);
        locked.Button.SetInteractableAppearance(false);

        SplitActionButton Split() => splits.Child("Place").Center(330, 85).SplitButton("General.Battle", "×2", Palette.Yellow, 32, "energy", "6");
    }

    static void AddToggles(ISceneElement page)
    {
        var line = Line(page, height: 69);
        foreach (var (isOn, isFree) in new[] { (false, true), (true, true), (false, false), (true, false) })
            line.AutoBattleButton(textSize: 20).SetSpecificBattleConfig(new() { isAutoBattleEnabled = isOn }, isFree);
        foreach (var type in Enum.GetValues<SeasonalArenaStatusType>()) line.SeasonalBuffButton().Init(type, null);

        line = Line(page, height: 59);
        line.QuickBattleToggle().Configure(isLocked: false, isChecked: true, null);
        line.QuickBattleToggle().Configure(isLocked: true, isChecked: true, null);

        line = Line(page, height: 69);
        var steps = new ToggleGroup();
        // One state for each arrow: the first is checked, the second is on, the third is plain,
        // and the fourth is both the last and in the special colours.
        for (var i = 0; i < 4; i++) line.ArrowTabSwitch($"{i + 1}", steps, isLast: i == 3).Initialize(isOn: i == 1, isChecked: i == 0, shouldUseSpecialColorScheme: i == 3);
    }

    static void AddTabs(ISceneElement page)
    {
        var (line, group) = (Line(page, height: 61), new ToggleGroup());
        TitleBarTabButton[] tabs = [.. new[] { "General.Hero", "General.Rewards", "General.Rank", "General.Bonus" }.Select(name => line.TitleBarTab(name, group))];
        tabs[0].Toggle.Turn();
        tabs[1].ToggleNotification(true, PanelNotificationController.NotificationType.Reward);
        // Three digits show whether a long number still fits its badge.
        tabs[2].SetNumberedNotification(150);
        tabs[3].ToggleNotification(true);
    }

    static void AddPickers(ISceneElement page)
    {
        var (normal, hard) = ("Difficulty.Normal".Translate(), "Difficulty.Hard".Translate());
        var line = Line(page, height: 69);
        line.PickerButton().Init(Palette.Green, normal, shouldShowNotification: false);
        line.PickerButton().Init(Palette.Blue, hard, shouldShowNotification: true);
        // The menu items go straight onto the page, not into the line, so each takes a row of its
        // own in the column.
        page.PickerMenuItem().InitUnlocked(Palette.Green, normal, "18/18", Sprites.Find("star"), (new(RewardType.diamond, 50), true), showNotification: false);
        page.PickerMenuItem().InitUnlocked(Palette.Blue, hard, "7/18", Sprites.Find("star"), (new(RewardType.item, 3, 960), false), showNotification: true);
        page.PickerMenuItem().InitLocked(Palette.Red, "Difficulty.UltraNightmare".Translate(), (new(RewardType.item, 1, 1015), false));
    }
}
