namespace Game.Empire.Catalogue;

/// The ladder that all buildings of a type climb.
public sealed class EmpireStructureDefinition(EmpireStructureType type)
{
    public EmpireStructureType Type => type;

    /// Level 1 stands first.
    public IReadOnlyList<BaseStructureLevelDefinition> LevelConfigurations { get; internal set; } = [];

    /// 0 for what produces nothing.
    public int ProductionCycleSeconds { get; init; }

    /// None below level 1 and above the last.
    public T? AtLevel<T>(int level) where T : BaseStructureLevelDefinition =>
        level >= 1 && level <= LevelConfigurations.Count ? LevelConfigurations[level - 1] as T : null;

    /// For a saved level that lies beyond the ladder, the last.
    public T? UpToLevel<T>(int level) where T : BaseStructureLevelDefinition => AtLevel<T>(Math.Min(level, LevelConfigurations.Count));
}
