using Game.Characters;

namespace Game.Artifacts;

/// Fired when a hero's artifacts have changed or were upgraded.
public readonly record struct CharacterEquipmentChangedSignal(ICharacter Character);
