using Game.Campaign;
using Game.Characters;

namespace Game.PartySelection;

/// The keys of parties with a permanent task: defending the player in the arena, or an assignment to a building. A hero can only belong to one of them at a
/// time.
public static class PermanentPartyKeys
{
    public const string ARENA_DEFENCE = PlayerPartyKeyProvider.MEW_TWO_DEFENSE_PARTY_TYPE_KEY,
        STRUCTURE_PREFIX = PlayerPartyKeyProvider.STRUCTURE_PARTY_KEY + ".";

    /// True if the character must first be released from the arena defence or from another building, before he can join the party with this key.
    public static bool IsLocked(this ICharacter character, string currentPartyKey)
    {
        var structure = character.AssignedStructureId;
        if (currentPartyKey == ARENA_DEFENCE) return !string.IsNullOrEmpty(structure);
        return currentPartyKey.StartsWith(STRUCTURE_PREFIX)
            && (character.Status == CharacterWorldStatus.RuzOriArena || !string.IsNullOrEmpty(structure) && currentPartyKey != STRUCTURE_PREFIX + structure);
    }
}
