/*
 * Weight of one factor; an omitted Value means 1, not DefaultValue().
 */
namespace Game.Battles.Automation;

public sealed class AutomationSchemaFactorData
{
    public AutomationSchemaFactorType Type { get; init; }
    public float Value { get; init; } = 1;
}
