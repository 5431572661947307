using Game.Battles;
using Game.Battles.Starts;
using Game.Stages;

namespace Game.Completion.Actions;

/// What one mode offers besides the start of its battles. Each mode binds its own; one that doesn't offers nothing.
public interface IBattleModeOptions
{
    bool Fits(IBattleStageData stage);

    /// The server must hear of these battles: without a connection none begins.
    bool NeedsConnection => false;

    /// Where its enemies have gone with their time, it says so, or tells what brings them back.
    bool IsStillThere(BattleInfo battle) => true;

    /// False where the player can't pay.
    bool Start(BattleInfo battle, bool isMultiBattle, IBattleStarter starter) => starter.StartBattle(battle, isMultiBattle);

    bool AllowsRewardsBooster(BattleInfo battle) => false;
    bool AllowsMultiBattle(BattleInfo battle) => false;

    /// Sets the battle to how the switch begins.
    QuickBattleToggleData? CreateQuickBattleToggle(BattleInfo battle) => null;
}
