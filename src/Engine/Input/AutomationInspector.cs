using System.Numerics;
using Engine.Drawing;
using Engine.Typography;

namespace Engine.Input;

/// Describes in words what the window shows: which texts can be read, and what can be tapped. Used by tests, and by the remote control, which takes text
/// commands on the standard input.
public sealed class AutomationInspector(Stage stage, TouchDispatcher touchDispatcher)
{
    /// All visible texts, with those behind a dialog.
    public IReadOnlyList<string> Words => [.. Tidy(stage.VisibleGraphics()
        .Select(part => part is ArchedLabel title ? title.Text : (part as Label)?.PlainText ?? ""))];

    /// Everything that can be tapped now.
    public IEnumerable<TappableElementInfo> TapTargets => Find(_ => true);

    /// Everything that can be tapped now, in random order. Evaluated lazily.
    public IEnumerable<TappableElementInfo> Shuffled(Random random) => Find(_ => true, handlers => handlers.OrderBy(_ => random.Next()));

    /// The point at which automated tests must click to press the control with this name: "Next", "CloseButton", "Stage 1-*" for texts that begin so,
    /// "HeroCell#3" for the third of its name, "Fight@Rowan" for the one beside this text. Null if there is none.
    public Vector2? PointOf(string name)
    {
        if (name.Split('@') is [{ Length: > 0 } beside, { Length: > 0 } text]) return PointBeside(beside, text);
        var (wanted, index) = name.Split('#') is [var first, var number] && int.TryParse(number, out var nth) ? (first, nth) : (name, 1);
        return Find(handler => Is(handler, wanted)).ElementAtOrDefault(index - 1)?.Point;
    }

    public bool Sees(string name) => Words.Any(text => Matches(text, name)) || PointOf(name) is not null;

    /// The object that a touch at this point would hit. Null if there is none.
    public SceneObject? ObjectAt(Vector2 point) => touchDispatcher.IsLocked ? null : (touchDispatcher.Handler<IPointerHandler>(point) as Component)?.Object;

    /// Finds the clickable object with this name that is closest to a label with these words in the object hierarchy. Returns a point at which it can be
    /// tapped, or null if there is none.
    Vector2? PointBeside(string name, string words)
    {
        for (var branch = stage.VisibleGraphics().OfType<Label>()
            .FirstOrDefault(label => Read([label]).Any(text => Matches(text, words)))?.Object; branch != null; branch = branch.Parent)
            if (branch.GetAll<Component>(includeInactive: false)
                .FirstOrDefault(part => part is IPointerHandler && part.IsOn
                    && Is(part.Object, name)) is { } found) return touchDispatcher.FindTouchPoint(found);
        return null;
    }

    static bool Is(SceneObject handler, string name) => WordsOn(handler).Concat(NamesOf(handler)).Any(text => Matches(text, name));

    IEnumerable<TappableElementInfo> Find(Func<SceneObject, bool> test, Func<IEnumerable<Component>, IEnumerable<Component>>? order = null)
    {
        if (touchDispatcher.IsLocked) yield break;
        stage.RebuildDrawList();
        var handlers = stage.Root.GetAll<Component>(includeInactive: false)
            .Where(part => part is IPointerHandler && part.IsOn && !Group.IsDisabled(part.Object) && test(part.Object));
        foreach (var handler in order?.Invoke(handlers) ?? handlers)
            if (touchDispatcher.FindTouchPoint(handler) is { } point) yield return new(point, [.. WordsOn(handler.Object)], [.. NamesOf(handler.Object)]);
    }

    static IEnumerable<string> WordsOn(SceneObject branch) => Read(branch.GetAll<Label>(includeInactive: false));

    static IEnumerable<string> Read(IEnumerable<Label> labels) => Tidy(labels.Select(label => label.PlainText));
    static IEnumerable<string> Tidy(IEnumerable<string> texts) => texts.Select(text => text.Replace('\n', ' ').Trim()).Where(text => text != "");

    static IEnumerable<string> NamesOf(SceneObject handler) =>
        handler.Components.Where(part => part is not Graphic).Select(part => part.GetType().Name).Prepend(handler.Name).Distinct();

    static bool Matches(string text, string name) => name is [.. var beginning, '*'] ? text.StartsWith(beginning, StringComparison.Ordinal) : text == name;
}
