namespace Game.Battles.Automation;

/// Weights that apply only in a certain situation.
public sealed class AutomationSchemaFactorOverrideData
{
    public enum Types { LastEnemy = 1, NoAttackingAllies = 2 }

    public Types Type { get; init; }
    public IReadOnlyList<AutomationSchemaFactorData> Factors { get; init; } = [];
}
