/*
 * Lets the migration manager validate the primary modifier and the sub modifiers of each artifact
 * the player owns, and rolls again those that are not valid. An Invalid result leads to a full
 * re-roll, other deviations to a partial one.
 */
using Game.Artifacts;
using Game.Players;
using static Game.Artifacts.IArtifactMigrationManager;

namespace Game.Migrations.PostInit;

sealed class VerifyAndFixArtifactStats(ILocalPlayerProvider localPlayerProvider, IArtifactMigrationManager manager) : IPostInitPermanentMigration
{
    public void Apply()
    {
        foreach (var artifact in localPlayerProvider.LocalPlayer!.data.artifacts.Values) FixStats(manager, artifact);
    }

    /// Corrects the artifact's stats. True if one of them was replaced by a different stat.
    internal static bool FixStats(IArtifactMigrationManager manager, ArtifactInstanceData artifact)
    {
        // Has to be read before the primary modifier is rolled, which can fill it. Without a
        // primary modifier at the start, sub modifiers that fail validation are rolled again in
        // full.
        var wasNeverRolled = artifact.primaryModifier == null;
        var primary = manager.ValidatePrimaryModifier(artifact);
        var isOther = primary == StateValidationResult.Invalid;
        if (primary != StateValidationResult.Valid) manager.ReRollPrimaryModifier(artifact, isFullReRoll: isOther);
        // If the list is null, the comparison is false and the loop does not run.
        for (var i = 0; i < artifact.subModifiers?.Count; i++)
        {
            var sub = manager.ValidateSubModifier(artifact, i);
            if (sub != StateValidationResult.Valid)
                manager.ReRollSubModifier(artifact, i, isFullReRoll: wasNeverRolled || sub == StateValidationResult.Invalid);
            isOther |= sub == StateValidationResult.Invalid;
        }
        return isOther;
    }
}
