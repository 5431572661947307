/*
 * Lays out the reminder popup and hands its two buttons to AskForPushPermissionsPopup, which holds
 * the behaviour.
 */
using Engine;
using Engine.Building;
using Game.Kit;

namespace Game.Notifications;

public static class AskForPushPermissionsScene
{
    public const string Name = "AskForPushPermissionsScene";

    [SceneBuilder(Name)]
    public static AskForPushPermissionsPopup Build(SceneObject root)
    {
        root.BlurBehind();
        var dialog = root.Dialog("Popups.Reminders.Title", width: 627, height: 520);
        dialog.Icon("bell", 130).Top(y: 90);
        dialog.Text("Popups.Reminders.Hint", TextStyles.Body(29)).Wrapped().AutoSize(22).Top(539, 125, y: 230);

        // The buttons span -280 to -62 and about -47 to 280, a centred pair with a gap of about
        // 15. Changing one width means adjusting the offsets too.
        return root.Add(new AskForPushPermissionsPopup
        {
            laterButton = dialog.ActionButton("Popups.Reminders.Later", Palette.Slate).Bottom(218, 109, x: -171, y: 36),
            approveButton = dialog.ActionButton("General.Yes", Palette.Green).AsDefault().Bottom(327, 109, x: 116, y: 36),
        });
    }
}
