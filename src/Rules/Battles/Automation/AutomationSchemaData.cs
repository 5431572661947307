using Infrastructure.Content;

namespace Game.Battles.Automation;

/// What a character cares for when it plays by itself. Factors that are left out have their default value.
[Rows("battles/schemas")]
public sealed class AutomationSchemaData
{
    public IReadOnlyList<AutomationSchemaFactorData> Factors { get; init; } = [];
    public IReadOnlyList<AutomationSchemaFlags> Flags { get; init; } = [];
    public IReadOnlyList<AutomationSchemaFactorOverrideData> FactorOverrides { get; init; } = [];
}
