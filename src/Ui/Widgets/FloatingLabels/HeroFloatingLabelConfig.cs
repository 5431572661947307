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

    /// The faces of the characters, as areas in world coordinates. Labels such as damage numbers should never cover them.
    public Func<IEnumerable<SKRect>> Faces { get; init; } = () => [];

    /// The areas that the characters' figures cover. Texts above characters, such as damage numbers, only cover them if there is no room beside them.
    public Func<IEnumerable<SKRect>> Bodies { get; init; } = () => [];
}
