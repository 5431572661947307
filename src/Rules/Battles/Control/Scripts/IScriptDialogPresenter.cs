using Game.Tutorials;

namespace Game.Battles.Control.Scripts;

/// Shows the dialogs of a tutorial's steps. The battle continues meanwhile.
public interface IScriptDialogPresenter
{
    void OnShowDialog(IReadOnlyList<StoryState> dialog, bool hasDynamicHeight);

    /// Continues the tutorial's dialog as if the player had clicked on to the next line.
    void OnFinishDialog();
}
