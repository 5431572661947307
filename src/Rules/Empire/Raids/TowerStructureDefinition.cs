using Game.Arena;
using Game.Stages;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Empire.Raids;

/// What all towers share beside their ladder.
[Table(File)]
public sealed class TowerStructureDefinition
{
    public const string File = "empire/towers.json";

    public int WarMachineCharacterId { get; init; }
    public IReadOnlyList<BattleMapChoice> TowerMaps { get; init; } = [];
    public RuzOriBotSelectionConfiguration TowerBotSelectionConfiguration { get; init; } = new();

    /// By a raid's effective days. Levels get ever dearer while the estimate climbs evenly, so no single amount keeps up with it.
    public IReadOnlyList<RangedKeyEntry<int>> XpPerHeroPerDay { get; init; } = [];

    public RuzOriBotSelectionConfiguration BotsOfDay(int days) => TowerBotSelectionConfiguration with { XpPerHeroPerDay = XpPerHeroPerDay.GetValue(days) };
}
