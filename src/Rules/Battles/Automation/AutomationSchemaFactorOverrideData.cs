namespace Game.Battles.Automation;

/// Weights for the decisions of the auto-battle that apply only in a certain situation, for example against the last enemy.
public sealed class AutomationSchemaFactorOverrideData
{
    public enum Types { LastEnemy = 1, NoAttackingAllies = 2 }

    public Types Type { get; init; }
    public IReadOnlyList<AutomationSchemaFactorData> Factors { get; init; } = [];
}
