using System.Collections.Concurrent;
using Game.Saves;
using Infrastructure.Device;
using Tests.PartySelection;
using Tests.Saves;

namespace Tests.Players;

/// A player of day 1, 7, 30, 180 or 365, for tests that need a certain progress.
static class GrownPlayer
{
    /// Each player is created only once, for all tests.
    static readonly ConcurrentDictionary<int, Lazy<FakeDisk>> grown = [];

    /// The disk with the player's save, for example for new StartedGame(disk: GrownPlayer.Disk(30)).
    public static FakeDisk Disk(int day, DateTime? now = null)
        => now == null ? grown.GetOrAdd(day, age => new(() => Grow(age, null))).Value.Copy() : Grow(day, now);

    static FakeDisk Grow(int day, DateTime? now, bool hasParty = false)
    {
        var (disk, context) = (new FakeDisk(), SynchronizationContext.Current);
        using (var home = new Household(disk, now, RealContent.Tables))
        using (home.Saves.BeginTransaction())
        {
            var blocks = home.Get<SaveBlockReasonTracker>();
            blocks.Add(SaveBlockReason.Starting);                     // saved once at the end
            foreach (var share in Shares()) share.Grow(home, Pace.Of(day));
            if (hasParty) GrownParty.Form(home);
            blocks.Lift(SaveBlockReason.Starting);
        }
        SynchronizationContext.SetSynchronizationContext(context);
        return disk.Copy();
    }

    public static Household AtHome(int day) => new(Disk(day), content: RealContent.Tables);

    /// Writes a save that the real program loads if its XDG_DATA_HOME is this folder. With `hasParty`, the player already has a party for the campaign; tests
    /// select their own.
    public static void Write(int day, string ownGuildId, DateTime? now = null, bool hasParty = false)
        => WriteInto(Path.Combine(ownGuildId, Path.GetFileName(VududuzAndroidUtils.FilesDirPath)), day, now, hasParty);

    public static void WriteInto(string place, int day, DateTime? now = null, bool hasParty = false)
    {
        var disk = Grow(day, now ?? DateTime.Now, hasParty);
        var folder = Directory.CreateDirectory(place);
        foreach (var path in disk.Names) File.WriteAllBytes(Path.Combine(folder.FullName, Path.GetFileName(path)), disk.Read(path));
    }

    static IEnumerable<IGrownShare> Shares() => typeof(IGrownShare).Assembly.GetTypes()
        .Where(type => type.IsClass && type.IsAssignableTo(typeof(IGrownShare)))
        .Select(type => (IGrownShare)Activator.CreateInstance(type)!)
        .OrderBy(share => share.Order).ThenBy(share => share.GetType().Name, StringComparer.Ordinal);
}
