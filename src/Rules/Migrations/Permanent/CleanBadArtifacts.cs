/*
 * Looks up each equipped artifact id of the characters in the save's artifact dictionary and drops
 * the ids that have no entry there. The findings of all characters are collected first, so that a
 * save causes at most one error report.
 */
using Game.Saves;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.Migrations.Permanent;

/// Unequips artifacts that don't exist any more.
sealed class CleanBadArtifacts : IPermanentMigration
{
    public void Apply(PlayerSaveData saveData)
    {
        var artifacts = saveData.playerData.artifacts;
        List<string> issues = [];
        foreach (var character in saveData.playerData.characters)
        {
            // The predicate both decides and records: returning true removes the id, after the
            // issue has been noted. A character without a list is skipped.
            character.equippedArtifacts?.RemoveAll(id =>
            {
                if (artifacts.ContainsKey(id)) return false;
                issues.Add($"Removed artifact with serial id {id} from character {character.serialId}, base id: {character.baseId}. "
                    + "It was marked as equipped but did not exist");
                return true;
            });
        }
        if (issues.Count == 0) return;
        // The breadcrumb is left before the error is logged, because the error's text refers to it
        // for the details.
        BugsnagWrapper.Breadcrumb($"CleanBadArtifacts: Issues:\n\t- {string.Join("\n\t- ", issues)}");
        VududuzLogger.LogReportedError("CleanBadArtifacts: Found issues with detached artifacts during post init migration. See breadcrumbs for details.");
    }
}
