/*
 * Builds the object tree of the dialog with a building's level table and passes its parts to the
 * view. Texts, pictures and rows stay empty here, since they depend on the building that the view
 * receives.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;
using Game.Widgets.Lists;
using static Game.Empire.Dialog.EmpireStructureLevelsDetailsDialogView;

namespace Game.Empire.Dialog;

public static class EmpireStructureLevelsDetailsDialogScene
{
    public const string Name = "EmpireStructureLevelsDetailsDialogScene";

    [SceneBuilder(Name)]
    public static EmpireStructureLevelsDetailsDialogView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind().Touchable();
        var dialog = root.Dialog("", width: 660, height: 940, out var title);
        // The header takes 8 to 64 from the top of this field, so the list starts at 66. Rows of
        // 572 in a field of 596 leave 12 at each side.
        var field = dialog.SunkField().Bottom(596, 672, y: 32);
        // Each row needs the SpriteGraphic, because the view fetches it from the row to paint the
        // background. ROW_HEIGHT must also match the height that the view reports to the list.
        var rows = field.SmartScroll(RowGap, new TemplateInstantiator<Component>(row => row.Top(RowWidth, ROW_HEIGHT).Add(new SpriteGraphic())))
            .FullHeight(596, top: 66, bottom: 8);
        rows.TopPadding = rows.bottomPadding = 4;
        return root.Add(new EmpireStructureLevelsDetailsDialogView
        {
            closeButtons = [backdrop, dialog.CloseButton()],
            titleText = title,
            picture = dialog.Child("Picture").Add(new SpriteGraphic()).TopLeft(150, 140, x: 38, y: 82),
            goodsIcon = dialog.Icon("gold", 58).TopLeft(x: 134, y: 168),
            subtitleText = dialog.Text("", TextStyles.Strong(31)).Aligned(Align.Start).AutoSize(22).TopLeft(420, 42, x: 204, y: 84),
            detailsText = dialog.Text("", TextStyles.Body(22)).Wrapped().AutoSize(17).Aligned(Align.Start, Align.Start).TopLeft(420, 100, x: 204, y: 128),
            header = field.Child("Header").Top(RowWidth, 56, y: 8),
            rows = rows,
        });
    }
}
