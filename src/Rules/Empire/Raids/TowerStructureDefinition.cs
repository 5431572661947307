using Game.Arena;
using Game.Stages;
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
}
