using Game.Battles;
using Game.PartySelection;
using Game.Screens;

namespace Game.Completion.Actions;

/// What the modes say of their battles.
public sealed class BattleModeOptionsProvider(Lazy<IReadOnlyList<IBattleModeOptions>> modes, IScreensStackManager screens)
{
    public IBattleModeOptions? Of(BattleInfo battle) => modes.Value.FirstOrDefault(known => battle.StageData is { } stage && known.Fits(stage));

    /// Asked before each battle: its time may have ended while the player chose, fought or read. The choice of heroes for it closes then.
    public bool IsStillThere(BattleInfo battle)
    {
        if (Of(battle)?.IsStillThere(battle) != false) return true;
        PartySelectionView.CloseIn(screens);
        return false;
    }
}
