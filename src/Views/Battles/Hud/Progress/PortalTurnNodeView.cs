using Engine;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;

namespace Game.Battles.Hud.Progress;

/// A turn on the progress bar of a portal battle: a dot, or a disc with a number if a group of enemies is summoned in that turn.
public sealed class PortalTurnNodeView : Component
{
    const float Dot = 16, Disc = 42;

    public required SpriteGraphic disc { get; init; }
    public required Label turnNumberText { get; init; }
    public required SceneObject clearedOverlay { get; init; }

    public void Init(int? number, bool isReached, bool isCleared)
    {
        Object.SizeDelta = new(number == null ? Dot : Disc);
        disc.Show(new MedalDisc(isReached ? Palette.Purple : Palette.Slate));
        turnNumberText.Text = $"{number}";
        clearedOverlay.SetActive(isCleared);
    }
}
