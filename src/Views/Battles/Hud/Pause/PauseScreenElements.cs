/*
 * Builds the pause dialog of a battle, which starts hidden, and hands its parts to one
 * PauseBattleContainer. PauseScreen makes the root, the backdrop and the dialog first, because the
 * container is filled from them. Switches adds the row with the two audio toggles, which the
 * container holds as a single object.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Kit;
using Game.Profiles;
using Game.Screens;

namespace Game.Battles.Hud.Pause;

public static class PauseScreenElements
{
    /// Creates the pause dialog and the listener for the key that opens it.
    public static PauseBattleContainer PauseScreen(this ISceneElement parent, BattleSpeedScale speed, BackButtonListener listener)
    {
        var root = parent.Child("Pause").Fill().Hidden();
        var backdrop = root.BlurBehind().Touchable();
        var dialog = root.Dialog("Battle.Menu.Pause", width: 620, height: 400, out var title);
        var pause = root.Add(new PauseBattleContainer
        {
            speed = speed,
            backgroundButton = backdrop,
            mainAlertContainer = dialog.Object,
            titleText = title,
            sounds = Switches(dialog),
            messageText = dialog.Text("", TextStyles.Body(29)).Wrapped().AutoSize(22).Center(520, 140, y: 45),
            supportButton = dialog.ActionButton("General.Support", Palette.Slate, textSize: 26, icon: "support").Below(240, 72, gap: 28),
            retreatButton = dialog.ActionButton("Battle.Menu.Retreat", Palette.Red, textSize: 32).Bottom(250, 100, x: -137, y: 44),
            continueButton = dialog.ActionButton("Battle.Menu.Continue", Palette.Green, textSize: 32).Bottom(250, 100, x: 137, y: 44),
        });
        // Goes on the parent, outside the root that starts hidden, and comes last because it needs
        // the finished container.
        parent.Object.Add(new BattleShowPauseOnBackPress { pauseBattleContainer = pause, backButtonListener = listener });
        return pause;
    }

    static SceneObject Switches(ISceneElement dialog)
    {
        // Has the same centre as the message text, which also sits at y 45, so the two would
        // overlap if both were shown.
        var row = dialog.Child("Sounds").Center(520, 90, y: 45);
        row.Add(new SoundSwitches { musicToggle = Switch("music", x: -137), soundsToggle = Switch("sound", x: 137) });
        return row;

        Toggle Switch(string icon, float x)
        {
            // With x = -137 the icon is centred at -197 and the switch at -97. The icon then ends
            // at -159 and the switch begins at -147, which leaves a gap of 12.
            row.Icon(icon, 76).Center(76, 76, x: x - 60);
            return row.Switch().Center(100, 53, x: x + 40);
        }
    }
}
