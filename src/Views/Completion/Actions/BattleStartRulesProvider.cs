using Game.Battles;
using Game.PartySelection;
using Game.Screens;

namespace Game.Completion.Actions;

/// Finds out what the game mode of a battle allows, such as reward boosters, repeated battles and quick battles.
public sealed class BattleStartRulesProvider(Lazy<IReadOnlyList<IBattleModeOptions>> modes, IScreensStackManager screens)
{
    public IBattleModeOptions? Of(BattleInfo battle) => modes.Value.FirstOrDefault(known => battle.StageData is { } stage && known.Supports(stage));

    /// Called before each battle. If the battle is no longer available, for example because the dungeon has closed, closes the party selection and returns
    /// false.
    public bool IsStillAvailable(BattleInfo battle)
    {
        if (Of(battle)?.IsStillAvailable(battle) != false) return true;
        PartySelectionView.CloseIn(screens);
        return false;
    }
}
