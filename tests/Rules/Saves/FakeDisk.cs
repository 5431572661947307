using System.IO.Enumeration;
using Infrastructure.Storage;

namespace Tests.Saves;

/// A disk in memory that refuses when it is told to, and remembers what a power cut would leave at any moment.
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

    /// Throws instead of doing what this call should do.
    public Func<int, Exception?> Refusal { get; set; } = _ => null;

    /// For tests of power cuts. Others would only hold on to every save that they have written.
    public bool KeepsPowerCuts { get; init; }

    /// Every state that the disk would be in if the power failed right now, or in the middle of what it did last.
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

    /// The game uses its disk from several threads.
    Dictionary<string, byte[]> Present()
    {
        lock (files) return new(files);
    }

    /// Names reach the disk in their order, but the last ones may not have reached it yet.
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
