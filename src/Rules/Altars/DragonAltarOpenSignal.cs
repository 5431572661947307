using Game.Characters;

namespace Game.Altars;

/// Opens a dragon altar. The dragon stays selected until the screen is closed.
public readonly record struct DragonAltarOpenSignal(AltarType altarType, ICharacter targetCharacter);
