/*
 * Puts one shared brightening material on the graphic while hovered, and takes it off on exit or
 * when disabled.
 */
using Engine;
using Engine.Drawing;
using Engine.Input;

namespace Game.Kit;

/// Makes a clickable graphic brighter while the mouse is over it.
public sealed class HoverHighlight(SpriteGraphic face) : Component, IHoverHandler
{
    /// <summary>
    /// A channel of .5 becomes .5 * 1.06 + .03 = .56; alpha stays unchanged.
    /// </summary>
    static readonly Material bright = Material.Of(
    [
        1.06f, 0, 0, 0, .03f,
        0, 1.06f, 0, 0, .03f,
        0, 0, 1.06f, 0, .03f,
        0, 0, 0, 1, 0,
    ]);

    /// <summary>
    /// A material that is already set stays, and OnExit removes only this one.
    /// </summary>
    public void OnEnter(Pointer pointer) => face.Material ??= bright;

    public void OnExit()
    {
        if (face.Material == bright) face.Material = null;
    }

    protected override void OnDisable() => OnExit();
}
