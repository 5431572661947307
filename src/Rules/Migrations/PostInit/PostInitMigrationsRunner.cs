using Game.Players;
using Infrastructure.Logging;
using Infrastructure.Wiring;

namespace Game.Migrations.PostInit;

/// Runs those migrations of the save that need the created player and the game's services. If one of them throws an exception, the player can still play, and
/// it runs again at the next start.
public sealed class PostInitMigrationsRunner(
    ILocalPlayerProvider localPlayerProvider, IReadOnlyList<IPostInitMigrationProvider> features, IReadOnlyList<IPostInitPermanentMigration> permanent)
    : IInitializable
{
    public void Initialize() => localPlayerProvider.RunAfterReady(RunMigrations);

    void RunMigrations()
    {
        if (localPlayerProvider.LocalPlayer?.savedData is not { } save) return;
        if (save.postInitPermanentMigrationsBuild != BuildFingerprint.Current && permanent.Count(migration => !TryApply(migration.Apply)) == 0)
            save.postInitPermanentMigrationsBuild = BuildFingerprint.Current;

        var latest = save.playerData.latestPostInitMigration;
        foreach (var migration in features.SelectMany(feature => feature.All).Where(migration => migration.Id > latest).OrderBy(migration => migration.Id))
        {
            if (!TryApply(migration.Apply)) return;
            save.playerData.latestPostInitMigration = migration.Id;
        }
    }

    static bool TryApply(Action migration)
    {
        try
        {
            migration();
            return true;
        }
        catch (Exception e)
        {
            VududuzLogger.LogReportedException(e, $"{migration.Target}");
            return false;
        }
    }
}
