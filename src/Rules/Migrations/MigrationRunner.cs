using Game.Saves;
using Infrastructure.Logging;
using MemoryPack;

namespace Game.Migrations;

/// Adapts a save to the current version of the game. The permanent migrations run again with each new build, the others only once per save. Each one works on
/// a copy, so that an exception leaves the save unchanged.
public sealed class MigrationRunner(IReadOnlyList<IPermanentMigration> permanent, IReadOnlyList<IMigration> oneTime)
{
    /// Applies all migrations that the save needs. False if it can't be migrated to the current version.
    public bool Run(PlayerSaveData save)
    {
        if (!PlayerSaveData.IsSavedDataVersionValid(save, "migrations")) return false;
        if (save.permanentMigrationsBuild != BuildFingerprint.Current)
        {
            var failed = permanent.Count(migration => !TryApply(migration.Apply, save));
            if (failed == 0) save.permanentMigrationsBuild = BuildFingerprint.Current;     // after an exception, they run again at the next start of the game
        }
        foreach (var migration in oneTime.Where(migration => migration.Id > save.playerData.latestMigration).OrderBy(migration => migration.Id))
        {
            if (!TryApply(migration.Apply, save)) return false;
            save.playerData.latestMigration = migration.Id;
        }
        return true;
    }

    static bool TryApply(Action<PlayerSaveData> migration, PlayerSaveData save)
    {
        var copy = MemoryPackSerializer.Deserialize<PlayerSaveData>(MemoryPackSerializer.Serialize(save))!;
        try
        {
            migration(copy);
        }
        catch (Exception e)
        {
            VududuzLogger.LogReportedException(e, $"{migration.Target}");
            return false;
        }
        save.playerData = copy.playerData;
        return true;
    }
}
