using System.Numerics;
using Engine.Building;
using SkiaSharp;

namespace Game.Widgets.FloatingLabels;

/// How the labels of a scene are made, and where they begin, seen from their heroes.
public sealed record HeroFloatingLabelConfig
{
    public TemplateInstantiator<FloatingLabel> Template { get; init; } = new(FloatingLabelTemplates.Word);
    public TemplateInstantiator<FloatingLabel> TemplateDamageType { get; init; } = new(FloatingLabelTemplates.Number);
    public Vector2 LabelOffset { get; init; }

    /// What no label should hide, in the world.
    public Func<IEnumerable<SKRect>> Faces { get; init; } = () => [];

    /// What it hides only where there is no room beside it.
    public Func<IEnumerable<SKRect>> Bodies { get; init; } = () => [];
}
