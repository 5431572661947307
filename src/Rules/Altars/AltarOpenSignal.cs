using Game.Characters;

namespace Game.Altars;

/// Opens the altars, where characters are upgraded. Optionally opens a certain altar, selects the character to upgrade, and filters the list of heroes by
/// role or class.
public readonly record struct AltarOpenSignal(AltarType? altarType, ICharacter? targetCharacter, bool shouldSortByRarity = false,
    CharacterRole? filterByCharacterRole = null, CharacterClasses? characterClass = null);
