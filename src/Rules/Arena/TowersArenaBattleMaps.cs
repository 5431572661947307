using Game.Characters;
using Game.Stages;
using Infrastructure.Content;
using Infrastructure.Enums;

namespace Game.Arena;

/// The maps of the raids arena for each class, which can depend on the tier.
[Table("arena/raids-maps.json")]
public sealed class TowersArenaBattleMaps
{
    public IReadOnlyList<ArenaBattleMap> fallbackMaps { get; init; } = [];
    public TowersArenaPerClassMaps faith { get; init; } = new();
    public TowersArenaPerClassMaps force { get; init; } = new();
    public TowersArenaPerClassMaps wisdom { get; init; } = new();
    public TowersArenaPerClassMaps valor { get; init; } = new();

    public IReadOnlyList<ArenaBattleMap> GetMapsOrFallback(CharacterClasses partyClass, TierType tierType) =>
        GetMapsForClass(partyClass)?.GetMapsForTier(tierType) is [_, ..] maps ? maps : fallbackMaps;

    TowersArenaPerClassMaps? GetMapsForClass(CharacterClasses partyClass) => partyClass switch
    {
        CharacterClasses.Faith => faith,
        CharacterClasses.Force => force,
        CharacterClasses.Wisdom => wisdom,
        CharacterClasses.Valor => valor,
        _ => SwitchCaseUtils.UnhandledEnumValue<CharacterClasses, TowersArenaPerClassMaps?>(partyClass),
    };
}

/// The battle maps of the raids arena for one hero class. Some arena tiers have their own maps.
public sealed record TowersArenaPerClassMaps
{
    public IReadOnlyList<ArenaBattleMap> maps { get; init; } = [];
    public IReadOnlyList<TowersArenaPerTierMaps> tierMaps { get; init; } = [];

    public IReadOnlyList<ArenaBattleMap> GetMapsForTier(TierType tierType) => tierMaps.FirstOrDefault(entry => entry.tier == tierType)?.maps ?? maps;
}

public sealed record TowersArenaPerTierMaps(TierType tier, IReadOnlyList<ArenaBattleMap> maps);
