using Game.Arena;
using Game.Stages;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Empire.Raids;

/// The settings shared by all towers, besides their levels.
[Table(File)]
public sealed class TowerStructureDefinition
{
    public const string File = "empire/towers.json";

    public int WarMachineCharacterId { get; init; }
    public IReadOnlyList<ArenaBattleMap> TowerMaps { get; init; } = [];
    public RuzOriBotSelectionConfiguration TowerBotSelectionConfiguration { get; init; } = new();

    /// The experience that each attacking hero has gained per day, depending on the raid's EffectiveDays. It increases with them, since higher levels need
    /// more experience.
    public IReadOnlyList<RangedKeyEntry<int>> XpPerHeroPerDay { get; init; } = [];

    public RuzOriBotSelectionConfiguration BotsOfDay(int days) => TowerBotSelectionConfiguration with { XpPerHeroPerDay = XpPerHeroPerDay.GetValue(days) };
}
