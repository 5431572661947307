namespace Game.Artifacts;

/// Fired when an artifact was removed from a hero.
public readonly record struct ArtifactRemovedSignal;
