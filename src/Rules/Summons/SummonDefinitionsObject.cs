using Infrastructure.Content;
using Infrastructure.Logging;

namespace Game.Summons;

[Table("summons/summons.json")]
public sealed class SummonDefinitionsObject : ISummonDefinitions
{
    public IReadOnlyList<SummonConfigData> FixedSummons { get; init; } = [];
    public IReadOnlyList<string> SummonIcons { get; init; } = [];

    public string SafelyGetIcon(int iconIndex)
    {
        if (iconIndex >= 0 && iconIndex < SummonIcons.Count) return SummonIcons[iconIndex];
        VududuzLogger.LogReportedError($"Summon icon sprite index out of bounds (Index: {iconIndex}, Count: {SummonIcons.Count})");
        return SummonIcons.FirstOrDefault() ?? "heroes";
    }
}
