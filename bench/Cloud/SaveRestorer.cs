/*
 * Lists the saves kept for a user and makes one of them current again. The generation and file
 * name that List prints are the values that Restore takes. Both work directly on the usual store,
 * Restore within a transaction, and it returns 1 if there is no such save.
 */
using Backend.Store;
using Backend.Users;
using Game.CloudSaves;

static class SaveRestorer
{
    [Benchmark("cloud versions", "lists the saves that the cloud keeps for the player of this computer or for a user")]
    public static void List(string userId = "")
    {
        using var store = BackendStoreFactory.Open(BackendStoreFactory.UsualPath);
        foreach (var version in store.SavesOf(ThisComputer.User(userId)))
        {
            // The device is read from the metadata itself, and its place in the line stays empty
            // if it is missing.
            var (save, device) = (SaveSummary.Of(version.Metadata), version.Metadata.GetValueOrDefault(SaveSummary.Device));
            Console.WriteLine($"{version.Generation} {version.FileName}: save {save.savesCounter} from {device}, day {save.daysPlaying}, "
                + $"{save.playerXp} experience, {save.characters} heroes, {save.gold} gold, {save.diamonds} diamonds");
        }
    }

    [Benchmark("cloud restore", "makes one of the kept saves the kingdom again, from the next start on")]
    public static int Restore(int generation, string file = SaveHistory.Regular, string userId = "", string fromUser = "")
    {
        using var store = BackendStoreFactory.Open(BackendStoreFactory.UsualPath);
        var isRestored = store.Transact(() => store.RestoreSave(ThisComputer.User(userId), generation, file, fromUser == "" ? null : fromUser));
        Console.WriteLine(isRestored ? "The next start takes it." : "There is no such save: \"cloud versions\" lists them.");
        return isRestored ? 0 : 1;
    }
}
