using Game.Stages;
using Infrastructure.Content;
using Infrastructure.Enums;

namespace Game.Arena;

/// The maps on which arena battles are fought, for the bronze, silver, gold and diamond tiers.
[Table("arena/maps.json")]
public sealed class RuzOriTierMapsConfig
{
    public IReadOnlyList<ArenaBattleMap> bronze { get; init; } = [];
    public IReadOnlyList<ArenaBattleMap> silver { get; init; } = [];
    public IReadOnlyList<ArenaBattleMap> gold { get; init; } = [];
    public IReadOnlyList<ArenaBattleMap> diamond { get; init; } = [];

    /// The battle maps for arena tiers that have none of their own.
    public IReadOnlyList<ArenaBattleMap> fallbackMaps { get; init; } = [];

    public IReadOnlyList<ArenaBattleMap> GetMapsForTierOrFallback(TierType tierType) => GetMapsForTier(tierType) is [_, ..] maps ? maps : fallbackMaps;

    IReadOnlyList<ArenaBattleMap>? GetMapsForTier(TierType tierType) => tierType switch
    {
        TierType.Bronze1 or TierType.Bronze2 or TierType.Bronze3 or TierType.Bronze4 => bronze,
        TierType.Silver1 or TierType.Silver2 or TierType.Silver3 or TierType.Silver4 => silver,
        TierType.Gold1 or TierType.Gold2 or TierType.Gold3 or TierType.Gold4 or TierType.Gold5 => gold,
        TierType.Diamond => diamond,
        _ => SwitchCaseUtils.UnhandledEnumValue<TierType, IReadOnlyList<ArenaBattleMap>?>(tierType),
    };
}
