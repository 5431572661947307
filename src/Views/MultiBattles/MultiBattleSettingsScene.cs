/*
 * Builds the dialog in which a series of battles is set up: a picker for the amount, five options
 * below it, then the buttons for the hero queue and the start. Build only arranges the parts and
 * hands them to a MultiBattleSettingsView, which fills in the texts, hides options that don't
 * apply and reacts to clicks. Step, Option and CreateFilterButton each make one kind of control
 * for it.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Bars;
using Game.Currencies;
using Game.Kit;
using Game.Widgets.Badges;

namespace Game.MultiBattles;

public static class MultiBattleSettingsScene
{
    public const string Name = "MultiBattleSettingsDialogScene";

    const float Width = 556, RowHeight = 62;

    [SceneBuilder(Name)]
    public static MultiBattleSettingsView Build(SceneObject root)
    {
        root.BlurBehind();
        root.CurrencyPanel([TopPanelCurrency.Energy, TopPanelCurrency.MultiBattleCurrency, TopPanelCurrency.Diamond]);
        var dialog = root.Dialog("MultiBattle", width: 640, height: 922).Move(y: -30).Pops();

        dialog.Text("MultiBattle.HowOften", TextStyles.Strong(27)).AutoSize(20).Top(Width, 40, y: 72);
        var picker = dialog.SunkField().Top(Width, 100, y: 118);
        // Five rows of 62 and four gaps of 10 make 350, so the column ends at 590, above the queue
        // button at 620.
        var options = dialog.Column(spacing: 10).Top(Width, 5 * RowHeight + 40, y: 240);
        // Assigned inside the initializer below, because the filter button is put into this
        // toggle's row. Initializers run from top to bottom, so sellArtifactsToggle must stay
        // ahead of artifactSellingFilterButton.
        Toggle selling;
        var queue = dialog.ActionButton("MultiBattle.Queue", Palette.Blue, textSize: 27, "heroes").Top(420, 76, y: 620);
        var start = dialog.Child("StartPlace").Bottom(Width, 110, y: 46).SplitButton("Start", "", Palette.Yellow);
        start.Button.IsDefault = true;

        return root.Add(new MultiBattleSettingsView
        {
            closeButton = dialog.CloseButton(),
            lessButton = Step(picker, "Less", "−").Left(x: 14),
            moreButton = Step(picker, "More", "+").Right(x: -14),
            amountSlider = picker.Slider(1).Center(306, 44),
            stopOnLoseToggle = Option(options, "skull", "MultiBattle.StopOnLose"),
            stopWhenAllReachMaxLevelToggle = Option(options, "up", "MultiBattle.StopAtLevelLimit"),
            useRefillToggle = Option(options, "refill-energy", "MultiBattle.UseRefills"),
            useDiamondsToggle = Option(options, "diamond", "MultiBattle.UseDiamonds"),
            sellArtifactsToggle = selling = Option(options, "chestplate", "MultiBattle.SellArtifacts", textWidth: 306),
            artifactSellingFilterButton = CreateFilterButton(selling.Object.Parent!),
            heroQueueButton = queue,
            heroQueueBadge = queue.Badges(),
            noTokensText = dialog.Text("", TextStyles.Strong(23) with { Color = Palette.Worse }).AutoSize(18).Bottom(Width, 36, y: 170),
            startButton = start.Object.Add(new ButtonWithRewardBooster(start)),
        });
    }

    /// <summary>
    /// Centres the button in the picker; the caller then moves it to one side. It takes up 14 + 76
    /// = 90 there and stays clear of the slider, which begins at (556 - 306) / 2 = 125.
    /// </summary>
    static ActionButton Step(ISceneElement parent, string name, string sign)
    {
        var button = parent.ActionButton(sign, Palette.Slate, textSize: 36).Center(76, 72);
        button.Object.Name = name;
        return button;
    }

    /// <summary>
    /// The button's left edge is at 556 - 112 - 58 = 386. That is why the text of this row is only
    /// 306 wide and ends at 62 + 306 = 368; the usual 380 would reach under the button.
    /// </summary>
    static ActionButton CreateFilterButton(ISceneElement row)
    {
        var button = row.IconButton("filter", Palette.Slate, iconSize: 34).Right(58, 54, x: -112);
        button.Object.Name = "SellingFilter";
        return button;
    }

    /// Adds an option for a series of battles to the list: an icon, a text and a toggle. Returns the toggle, whose parent is the whole row.
    static Toggle Option(ISceneElement list, string icon, string text, float textWidth = 380)
    {
        var row = list.Child("Option").Center(Width, RowHeight);
        row.Icon(icon, 48).Left();
        row.Text(text, TextStyles.Body(24)).Wrapped().AutoSize(18).Aligned(Align.Start).Left(textWidth, RowHeight, x: 62);
        return row.Switch().Right(x: -4);
    }
}
