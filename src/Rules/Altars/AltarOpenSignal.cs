using Game.Characters;

namespace Game.Altars;

/// Asks for the altars: one of them, with a hero on it, and the list narrowed. Each of these may be left open.
public readonly record struct AltarOpenSignal(AltarType? altarType, ICharacter? targetCharacter, bool shouldSortByRarity = false,
    CharacterRole? filterByCharacterRole = null, CharacterClasses? characterClass = null);
