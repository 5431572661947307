namespace Game.Empire.Catalogue;

/// A condition for the next level of the castle.
public abstract record EmpireRequirement(int RequiredLevel);

public sealed record EmpireRequirementPlayerLevelReached(int RequiredLevel) : EmpireRequirement(RequiredLevel);

public sealed record EmpireRequirementStructureLevel(EmpireStructureInstance StructureInstance, int RequiredLevel) : EmpireRequirement(RequiredLevel);
