namespace Game.Empire.Catalogue;

/// One level of a building. The costs are those of reaching it.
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

/// A level of the forge, the recruitment center or the dragon pit. With a TimeModifier of 0.25, jobs are a quarter faster.
public record WorkshopLevelDefinition(int MaxJobLevelUnlocked, float TimeModifier) : BaseStructureLevelDefinition;

public sealed record ForgeLevelDefinition(int MaxJobLevelUnlocked, float TimeModifier, int ArtifactCap)
    : WorkshopLevelDefinition(MaxJobLevelUnlocked, TimeModifier);

public sealed record TowerStructureLevelDefinition(int WarMachineLevel, int WarMachineRank, int WarMachineAscension) : BaseStructureLevelDefinition;

/// A level that gives nothing. All buildings that StructureLevelGenerator doesn't know have such levels.
public sealed record GuildHallLevelDefinition : BaseStructureLevelDefinition;
