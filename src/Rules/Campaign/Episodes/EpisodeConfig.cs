using Game.Artifacts;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Definitions;
using Infrastructure.Content;

namespace Game.Campaign.Episodes;

/// An episode of the campaign, as defined by a row of campaign.json.
[Rows("campaign/campaign")]
public sealed class EpisodeConfig
{
    public required int Episode { get; init; }
    public required string Name { get; init; }
    public CharacterFaction Faction { get; init; }

    /// The names of the episode's stages, in their order.
    public required IReadOnlyList<string> Stages { get; init; }

    /// The battle maps of this campaign episode. Its stages use them in turn.
    public required IReadOnlyList<string> Maps { get; init; }

    /// The sceneries in which the episode's battles take place, in order: names of rows in sceneries.json. Each is used for an equal number of the episode's
    /// stages.
    public IReadOnlyList<string> Sceneries { get; init; } = [];

    /// The backdrop of the enemies in a stage's dialog. Null for the one of their faction.
    public BattleScenery? Backdrop { get; init; }

    /// The music of the episode's map, and the tracks for its battles, one of which is selected randomly.
    public required string Music { get; init; }
    public required IReadOnlyList<string> BattleMusic { get; init; }

    /// The artifact set that can be found in this episode. Null if there is none.
    public ArtifactSetData? Set { get; init; }

    public required CharacterBaseData Boss { get; init; }
    public required IReadOnlyList<CharacterBaseData> Front { get; init; }
    public required IReadOnlyList<CharacterBaseData> Back { get; init; }

    /// The common and uncommon heroes who can be won in this episode again and again.
    public IReadOnlyList<CharacterBaseData> Drops { get; init; } = [];

    /// Special settings of single stages, by stage number.
    public IReadOnlyDictionary<int, EpisodeStageConfig> Stage { get; init; } = new Dictionary<int, EpisodeStageConfig>();

    public EpisodeStageConfig PlanOf(int stage) => Stage.GetValueOrDefault(stage) ?? new();
    public string MapOf(int stage) => PlanOf(stage).Map ?? Maps[(stage - 1) % Maps.Count];
    public string? SceneryOf(int stage) => PlanOf(stage).Scenery ?? Sceneries.ElementAtOrDefault((stage - 1) * Sceneries.Count / Stages.Count);
}
