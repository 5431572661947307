/*
 * Clears the manager's cache of artifact instances when the runner meets a build that the save has
 * not recorded yet.
 */
using Game.Artifacts;

namespace Game.Migrations.PostInit;

sealed class PveEnemyArtifactsCacheClearPostInitPermanentMigration(IPveRecommendedArtifactsManager manager) : IPostInitPermanentMigration
{
    public void Apply() => manager.ClearArtifactInstanceCache();
}
