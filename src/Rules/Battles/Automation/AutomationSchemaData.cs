using Infrastructure.Content;

namespace Game.Battles.Automation;

/// The weights of a character's auto-battle decisions. Missing factors have their default values.
[Rows("battles/schemas")]
public sealed class AutomationSchemaData
{
    public IReadOnlyList<AutomationSchemaFactorData> Factors { get; init; } = [];
    public IReadOnlyList<AutomationSchemaFlags> Flags { get; init; } = [];
    public IReadOnlyList<AutomationSchemaFactorOverrideData> FactorOverrides { get; init; } = [];

    float[]? factors;

    /// The weight of this factor in the character's auto-battle decisions, without the overrides for special situations.
    public float GetFactor(AutomationSchemaFactorType type) => (factors ??= FindFactors())[(int)type];

    float[] FindFactors()
    {
        var types = Enum.GetValues<AutomationSchemaFactorType>();
        var found = new float[types.Max(type => (int)type) + 1];
        foreach (var type in types) found[(int)type] = Factors.FirstOrDefault(factor => factor.Type == type)?.Value ?? type.DefaultValue();
        return found;
    }
}
