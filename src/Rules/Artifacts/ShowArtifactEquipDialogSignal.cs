using Game.Characters;

namespace Game.Artifacts;

/// Opens the dialog in which a hero is equipped, at this slot.
public readonly record struct ShowArtifactEquipDialogSignal(ArtifactType artifactType, ICharacter character);
