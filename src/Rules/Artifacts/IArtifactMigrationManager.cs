namespace Game.Artifacts;

/// Checks whether the stats of saved artifacts are valid, and can replace invalid ones by new random values.
public interface IArtifactMigrationManager
{
    enum StateValidationResult { Valid, Invalid, AboveBounds, BelowBounds }

    StateValidationResult ValidatePrimaryModifier(ArtifactInstanceData artifact);
    StateValidationResult ValidateSubModifier(ArtifactInstanceData artifact, int index);

    /// Rolls a new main stat. A full reroll can also change its type.
    void ReRollPrimaryModifier(ArtifactInstanceData artifact, bool isFullReRoll);
    void ReRollSubModifier(ArtifactInstanceData artifact, int index, bool isFullReRoll);
}
