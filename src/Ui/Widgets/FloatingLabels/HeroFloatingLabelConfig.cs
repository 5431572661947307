using System.Numerics;
using Engine.Building;
using SkiaSharp;

namespace Game.Widgets.FloatingLabels;

/// The templates of the labels that float above a character, for example with the damage of an attack, and their initial position in relation to the
/// character.
public sealed record HeroFloatingLabelConfig
{
    public TemplateInstantiator<FloatingLabel> Template { get; init; } = new(FloatingLabelTemplates.Word);
    public TemplateInstantiator<FloatingLabel> TemplateDamageType { get; init; } = new(FloatingLabelTemplates.Number);
    public Vector2 LabelOffset { get; init; }

    /// Areas in world coordinates that labels should never cover.
    public Func<IEnumerable<SKRect>> Faces { get; init; } = () => [];

    /// Areas that labels only cover if there is no room beside them.
    public Func<IEnumerable<SKRect>> Bodies { get; init; } = () => [];
}
