namespace Game.Artifacts;

/// Tells whether the stats of an artifact can be what they are, and rolls new ones.
public interface IArtifactMigrationManager
{
    enum StateValidationResult { Valid, Invalid, AboveBounds, BelowBounds }

    StateValidationResult ValidatePrimaryModifier(ArtifactInstanceData artifact);
    StateValidationResult ValidateSubModifier(ArtifactInstanceData artifact, int index);

    /// A full one may change the kind, too.
    void ReRollPrimaryModifier(ArtifactInstanceData artifact, bool isFullReRoll);
    void ReRollSubModifier(ArtifactInstanceData artifact, int index, bool isFullReRoll);
}
