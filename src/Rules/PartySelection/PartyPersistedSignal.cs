using Game.Characters;

namespace Game.PartySelection;

/// Fired when the party saved under this key has changed.
public readonly record struct PartyPersistedSignal(string partyKey, IReadOnlyList<ICharacter>? selectedCharacters = null, ICharacter? selectedDragon = null);
