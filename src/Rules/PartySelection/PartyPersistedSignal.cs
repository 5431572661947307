using Game.Characters;

namespace Game.PartySelection;

/// The saved party of this name has changed.
public readonly record struct PartyPersistedSignal(string partyKey, IReadOnlyList<ICharacter>? selectedCharacters = null, ICharacter? selectedDragon = null);
