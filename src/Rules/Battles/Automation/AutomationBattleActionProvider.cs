using System.Collections.Immutable;

namespace Game.Battles.Automation;

public static class AutomationBattleActionProvider
{
    /// Behaviours forced by statuses. If several apply to a character, the first one counts.
    public static readonly ImmutableArray<AutomatedBattleAction> ForcedControlledActions =
    [
        new AutomatedBattleActionRunFromEnemies(),
        new AutomatedBattleActionForceDefaultAttackAbility(),
        new AutomatedBattleActionProvoked(),
    ];
}
