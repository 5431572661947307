using Game.Characters;

namespace Game.Altars;

/// Asks for an altar of the dragons. The dragon stays on it until the screen is left.
public readonly record struct DragonAltarOpenSignal(AltarType altarType, ICharacter targetCharacter);
