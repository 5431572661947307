using Game.Tutorials;

namespace Game.Battles.Control.Scripts;

/// Says what belongs to a step of a script. The battle doesn't wait for it.
public interface IScriptNarrator
{
    void OnShowDialog(IReadOnlyList<StoryState> dialog, bool hasDynamicHeight);

    /// As if the player had asked for the next line.
    void OnFinishDialog();
}
