namespace Game.Empire.Catalogue;

/// The levels of all buildings of one type.
public sealed class EmpireStructureDefinition(EmpireStructureType type)
{
    public EmpireStructureType Type => type;

    /// Level 1 stands first.
    public IReadOnlyList<BaseStructureLevelDefinition> LevelConfigurations { get; internal set; } = [];

    /// 0 for buildings that produce nothing.
    public int ProductionCycleSeconds { get; init; }

    /// Null for a level that doesn't exist.
    public T? AtLevel<T>(int level) where T : BaseStructureLevelDefinition =>
        level >= 1 && level <= LevelConfigurations.Count ? LevelConfigurations[level - 1] as T : null;

    /// For a saved level that is too high, it returns the last one.
    public T? UpToLevel<T>(int level) where T : BaseStructureLevelDefinition => AtLevel<T>(Math.Min(level, LevelConfigurations.Count));
}
