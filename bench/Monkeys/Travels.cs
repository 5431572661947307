using System.Reflection;
using Engine;
using Engine.Building;
using Game.Installers;
using Game.Screens;

/// What lives have come to see, and what they did.
sealed class Travels
{
    const string Seen = "sees ", Done = "does ";

    readonly SortedSet<string> scenes = [];
    readonly SortedDictionary<string, int> deeds = [];

    static IEnumerable<string> All { get; } =
    [
        .. from assembly in new[] { typeof(PresentableScreen).Assembly, typeof(GameInstallers).Assembly }
           from type in assembly.GetTypes()
           from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly)
           let mark = method.GetCustomAttribute<SceneAttribute>()
           where mark is not (null or TemplateAttribute)
           select mark.Name,
    ];

    /// Scenes that wait behind the home for their turn aren't seen yet.
    public void Look(Scenes all)
    {
        foreach (var scene in all.All)
            if (scene.Root.Children.Any(view => view.IsActive) && scenes.Add(scene.Name)) Console.WriteLine($"{Seen}{scene.Name}");
    }

    public void Count(string deed, int times = 1) => deeds[deed] = deeds.GetValueOrDefault(deed) + times;

    public void TellDeeds()
    {
        foreach (var (deed, times) in deeds) Console.WriteLine($"{Done}{times} {deed}");
    }

    /// From what a life in another program has told. False if the line is about something else.
    public bool Hear(string line)
    {
        if (line.StartsWith(Seen, StringComparison.Ordinal)) scenes.Add(line[Seen.Length..]);
        else if (line.StartsWith(Done, StringComparison.Ordinal) && line[Done.Length..].Split(' ', 2) is [var times, var deed]) Count(deed, int.Parse(times));
        else return false;
        return true;
    }

    public override string ToString()
    {
        string[] never = [.. All.Except(scenes).Order()];
        return $"seen: {All.Count() - never.Length} of {All.Count()} scenes; never {string.Join(", ", never)}\ndone: {string.Join(", ", deeds.Select(deed => $"{deed.Value} {deed.Key}"))}";
    }
}
