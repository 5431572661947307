/*
 * Gives access to the graphics of an open and a closed chest and switches their faction seals
 * together.
 */
using Engine;
using Engine.Drawing;

namespace Game.Spare;

/// An open and a closed chest, optionally with the seal of a faction.
public sealed class ModelChest : Component
{
    public required SpriteGraphic OpenChestRenderer { get; init; }
    public required ChestSeal OpenChestSeal { get; init; }
    public required SpriteGraphic ClosedChestRenderer { get; init; }
    public required ChestSeal ClosedChestSeal { get; init; }

    /// <summary>
    /// Sets both seals alike, so the choice holds whichever chest is visible; the chest graphics
    /// stay as they are.
    /// </summary>
    public void ShowSeal(bool show)
    {
        OpenChestSeal.Object.SetActive(show);
        ClosedChestSeal.Object.SetActive(show);
    }
}

public sealed class ChestSeal : Component
{
    public required SpriteGraphic SealFrameRenderer { get; init; }
    public required SpriteGraphic FactionRenderer { get; init; }
}
