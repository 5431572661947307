/*
 * Builds the dialog in which the player chooses between the local save and the cloud save. Option
 * creates the two cards, which are alike except for title and icon. Their player texts stay empty
 * here, and CloudConflictDialogView fills them when it receives the two saves.
 */
using Engine;
using Engine.Building;
using Game.Kit;
using Game.Wording;

namespace Game.CloudSaves;

public static class CloudConflictDialogScene
{
    public const string Name = "CloudConflictDialogScene";

    [SceneBuilder(Name)]
    public static CloudConflictDialogView Build(SceneObject root)
    {
        root.BlurBehind();
        var dialog = root.Dialog("Cloud.ChooseSave", width: 680, height: 740);
        dialog.Text("Cloud.ChooseSaveHint", TextStyles.Body(26)).Wrapped().AutoSize(18).Top(600, 76, y: 92);

        return root.Add(new CloudConflictDialogView
        {
            localSaveOption = Option(dialog, "LocalSave", GameConsts.Cloud.LocalSave, "home").Top(298, 384, x: -157, y: 184),
            cloudSaveOption = Option(dialog, "CloudSave", GameConsts.Cloud.CloudSave, "cloud").Top(298, 384, x: 157, y: 184),
            cancelButton = dialog.ActionButton("General.Cancel", Palette.Slate, textSize: 32).PressedByEscape().BottomLeft(220, 109, x: 34, y: 36),
            continueButton = dialog.ActionButton("General.Continue", Palette.Yellow).Irreversible().BottomRight(378, 109, x: -34, y: 36),
        });
    }

    static SaveConflictOptionView Option(ISceneElement dialog, string name, string saveType, string icon)
    {
        var option = dialog.Child(name);
        var card = option.Card().Fill();
        card.Text(saveType, TextStyles.Quiet(22)).AutoSize(14).Top(260, 34, y: 18);
        var portrait = card.Child("Portrait").Top(160, 160, y: 60);
        // Overlaps the lower right corner of the portrait, which reaches down to 220.
        card.Icon(icon, 62).Top(x: 68, y: 166);

        return option.Add(new SaveConflictOptionView
        {
            card = card,
            button = card.Clickable(),
            portrait = portrait,
            playerNameText = card.Text("", TextStyles.Strong(31)).AutoSize(14).Top(266, 44, y: 236),
            playerLevelText = card.Text("", TextStyles.Strong(26)).Top(266, 36, y: 282),
            saveAgeText = card.Text("", TextStyles.Quiet(22)).AutoSize(14).Top(266, 32, y: 322),
        });
    }
}
