using System.Collections.Concurrent;
using Game.Saves;
using Infrastructure.Device;
using Tests.PartySelection;
using Tests.Saves;

namespace Tests.Players;

/// The player of day 1, 7, 30, 180 or 365, to get to any place in the game without playing there.
static class GrownPlayer
{
    /// Each grows up once, however many games begin with him.
    static readonly ConcurrentDictionary<int, Lazy<FakeDisk>> grown = [];

    /// With the save on it: new StartedGame(disk: GrownPlayer.Disk(30)).
    public static FakeDisk Disk(int day, DateTime? now = null)
        => now == null ? grown.GetOrAdd(day, age => new(() => Grow(age, null))).Value.Copy() : Grow(day, now);

    static FakeDisk Grow(int day, DateTime? now, bool hasParty = false)
    {
        var (disk, context) = (new FakeDisk(), SynchronizationContext.Current);
        using (var home = new Household(disk, now, RealContent.Tables))
        using (home.Saves.BeginTransaction())
        {
            var blocks = home.Get<SaveBlockTracker>();
            blocks.Add(SaveBlockReason.Starting);                     // saved once, when all is done
            foreach (var share in Shares()) share.Grow(home, Pace.Of(day));
            if (hasParty) GrownParty.Form(home);
            blocks.Lift(SaveBlockReason.Starting);
        }
        SynchronizationContext.SetSynchronizationContext(context);
        return disk.Copy();
    }

    public static Household AtHome(int day) => new(Disk(day), content: RealContent.Tables);

    /// The real program finds it there when the folder is its XDG_DATA_HOME. Whoever plays himself wants the party that has fought so far; a test chooses its own.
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
