/*
 * Builds the region dialog inside a given scene object and returns its ChooseRegionDialog, ready
 * for InitAndDisplay.
 */
using Engine;
using Engine.Building;
using Game.Kit;
using Game.Widgets.Lists;

namespace Game.Guilds.Regions;

static class ChooseRegionScene
{
    const float Width = 660, Height = 1010;

    /// Creates the dialog for selecting a country as a part of another scene.
    public static ChooseRegionDialog Build(SceneObject root)
    {
        root.Fill();
        var backdrop = root.BlurBehind().Touchable();
        var dialog = root.Child("Room").Fill(sides: 20, ends: 60).Child("Place").Center(Width, Height).Shrinks().Dialog("Guilds.Region", Width, Height);
        // The field is 610 wide, and the list inside it 594. That fits a RegionFlagRow: six cells
        // of 92 and seven gaps of 6.
        var field = dialog.SunkField().FullHeight(Width - 50, top: 84, bottom: 168);
        // The header template comes first and the flag row second, as
        // ChooseRegionDialog.TemplateIndexForItemAt numbers them 0 and 1.
        return root.Add(new ChooseRegionDialog
        {
            background = backdrop,
            smartScroll = field.SmartScroll(spacing: 8, new TemplateInstantiator<Component>(RegionGroupHeader.Build),
                new TemplateInstantiator<Component>(RegionFlagRow.Build))
                .Fill(sides: 8, ends: 6),
            chosenText = dialog.Text("", TextStyles.Strong(27)).AutoSize(18).Bottom(560, 40, y: 116),
            confirmButton = dialog.ActionButton("General.Ok", Palette.Green, textSize: 34).AsDefault().Bottom(260, 84, y: 24),
            closeButton = dialog.CloseButton(),
        });
    }
}
