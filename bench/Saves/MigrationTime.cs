/*
 * Times the conversion of a save in two stages. One grown save, padded with copied heroes, is
 * serialized as it is, then aged in place and serialized again, so the order of these steps
 * decides what each record holds. Median times the data migrations of both records. The aged save
 * then goes to the disk, a second household opens on that disk, and its post-init migrations are
 * timed once and added to the first stage.
 */
using System.Diagnostics;
using Game.Migrations.PostInit;
using Game.Saves;
using MemoryPack;
using Tests;
using Tests.Migrations;
using Tests.Players;

/// Measures how long the start takes to convert the oldest supported save, compared with a current one.
static class MigrationTime
{
    const int Heroes = 300, Runs = 9;

    [Benchmark("migrations", "measures how long it takes to convert a save of 300 heroes from the first version, and to load a current one")]
    public static void Print()
    {
        var disk = GrownPlayer.Disk(180);
        using var home = new Household(disk, content: RealContent.Tables);
        var save = home.Player.savedData!;
        var known = save.playerData.characters.ToList();
        // The copies cycle through a separate list of the heroes known at the start, so the
        // divisor stays fixed while the save grows. New serial ids and empty equipment keep a copy
        // from sharing an id or an artifact with its model.
        for (var i = 0; save.playerData.characters.Count < Heroes; i++)
            save.playerData.characters.Add(new(known[i % known.Count]) { serialId = 10_000 + i, equippedArtifacts = [] });
        var today = MemoryPackSerializer.Serialize(save);
        OldSave.Age(save);
        var old = MemoryPackSerializer.Serialize(save);
        Console.WriteLine($"{save.playerData.characters.Count} heroes, {save.playerData.artifacts.Count} artifacts, {old.Length / 1000} KB");
        Console.WriteLine($"a save of today: {Median(today):0.0} ms");
        var before = Median(old);

        // The version must stay that of the aged save, or the second household would find a
        // current one.
        home.Get<IDataFileSaver>().Save(save, shouldUpdateVersionAndTimestamp: false);
        using var later = new Household(disk, content: RealContent.Tables);
        // The features' migrations are merged and run in the order of their ids, not feature by
        // feature. The list is built before the clock starts.
        var migrations = later.Get<IReadOnlyList<IPostInitMigrationProvider>>().SelectMany(feature => feature.All).OrderBy(migration => migration.Id).ToList();
        var clock = Stopwatch.StartNew();
        migrations.ForEach(migration => migration.Apply());
        Console.WriteLine($"milliseconds from the first version: {before + clock.Elapsed.TotalMilliseconds:0}");
    }

    /// <summary>
    /// Each run deserializes a new object outside the clock, because a migration changes the save
    /// that it converts. With 9 runs, element 4 of the sorted times is the middle one.
    /// </summary>
    static double Median(byte[] record) => Enumerable.Range(0, Runs).Select(_ =>
    {
        var save = MemoryPackSerializer.Deserialize<PlayerSaveData>(record)!;
        var clock = Stopwatch.StartNew();
        if (!save.PerformDataMigrationsIfNeeded()) throw new InvalidDataException("A migration has failed.");
        return clock.Elapsed.TotalMilliseconds;
    }).Order().ElementAt(Runs / 2);
}
