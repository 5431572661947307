namespace Game.Stages;

/// Enemies of one strength; without attributes of their own they are as strong as the stage says.
public sealed record CustomEnemyDefinition(bool customAttributes, int level, int rank, int ascensionLevel, IReadOnlyList<int> characterIds)
{
    public bool IsValid => !customAttributes || (level >= 1 && rank >= 1 && ascensionLevel >= 0 && ascensionLevel <= rank && characterIds.Count > 0);
}
