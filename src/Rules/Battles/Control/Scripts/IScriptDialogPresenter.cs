using Game.Tutorials;

namespace Game.Battles.Control.Scripts;

/// Shows the dialogs of a script's steps. The battle doesn't wait for them.
public interface IScriptDialogPresenter
{
    void OnShowDialog(IReadOnlyList<StoryState> dialog, bool hasDynamicHeight);

    /// Goes on as if the player had asked for the next line.
    void OnFinishDialog();
}
