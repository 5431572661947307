using Game.Characters;
using Game.Stages;
using Infrastructure.Content;
using Infrastructure.Enums;

namespace Game.Arena;

/// The raids arena's boards: each class has its own, which may change with the tier.
[Table("arena/raids-maps.json")]
public sealed class TowersArenaBattleMaps
{
    public IReadOnlyList<BattleMapOption> fallbackMaps { get; init; } = [];
    public TowersArenaPerClassMaps faith { get; init; } = new();
    public TowersArenaPerClassMaps force { get; init; } = new();
    public TowersArenaPerClassMaps wisdom { get; init; } = new();
    public TowersArenaPerClassMaps valor { get; init; } = new();

    public IReadOnlyList<BattleMapOption> GetMapsOrFallback(CharacterClasses partyClass, TierType tierType) =>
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

/// The boards of a class, for tiers that have none of their own.
public sealed record TowersArenaPerClassMaps
{
    public IReadOnlyList<BattleMapOption> maps { get; init; } = [];
    public IReadOnlyList<TowersArenaPerTierMaps> tierMaps { get; init; } = [];

    public IReadOnlyList<BattleMapOption> GetMapsForTier(TierType tierType) => tierMaps.FirstOrDefault(entry => entry.tier == tierType)?.maps ?? maps;
}

public sealed record TowersArenaPerTierMaps(TierType tier, IReadOnlyList<BattleMapOption> maps);
