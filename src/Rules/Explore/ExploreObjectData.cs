using Game.Characters.Definitions;
using Game.Explore.Behaviours;
using Game.Rewards;

namespace Game.Explore;

/// The definition of an object or a person on an exploration map.
public sealed class ExploreObjectData
{
    static readonly ExploreObjectTemplate plain = new();

    /// The letter or sign that marks the object's position in the text map of a land, which the player explores on foot.
    public required string At { get; init; }

    public ExploreObjectTemplate Kind { get; init; } = plain;
    public string? Picture { get => field ?? Kind.Picture; init; }

    /// True if the object appears on the explored map only when another object enables it.
    public bool IsHidden { get; init; }

    /// The character, if this object on an exploration map is a person.
    public CharacterBaseData? Character { get; init; }
    public bool shouldLookRight { get; init; } = true;

    /// The id of the battle that the player can fight at this object while he explores a land on foot. Null if there is none.
    public string? stageId { get; init; }

    public PlayerReward? Reward { get; init; }
    public bool randomizeAmount { get; init; }

    /// The behaviours that only this object in the land has, in addition to those of its template. Each inner list is a chain of steps that follow one
    /// another.
    public IReadOnlyList<IReadOnlyList<ExploreBehaviour>> Does { get; init; } = [];

    public IEnumerable<IReadOnlyList<ExploreBehaviour>> Chains => Kind.Does.Concat(Does);

    /// True if the player can leave the explored land through this object and return to his kingdom, and is told no story before.
    public bool IsPlainWayHome => Chains.Any(chain => chain.Any(behaviour => behaviour is ExploreExitBehaviour { shouldOpenCampaign: false })
        && !chain.Any(behaviour => behaviour is ExploreShowStoryDialogBehaviour));
}
