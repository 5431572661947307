/*
 * Lays out the dialog for shortening a construction and hands its widgets to the view that drives
 * them. Build creates two alternative contents in the same place, one for choosing items and one
 * for a player who has none, and the view later shows just one of them. Texts that depend on the
 * selection start empty, and the amount slider starts with a range of 0, because the view fills
 * them in when it refreshes.
 */
using Engine;
using Engine.Building;
using Game.Empire.Buildings;
using Game.Kit;

namespace Game.Empire.Builders;

public static class ConstructionSpeedupPopupScene
{
    public const string Name = "ConstructionSpeedupPopupScene";

    [SceneBuilder(Name)]
    public static ConstructionSpeedupPopupView Build(SceneObject root)
    {
        var (dialog, closeButtons) = root.BuilderDialog("Empire.ConstructionSpeedup.Title", height: 668);
        var bar = EmpireAnimatedSlider.Build(dialog, textSize: 26).Top(540, 46, x: 18, y: 88);
        bar.Icon(EmpireUIConfig.ConstructionIcon, 60).Left(x: -34).Wiggles(angle: 18, pause: .4f);

        dialog.SunkField().Top(596, 220, y: 152);
        var items = dialog.Child("Items").Fill();
        var picker = items.Slider(0).Top(340, 56, x: -38, y: 300);
        picker.IsWhole = true;
        var (less, more) = (Step(items, "−", "Less", x: -252), Step(items, "+", "More", x: 176));

        // This panel starts at the same height and has the same width as the sunk field of the
        // item selection, but it is 340 high instead of 220.
        var none = dialog.SunkField().Top(596, 340, y: 152);
        none.Icon(EmpireUIConfig.ConstructionSpeedupIcon, 110).Grey().Move(y: 46);
        none.Text("Empire.ConstructionSpeedup.None", TextStyles.Body(27)).Wrapped().AutoSize(19).Bottom(540, 90, y: 52);

        // The price button's function needs the view, which doesn't exist until the initializer
        // below has finished. The lambda reads this variable at each call, so it must not be
        // called before the assignment.
        ConstructionSpeedupPopupView view = null!;
        return view = root.Add(new ConstructionSpeedupPopupView
        {
            closeButtons = closeButtons,
            constructionTimeSlider = bar,
            itemsSelectionContainer = items,
            noItemContainer = none.Object,
            selectionSlotsView = items.Row(spacing: 15).Top(596, 100, y: 176).Object,
            amountPicker = picker,
            lessButton = less,
            moreButton = more,
            amountText = items.Text("", TextStyles.Strong(32)).AutoSize(20).Top(80, 56, x: 250, y: 300),
            speedupDurationValueText = items.Text("", TextStyles.Strong(36)).AutoSize(22).Top(288, 92, x: -152, y: 394),
            useButton = items.ActionButton("Empire.ConstructionSpeedup.Use", Palette.Green, textSize: 34).Irreversible().Top(288, 96, x: 152, y: 392),
            quickUseButton = items.ActionButton("Empire.ConstructionSpeedup.QuickUse", Palette.Yellow, textSize: 34).Irreversible()
                .Bottom(288, 112, x: 152, y: 40),
            skipWithDiamondsButton = SkipPriceUpdater.Build(dialog, () => view.Structure).Bottom(288, 112, y: 40),
            getMoreEmptyStateButton = dialog.ActionButton("General.GetMore", Palette.Green, textSize: 34).AsDefault().Bottom(288, 112, x: 152, y: 40),
        });
    }

    /// <summary>
    /// The button is 60 high at y 298 and the slider 56 high at y 300, so both are centred on 328.
    /// </summary>
    static ActionButton Step(ISceneElement parent, string sign, string name, float x)
    {
        var button = parent.ActionButton(sign, Palette.Slate, textSize: 34).Top(60, 60, x, y: 298);
        button.Object.Name = name;
        return button;
    }
}
