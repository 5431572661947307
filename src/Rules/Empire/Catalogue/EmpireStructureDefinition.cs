namespace Game.Empire.Catalogue;

/// A type of building with all its levels.
public sealed class EmpireStructureDefinition(EmpireStructureType type)
{
    public EmpireStructureType Type => type;

    /// The levels of the building, starting with level 1.
    public IReadOnlyList<BaseStructureLevelDefinition> LevelConfigurations { get; internal set; } = [];

    /// The duration of a production cycle. 0 for buildings that produce nothing.
    public int ProductionCycleSeconds { get; init; }

    /// The values of the building at this level. Null if the level doesn't exist.
    public T? AtLevel<T>(int level) where T : BaseStructureLevelDefinition =>
        level >= 1 && level <= LevelConfigurations.Count ? LevelConfigurations[level - 1] as T : null;

    /// The values of the building at this level, or at its last level if a saved level is too high.
    public T? UpToLevel<T>(int level) where T : BaseStructureLevelDefinition => AtLevel<T>(Math.Min(level, LevelConfigurations.Count));
}
