namespace Game.Empire.Catalogue;

/// One level of a building. Its costs buy the step to it.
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

/// Of the forge, the recruitment center and the dragon pit. The time modifier is a share: 0.25 makes jobs a quarter faster.
public record WorkshopLevelDefinition(int MaxJobLevelUnlocked, float TimeModifier) : BaseStructureLevelDefinition;

public sealed record ForgeLevelDefinition(int MaxJobLevelUnlocked, float TimeModifier, int ArtifactCap) : WorkshopLevelDefinition(MaxJobLevelUnlocked, TimeModifier);

public sealed record TowerStructureLevelDefinition(int WarMachineLevel, int WarMachineRank, int WarMachineAscension) : BaseStructureLevelDefinition;

/// Gives nothing. Every building of which KingdomLadders says no more has such levels.
public sealed record GuildHallLevelDefinition : BaseStructureLevelDefinition;
