using Engine.Drawing;

namespace Game.Widgets.Colors;

/// Provides the materials with which characters are drawn differently, for example in grey or as a ghost.
public interface IHeroMaterialsContainer
{
    enum HeroMaterialTypes { Default = 0, Grayscale = 1, Ghost = 2, Cannibal = 3, Shadow = 4, Reflection = 5 }

    Material? DefaultMaterial { get; }
    Material? GrayscaleMaterial { get; }

    /// The material that draws a character in this way, for example in grey or as a ghost. Null for the normal appearance.
    Material? GetMaterial(HeroMaterialTypes materialType);
}
