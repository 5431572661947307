using Game.Characters;

namespace Game.Artifacts;

/// Asks for the dialog in which a hero is dressed, open at one of his places.
public readonly record struct ArtifactEquipRequestedSignal(ArtifactType artifactType, ICharacter character);
