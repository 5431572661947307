/*
 * Builds the dialog that asks for an account name or password, and the rows for known names. Build
 * leaves the list empty; AccountSignInDialog later adds one Row for each name and sets the
 * dialog's height.
 */
using Engine;
using Engine.Building;
using Game.Kit;
using Game.Wording;
using Infrastructure.Cloud;

namespace Game.CloudSaves;

public static class AccountNameScene
{
    public const string Name = "PlatformNameScene";
    /// <summary>
    /// The list takes the dialog's height less 186 + 262 = 448, so it has room only once the dialog
    /// has been made taller than HeightWithoutNames.
    /// </summary>
    public const float Width = 627, HeightWithoutNames = 440, RowHeight = 88;

    [SceneBuilder(Name)]
    public static AccountSignInDialog Build(SceneObject root)
    {
        root.BlurBehind();
        var dialog = root.Dialog(GameConsts.Cloud.PROVIDER_DISPLAY_NAME, Width, HeightWithoutNames);
        var explanation = dialog.Text("Cloud.CloudDescription", TextStyles.Body(26)).Wrapped().AutoSize(18).Top(539, 84, y: 92);
        var list = dialog.SunkField().FullHeight(555, top: 186, bottom: 262);

        return root.Add(new AccountSignInDialog
        {
            frame = dialog.Object,
            explanation = explanation,
            list = list.Object,
            rows = list.Viewport().Fill(inset: 8).Child("Names").Top(531, 0).Scrolls(),
            newName = dialog.WritingField("Cloud.NewName", IPlayerAccount.MaxNameLength).Bottom(555, 80, y: 164),
            connectButton = dialog.ActionButton("Cloud.Connect", Palette.Yellow).AsDefault().Bottom(340, 109, y: 36),
            closeButton = dialog.CloseButton(),
        });
    }

    public static Engine.Input.Button Row(SceneObject rows, string name, int index)
    {
        // Each row is 80 high in a step of 88, with 4 free above and below: row 1 starts at -92.
        var row = rows.ListRow(RowHeight - 8).Move(y: -index * RowHeight - 4);
        row.Icon("link", 46).Left(x: 20);
        row.Text("", TextStyles.Strong(29)).AutoSize(18).Fill(sides: 80, ends: 8).Says(name);
        return row.Clickable();
    }
}
