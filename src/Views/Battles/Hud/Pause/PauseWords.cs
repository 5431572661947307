/*
 * Builds a pause dialog that starts hidden, with a veil behind it and the audio toggles below it,
 * on either side of the support button. PauseScreen collects the dialog's parts in a
 * PauseBattleContainer, then adds the SoundSwitches to the dialog, and last connects a back button
 * listener that it creates itself.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Screens;
using Game.Widgets.Audio;

namespace Game.Battles.Hud.Pause;

public static class PauseWords
{
    /// With the key that opens it.
    public static PauseBattleContainer PauseScreen(this IPlaced at, BattleSpeedScale speed)
    {
        var root = at.Child("Pause").Fill().Hidden();
        var veil = root.Veil().Touchable();
        var dialog = root.Dialog("Battle.Menu.Pause", width: 620, height: 400);
        // The title is found by searching the dialog's children for an ArchedLabel, so the dialog
        // must contain one by now.
        var pause = root.Add(new PauseBattleContainer
        {
            speed = speed,
            backgroundButton = veil,
            mainAlertContainer = dialog.Object,
            titleText = dialog.Object.FindComponentInChildren<ArchedLabel>()!,
            picture = dialog.Icon("battle", 130).Move(y: 45).Object,
            messageText = dialog.Text("", Letters.Body(29)).Wrapped().AutoSize(22).Center(520, 140, y: 45),
            supportButton = dialog.ActionButton("General.Support", Palette.Slate, textSize: 26, icon: "support").Below(240, 72, gap: 28),
            retreatButton = dialog.ActionButton("Battle.Menu.Retreat", Palette.Red, textSize: 32).Bottom(250, 100, x: -137, y: 44),
            continueButton = dialog.ActionButton("Battle.Menu.Continue", Palette.Green, textSize: 32).Bottom(250, 100, x: 137, y: 44),
        });
        dialog.Object.Add(new SoundSwitches { Music = Switch("music", x: -225), Sounds = Switch("sound", x: 225) });
        // Both components go on the element that holds the dialog, not on the root that starts
        // hidden.
        at.Object.Add(new BattleShowPauseOnBackPress { pauseBattleContainer = pause, backButtonListener = at.Object.Add(new BackButtonListener()) });
        return pause;

        Toggle Switch(string icon, float x)
        {
            // Same height and gap as the support button, so all three form one line. At x = -225 a
            // toggle spans -310 to -140: flush with the edge of the 620 wide dialog, and 20 away
            // from the button, which begins at -120.
            var place = dialog.Child(icon).Below(170, 72, gap: 28).Move(x: x);
            place.Icon(icon, 56).Left(56, 56);
            return place.Switch().Right();
        }
    }
}
