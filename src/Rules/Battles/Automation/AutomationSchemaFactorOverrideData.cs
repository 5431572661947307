namespace Game.Battles.Automation;

/// Factors that hold in a certain situation only.
public sealed class AutomationSchemaFactorOverrideData
{
    public enum Types { LastEnemy = 1, NoAttackingAllies = 2 }

    public Types Type { get; init; }
    public IReadOnlyList<AutomationSchemaFactorData> Factors { get; init; } = [];
}
