/*
 * Lists the paths of shown buttons that have a click sound and accept touches, but whose only
 * click listeners, if any, are sounds. FindNew filters the scene, IsDead reads the private
 * listeners by reflection, and the set of known paths keeps an instance from reporting a button
 * again.
 */
using System.Reflection;
using Engine;
using Engine.Audio;
using Engine.Drawing;
using Engine.Input;
using Game.Kit;

/// Finds buttons that can be clicked and make a sound, but do nothing.
sealed class DeadButtons
{
    /// <summary>
    /// The listeners of an event lie in a private field of the same name, out of reach without
    /// reflection.
    /// </summary>
    static readonly FieldInfo clicked = typeof(Button).GetField(nameof(Button.Clicked), BindingFlags.Instance | BindingFlags.NonPublic)!;
    static readonly FieldInfo held = typeof(LongPressButton).GetField(nameof(LongPressButton.LongPressed), BindingFlags.Instance | BindingFlags.NonPublic)!;
    /// <summary>
    /// Holds paths, so buttons with equal paths count as one.
    /// </summary>
    readonly HashSet<string> known = [];

    /// Returns each button only once.
    public IEnumerable<string> FindNew(SceneObject root) => root.GetAll<ClickSound>(includeInactive: false)
        .Where(sound => sound.Object.Get<Graphic>() is { IsTouchTarget: true }).Select(sound => sound.Object.Get<Button>())
        .Where(button => button is { IsOn: true, Interactable: true } && IsDead(button))
        .Select(button => PathOf(button!.Object)).Where(known.Add).ToList();

    /// Buttons of other classes have their own reactions.
    static bool IsDead(Button button) => button.GetType() is var type && (type == typeof(Button) || type == typeof(ActionButton) || type == typeof(LongPressButton) && held.GetValue(button) is null)
        && (clicked.GetValue(button) as Action)?.GetInvocationList().All(listener => listener.Target is ClickSound) != false;

    static string PathOf(SceneObject thing)
    {
        var path = thing.Name;
        for (var parent = thing.Parent; parent != null; parent = parent.Parent) path = $"{parent.Name}/{path}";
        return path;
    }
}
