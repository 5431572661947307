using Game.Characters;

namespace Game.Artifacts;

/// A hero wears other artifacts, or stronger ones.
public readonly record struct CharacterEquipmentChangedSignal(ICharacter Character);
