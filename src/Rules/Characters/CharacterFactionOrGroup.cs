/*
 * Wraps either a faction or a group, never both, so that a list can be filtered by one kind of
 * value. The private constructor leaves Create as the way to get an instance, which it takes from
 * tables built once with one shared instance per enum value.
 */
namespace Game.Characters;

/// A filter for lists of heroes: one faction or a group of factions.
public sealed record CharacterFactionOrGroup
{
    static readonly Dictionary<CharacterFaction, CharacterFactionOrGroup> factions =
        Enum.GetValues<CharacterFaction>().ToDictionary(faction => faction, faction => new CharacterFactionOrGroup { faction = faction });

    static readonly Dictionary<FactionGroup, CharacterFactionOrGroup> groups =
        Enum.GetValues<FactionGroup>().ToDictionary(group => group, group => new CharacterFactionOrGroup { group = group });

    CharacterFaction? faction;
    FactionGroup? group;

    CharacterFactionOrGroup() { }

    public static CharacterFactionOrGroup Create(CharacterFaction faction) => factions[faction];
    public static CharacterFactionOrGroup Create(FactionGroup group) => groups[group];

    public bool IsFaction => faction != null;
    public CharacterFaction Faction => faction ?? throw new InvalidCastException($"Faction is not set (group: {group})");
    public FactionGroup Group => group ?? throw new InvalidCastException($"Group is not set (faction: {faction})");

    /// <summary>
    /// A group matches through the faction's own group, so the other faction is converted before it
    /// is compared.
    /// </summary>
    public bool DoesMatchCharacter(CharacterFaction other) => IsFaction ? other == faction : other.ToFactionGroup() == group;
}
