using Game.Arena;
using Game.Stages;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Empire.Raids;

/// The settings shared by all defence towers of the kingdom, besides their levels.
[Table(File)]
public sealed class TowerStructureDefinition
{
    public const string File = "empire/towers.json";

    public int WarMachineCharacterId { get; init; }
    public IReadOnlyList<ArenaBattleMap> TowerMaps { get; init; } = [];
    public RuzOriBotSelectionConfiguration TowerBotSelectionConfiguration { get; init; } = new();

    /// The experience that the enemies in a raid on the player's towers have gained per day. Depends on EffectiveDays, the days for which these simulated
    /// players have played, since higher levels need more experience.
    public IReadOnlyList<RangedKeyEntry<int>> XpPerHeroPerDay { get; init; } = [];

    public RuzOriBotSelectionConfiguration BotsOfDay(int days) => TowerBotSelectionConfiguration with { XpPerHeroPerDay = XpPerHeroPerDay.GetValue(days) };
}
