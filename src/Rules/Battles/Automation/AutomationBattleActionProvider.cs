using System.Collections.Immutable;

namespace Game.Battles.Automation;

public static class AutomationBattleActionProvider
{
    /// Of several the first counts.
    public static readonly ImmutableArray<AutomatedBattleAction> ForcedControlledActions =
    [
        new AutomatedBattleActionRunFromEnemies(),
        new AutomatedBattleActionForceDefaultAttackAbility(),
        new AutomatedBattleActionProvoked(),
    ];
}
