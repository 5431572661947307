namespace Game.Battles.Automation;

public static class AutomationBattleActionProvider
{
    /// Of several the first counts.
    public static readonly IReadOnlyList<AutomatedBattleAction> ForcedControlledActions =
    [
        new AutomatedBattleActionRunFromEnemies(),
        new AutomatedBattleActionForceDefaultAttackAbility(),
        new AutomatedBattleActionProvoked(),
    ];
}
