using Game.Campaign;
using Game.Characters;

namespace Game.PartySelection;

/// The names of parties that work for long. A hero is in one of them at a time.
public static class PartyKeys
{
    public const string ARENA_DEFENCE = PlayerPartyKeyProvider.MEW_TWO_DEFENSE_PARTY_TYPE_KEY,
        STRUCTURE_PREFIX = PlayerPartyKeyProvider.STRUCTURE_PARTY_KEY + ".";

    /// Whether the hero has to leave another place before it may join this party.
    public static bool IsLocked(this ICharacter character, string currentPartyKey)
    {
        var structure = character.AssignedStructureId;
        if (currentPartyKey == ARENA_DEFENCE) return !string.IsNullOrEmpty(structure);
        return currentPartyKey.StartsWith(STRUCTURE_PREFIX)
            && (character.Status == CharacterWorldStatus.RuzOriArena || !string.IsNullOrEmpty(structure) && currentPartyKey != STRUCTURE_PREFIX + structure);
    }
}
