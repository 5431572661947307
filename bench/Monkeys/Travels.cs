using System.Reflection;
using Engine;
using Engine.Building;
using Game.Installers;
using Game.Screens;

/// Records which scenes and screens the sessions have opened, and their actions.
sealed class Travels
{
    const string Seen = "sees ", Done = "does ";

    readonly SortedSet<string> scenes = [];
    readonly SortedDictionary<string, int> deeds = [];

    static IReadOnlyDictionary<string, Type> All { get; } =
        (from assembly in new[] { typeof(PresentableScreen).Assembly, typeof(GameInstallers).Assembly }
         from type in assembly.GetTypes()
         from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly)
         let mark = method.GetCustomAttribute<SceneBuilderAttribute>()
         where mark is not (null or TemplateBuilderAttribute)
         select (mark.Name, View: method.ReturnType)).ToDictionary(scene => scene.Name, scene => scene.View);

    /// Records the visible scenes. Scenes that were preloaded behind the kingdom don't count, and screens that are part of others do.
    public void Look(Scenes all, PresentableScreen? top)
    {
        var seen = all.All.Where(scene => scene.Root.Children.Any(view => view.IsActive)).Select(scene => scene.Name);
        string[] within = [.. All.Where(scene => scene.Value == top?.GetType()).Select(scene => scene.Key)];
        foreach (var name in within.Length == 1 ? seen.Concat(within) : seen)
            if (scenes.Add(name)) Console.WriteLine($"{Seen}{name}");
    }

    public void Count(string action, int times = 1) => deeds[action] = deeds.GetValueOrDefault(action) + times;

    public void TellDeeds()
    {
        foreach (var (action, times) in deeds) Console.WriteLine($"{Done}{times} {action}");
    }

    /// Reads a line from the output of another process. Returns false if it is about something else.
    public bool Hear(string line)
    {
        if (line.StartsWith(Seen, StringComparison.Ordinal)) scenes.Add(line[Seen.Length..]);
        else if (line.StartsWith(Done, StringComparison.Ordinal) && line[Done.Length..].Split(' ', 2) is [var times, var action]) Count(action, int.Parse(times));
        else return false;
        return true;
    }

    public override string ToString()
    {
        string[] never = [.. All.Keys.Except(scenes).Order()];
        return $"seen: {All.Count - never.Length} of {All.Count} scenes; never {string.Join(", ", never)}\ndone: {string.Join(", ", deeds.Select(deed => $"{deed.Value} {deed.Key}"))}";
    }
}
