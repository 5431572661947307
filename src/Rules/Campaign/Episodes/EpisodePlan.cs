using Game.Characters;
using Game.Characters.Definitions;
using Infrastructure.Content;

namespace Game.Campaign.Episodes;

/// An episode as it is written: a row of campaign.json.
[Rows("campaign/campaign")]
public sealed class EpisodePlan
{
    public required int Episode { get; init; }
    public required string Name { get; init; }
    public CharacterFaction Faction { get; init; }

    /// The names of its stages, in their order.
    public required IReadOnlyList<string> Stages { get; init; }

    /// Stages take turns with these.
    public required IReadOnlyList<string> Maps { get; init; }
    public string? Music { get; init; }
    public string? Set { get; init; }

    public required CharacterBaseData Boss { get; init; }
    public required IReadOnlyList<CharacterBaseData> Front { get; init; }
    public required IReadOnlyList<CharacterBaseData> Back { get; init; }

    /// What is special about a stage, by its number.
    public IReadOnlyDictionary<int, StagePlan> Stage { get; init; } = new Dictionary<int, StagePlan>();
}
