namespace Game.Empire.Catalogue;

/// One level of a building, with the costs of reaching it.
public abstract record BaseStructureLevelDefinition
{
    public required int Level { get; init; }
    public required EmpireStructureCosts Costs { get; init; }
}

public abstract record ArmyCapLevelDefinition(int ArmyCap) : BaseStructureLevelDefinition;

public sealed record HomeStructureLevelDefinition(int ArmyCap) : ArmyCapLevelDefinition(ArmyCap);

public sealed record CastleLevelDefinition(
    int ArmyCap,
    IReadOnlyList<EmpireRequirement> Requirements,
    IReadOnlyList<EmpireStructureInstance> StructuresToUnlockOnLevel,
    IReadOnlyList<EmpireZoneInstance> ZonesToUnlockOnLevel) : ArmyCapLevelDefinition(ArmyCap);

public sealed record ProducingStructureLevelDefinition(
    int QuantityPerTimeUnit,
    int WorkersCount,
    int RequiredStarsForFullProduction,
    int RequiredAscensionStarsForFullProduction) : BaseStructureLevelDefinition;

/// A level of the forge, the recruitment center or the dragon pit. A TimeModifier of 0.25 makes jobs 25 % faster.
public record WorkshopLevelDefinition(int MaxJobLevelUnlocked, float TimeModifier) : BaseStructureLevelDefinition;

public sealed record ForgeLevelDefinition(int MaxJobLevelUnlocked, float TimeModifier, int ArtifactCap)
    : WorkshopLevelDefinition(MaxJobLevelUnlocked, TimeModifier);

public sealed record TowerStructureLevelDefinition(int WarMachineLevel, int WarMachineRank, int WarMachineAscension) : BaseStructureLevelDefinition;

/// A level without benefits. Used for all buildings that StructureLevelGenerator doesn't handle.
public sealed record GuildHallLevelDefinition : BaseStructureLevelDefinition;
