namespace Game.Stages;

/// Enemies with common attributes. Without customAttributes, those of the stage are used.
public sealed record CustomEnemyDefinition(bool customAttributes, int level, int rank, int ascensionLevel, IReadOnlyList<int> characterIds)
{
    public bool IsValid => !customAttributes || (level >= 1 && rank >= 1 && ascensionLevel >= 0 && ascensionLevel <= rank && characterIds.Count > 0);
}
