/*
 * Shows a short rich text that fades and then removes itself. LoadQuickAlert creates the object
 * from the Build template inside a container, places it and passes text and colour to Load. Build
 * also sets the timing, and disabling the object destroys it.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;
using SkiaSharp;

namespace Game.Spare;

/// A short text above all screens, which disappears after a moment.
public sealed class QuickAlertDialog : Component
{
    const float Seconds = 1.5f, Fading = .3f;

    public required Label text { get; init; }

    public static QuickAlertDialog LoadQuickAlert(string text, SKColor color, ISceneElement container, Vector2? worldPosition = null)
    {
        var alert = new TemplateInstantiator<QuickAlertDialog>(Build).Create(container);
        // Without a world position, the alert keeps the centred place that Build gave it.
        if (worldPosition is { } place) alert.Object.Position = container.ToLocal(place);
        alert.Load(text, color);
        return alert;
    }

    public static QuickAlertDialog LoadQuickLevelUp(ISceneElement container, SKColor color) => LoadQuickAlert("Level Up!", color, container);

    public void Load(string text, SKColor color)
    {
        this.text.RichText = text;
        this.text.Style = this.text.Style with { Color = color };
    }

    /// Destroys this short message when it has faded out, or when its parent is hidden.
    protected override void OnDisable() => Object.Destroy();

    static QuickAlertDialog Build(SceneObject root)
    {
        // Passes 1.5 - 0.3 = 1.2 and 0.3 seconds, which together make up Seconds.
        root.Center(600, 60, y: 20).Free().OnCanvas(SortingLayer.UITopFeedback).FadesAway(Seconds - Fading, Fading);
        return root.Add(new QuickAlertDialog { text = root.Text("", TextStyles.Title(40)).Rich().AutoSize(20).Fill().Pops() });
    }
}
