using System.IO.Enumeration;
using Infrastructure.Storage;

namespace Tests.Saves;

/// A disk in memory. It can fail on demand, and records what a power failure at any moment would leave.
sealed class FakeDisk : IDisk
{
    readonly Dictionary<string, byte[]> files;
    readonly List<Dictionary<string, byte[]>> sinceNamesWereKept = [];

    public FakeDisk() : this([]) { }

    FakeDisk(Dictionary<string, byte[]> files)
    {
        this.files = files;
        sinceNamesWereKept.Add(new(files));
    }

    public int Calls { get; private set; }

    /// The exception for a call, by its number. Null if the call succeeds.
    public Func<int, Exception?> Refusal { get; set; } = _ => null;

    /// Only for tests of power failures, since it keeps every written save in memory.
    public bool KeepsPowerCuts { get; init; }

    /// All states in which the disk could be if the power failed now, or during the last operation.
    public List<FakeDisk> PowerCuts { get; } = [];

    public IEnumerable<string> Names => Present().Keys;

    public bool Exists(string path) => Present().GetValueOrDefault(path) is { Length: > 0 };
    public IReadOnlyList<string> Find(string folder, string pattern) =>
        [.. Names.Where(path => FileSystemName.MatchesSimpleExpression(Path.Combine(folder, pattern), path))];

    public byte[] Read(string path)
    {
        Call();
        return Present()[path];
    }

    public void Write(string path, ReadOnlySpan<byte> bytes)
    {
        var whole = bytes.ToArray();
        foreach (var arrived in (int[])[0, whole.Length / 2]) Change(() => files[path] = whole[..arrived]);
        Call();
        Change(() => files[path] = whole);
    }

    public void Rename(string path, string newPath, string? backup = null)
    {
        Call();
        Change(() =>
        {
            if (backup != null && Exists(newPath)) files[backup] = files[newPath];
            files[newPath] = files[path];
            files.Remove(path);
        });
    }

    public void Delete(string path)
    {
        Call();
        Change(() => files.Remove(path));
    }

    public void FlushFolder(string folder)
    {
        Call();
        Change(sinceNamesWereKept.Clear);
    }

    public FakeDisk Copy() => new(Present()) { KeepsPowerCuts = KeepsPowerCuts };

    public void Damage(string path, Func<byte[], byte[]> damage) => files[path] = damage([.. files[path]]);

    /// A copy of the files. Locked, since the game uses its disk from several threads.
    Dictionary<string, byte[]> Present()
    {
        lock (files) return new(files);
    }

    /// Changes to names are written in order, but the last ones may be missing after a power failure.
    void Change(Action change)
    {
        lock (files)
        {
            change();
            if (!KeepsPowerCuts) return;
            sinceNamesWereKept.Add(new(files));
            PowerCuts.AddRange(sinceNamesWereKept.Select(state => new FakeDisk(new(state)) { KeepsPowerCuts = true }));
        }
    }

    void Call()
    {
        if (Refusal(++Calls) is { } exception) throw exception;
    }
}
