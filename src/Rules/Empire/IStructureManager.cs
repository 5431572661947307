namespace Game.Empire;

/// One building of the kingdom.
public interface IStructureManager
{
    EmpireStructureType StructureType { get; }
    string LocalizedName { get; }
}

/// A building has been built, or has reached its next level.
public readonly record struct EmpireStructureUpgradedSignal(IStructureManager StructureManager);
