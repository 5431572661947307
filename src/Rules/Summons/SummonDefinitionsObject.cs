/*
 * Holds the summon definitions of a content table, the fixed summons and the sprite names of their
 * icons, and looks up an icon without throwing.
 */
using Infrastructure.Content;
using Infrastructure.Logging;

namespace Game.Summons;

[Table("summons/summons.json")]
public sealed class SummonDefinitionsObject : ISummonDefinitions
{
    public IReadOnlyList<SummonConfigData> FixedSummons { get; init; } = [];
    public IReadOnlyList<string> SummonIconSprites { get; init; } = [];

    public string SafelyGetIcon(int iconIndex)
    {
        if (iconIndex >= 0 && iconIndex < SummonIconSprites.Count) return SummonIconSprites[iconIndex];
        VududuzLogger.LogReportedError($"Summon icon sprite index out of bounds (Index: {iconIndex}, Count: {SummonIconSprites.Count})");
        // An empty list has no first sprite either, so the result is then "heroes".
        return SummonIconSprites.FirstOrDefault() ?? "heroes";
    }
}
