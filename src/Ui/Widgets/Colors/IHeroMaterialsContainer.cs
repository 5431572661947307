using Engine.Drawing;

namespace Game.Widgets.Colors;

/// What figures can be made of.
public interface IHeroMaterialsContainer
{
    enum HeroMaterialTypes { Default = 0, Grayscale = 1, Ghost = 2, Cannibal = 3, Shadow = 4, Reflection = 5 }

    Material? DefaultMaterial { get; }
    Material? GrayscaleMaterial { get; }

    /// None leaves a figure as it is drawn.
    Material? GetMaterial(HeroMaterialTypes materialType);
}
