using Game.Battles;
using Game.Battles.Starts;
using Game.Stages;

namespace Game.Completion.Actions;

/// What a game mode allows for its battles, such as reward boosters, repeated battles and quick battles. Modes without an implementation have none of these
/// options.
public interface IBattleModeOptions
{
    bool Supports(IBattleStageData stage);

    /// True if the battle can't start without a connection, since the server must know about it.
    bool NeedsConnection => false;

    /// False if the battle is no longer available, for example because its event has ended. The implementation then tells the player.
    bool IsStillAvailable(BattleInfo battle) => true;

    /// Starts the battle. False if the player can't pay for it.
    bool Start(BattleInfo battle, bool isMultiBattle, IBattleStarter starter) => starter.StartBattle(battle, isMultiBattle);

    bool AllowsRewardsBooster(BattleInfo battle) => false;
    bool AllowsMultiBattle(BattleInfo battle) => false;

    /// Creates the toggle for quick battles, which are simulated without being shown, and sets the battle to the toggle's initial state. Null if the game
    /// mode has no quick battles.
    QuickBattleToggleData? CreateQuickBattleToggle(BattleInfo battle) => null;
}
