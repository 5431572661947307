namespace Game.Empire.Catalogue;

/// What must be true before the castle may rise.
public abstract record EmpireRequirement(int RequiredLevel);

public sealed record EmpireRequirementPlayerLevelReached(int RequiredLevel) : EmpireRequirement(RequiredLevel);

public sealed record EmpireRequirementStructureLevel(EmpireStructureInstance StructureInstance, int RequiredLevel) : EmpireRequirement(RequiredLevel);
