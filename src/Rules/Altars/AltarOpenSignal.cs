using Game.Characters;

namespace Game.Altars;

/// Opens the altars. Optionally with a certain altar, a selected hero and a filtered list.
public readonly record struct AltarOpenSignal(AltarType? altarType, ICharacter? targetCharacter, bool shouldSortByRarity = false,
    CharacterRole? filterByCharacterRole = null, CharacterClasses? characterClass = null);
