/*
 * Maps each appearance of a character to a colour matrix that is created once and shared by all
 * callers. Each matrix has four rows for the resulting red, green, blue and alpha; a row holds the
 * weights of the four source channels and then a constant.
 */
using Engine.Drawing;
using static Game.Widgets.Colors.IHeroMaterialsContainer;

namespace Game.Widgets.Colors;

public sealed class HeroMaterialsContainer : IHeroMaterialsContainer
{
    /// A transparent, pale blue material for ghosts.
    static readonly Material ghost = Material.Of(
    [
        .22f, .42f, .1f, 0, .1f,
        .24f, .5f, .12f, 0, .18f,
        .24f, .5f, .2f, 0, .34f,
        0, 0, 0, .62f, 0,
    ]);

    /// A reddish material for characters, as if they were lit by a fire.
    static readonly Material cannibal = Material.Of(
    [
        .95f, .2f, .05f, 0, .08f,
        .12f, .62f, .06f, 0, 0,
        .08f, .12f, .42f, 0, 0,
        0, 0, 0, 1, 0,
    ]);

    /// <summary>
    /// The three colour weights in a row are equal, so only the source's overall brightness
    /// survives: white becomes about (.25, .18, .38), black (.07, .03, .14).
    /// </summary>
    static readonly Material shadow = Material.Of(
    [
        .06f, .06f, .06f, 0, .07f,
        .05f, .05f, .05f, 0, .03f,
        .08f, .08f, .08f, 0, .14f,
        0, 0, 0, .85f, 0,
    ]);

    /// A transparent and darker material for reflections in water.
    static readonly Material reflection = Material.Of(
    [
        .6f, .1f, .05f, 0, 0,
        .08f, .68f, .08f, 0, .03f,
        .08f, .16f, .78f, 0, .1f,
        0, 0, 0, .45f, 0,
    ]);

    public Material? DefaultMaterial => GetMaterial(HeroMaterialTypes.Default);
    public Material? GrayscaleMaterial => GetMaterial(HeroMaterialTypes.Grayscale);

    /// <summary>
    /// Default has no case of its own and gets null from the last one, as does any value not
    /// listed.
    /// </summary>
    public Material? GetMaterial(HeroMaterialTypes materialType) => materialType switch
    {
        HeroMaterialTypes.Grayscale => Material.Greyscale,
        HeroMaterialTypes.Ghost => ghost,
        HeroMaterialTypes.Cannibal => cannibal,
        HeroMaterialTypes.Shadow => shadow,
        HeroMaterialTypes.Reflection => reflection,
        _ => null,
    };
}
