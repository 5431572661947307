using Infrastructure.Content;

namespace Engine.Audio;

/// A short sound that stays in memory. Beside its file there can be other takes of it, PATH-2.ogg and so on: the same one is never played twice in a row.
public sealed class SoundEffect : Sound
{
    readonly string path;
    Lazy<short[][]> takes = null!;
    int last;

    public SoundEffect(string path)
    {
        this.path = path;
        Unload();
    }

    public override bool IsLoaded => takes.IsValueCreated;
    public override Task Load() => IsLoaded ? Task.CompletedTask : Task.Run(() => takes.Value);
    public override void Unload() => takes = new(() => [.. TakePaths.Select(take => new Recording(take).Read().SelectMany(block => block).ToArray())]);

    IEnumerable<string> TakePaths
        => Enumerable.Range(2, int.MaxValue - 2).Select(take => $"{path}-{take}").TakeWhile(take => ContentFileReader.Exists($"{take}.ogg")).Prepend(path);

    public override IEnumerable<ArraySegment<short>> Read()
    {
        var all = takes.Value;
        last = (last + Random.Shared.Next(1, all.Length)) % all.Length;
        yield return all[last];
    }
}
