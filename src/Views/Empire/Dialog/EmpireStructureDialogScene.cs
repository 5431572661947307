/*
 * Builds the object tree of a building's dialog and hands its parts to the view that drives them.
 * Texts, class icon and content start out empty, because the view fills them when the dialog is
 * enabled and again after changes.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Bars;
using Game.Currencies;
using Game.Kit;

namespace Game.Empire.Dialog;

public static class EmpireStructureDialogScene
{
    public const string Name = "EmpireStructureInfoDialogMainScene";

    [SceneBuilder(Name)]
    public static EmpireStructureMainDialogView Build(SceneObject root)
    {
        // Covers the whole window behind the panel. The view treats a click on it like the back
        // button.
        var background = root.Child("Map").Add(new TouchArea()).FillWindow().Touchable();
        root.TopShade();
        root.CurrencyPanel(right: [TopPanelCurrency.Gold, TopPanelCurrency.Diamond]);

        // The sheet sits inside this object so that the view can scale and shift the whole panel
        // without touching the sheet's own offset.
        var side = root.Child("Side").Fill();
        // The height of 800 is only a start value, as the view replaces it with one that fits the
        // current page.
        var holder = side.Child("Sheet").Bottom(700, 800, y: 12).SlidesIn(distance: 140);
        var builder = holder.Figure("hobb", height: 190).TopLeft(x: -22, y: -275);
        // Stops touches on the panel from reaching the background, where they would count as going
        // back.
        var sheet = holder.Frame().BlockTouches().Fill();
        var ribbon = sheet.Ribbon("", textSize: 47, out var title).Top(560, 115, y: -54);
        var overview = sheet.IconButton("arrow", Palette.Slate).TopLeft(64, 64, x: -4, y: -18);
        var info = sheet.IconButton("info", Palette.Blue, iconSize: 40).TopRight(64, 64, x: 4, y: -18);
        (overview.Object.Name, info.Object.Name) = ("Back", "Levels");

        return root.Add(new EmpireStructureMainDialogView
        {
            backgroundButton = background,
            side = side,
            sheet = holder,
            builder = builder.Object,
            title = title,
            classIcon = ribbon.Icon("", 48),
            overviewButton = overview,
            infoButton = info,
            tabContentContainer = sheet.Child("Content").Fill(),
        });
    }
}
