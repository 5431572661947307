using Game.Arena;
using Game.Stages;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Empire.Raids;

/// The settings that all towers share, besides their levels.
[Table(File)]
public sealed class TowerStructureDefinition
{
    public const string File = "empire/towers.json";

    public int WarMachineCharacterId { get; init; }
    public IReadOnlyList<BattleMapOption> TowerMaps { get; init; } = [];
    public RuzOriBotSelectionConfiguration TowerBotSelectionConfiguration { get; init; } = new();

    /// The experience that a raider gets for each day, by the raid's effective days. Levels need more and more of it, so a single amount wouldn't do.
    public IReadOnlyList<RangedKeyEntry<int>> XpPerHeroPerDay { get; init; } = [];

    public RuzOriBotSelectionConfiguration BotsOfDay(int days) => TowerBotSelectionConfiguration with { XpPerHeroPerDay = XpPerHeroPerDay.GetValue(days) };
}
