namespace Game.Artifacts;

/// An artifact was taken off.
public readonly record struct ArtifactRemovedSignal;
