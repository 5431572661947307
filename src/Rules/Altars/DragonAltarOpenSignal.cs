using Game.Characters;

namespace Game.Altars;

/// Opens the altars at which dragons are upgraded, with this type of altar selected. The dragon stays selected until the screen is closed.
public readonly record struct DragonAltarOpenSignal(AltarType altarType, ICharacter targetCharacter);
