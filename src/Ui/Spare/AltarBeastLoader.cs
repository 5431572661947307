using Engine;
using Game.Art;
using Game.Avatars;

namespace Game.Spare;

/// Shows the creature on an altar as soon as its image is available, without delaying the screen.
public sealed class AltarBeastLoader : Component
{
    /// The name of the figure that is shown as the creature on an altar, where characters are upgraded.
    public required string beastTemplate { get; init; }
    public float Height { get; init; } = AvatarAnimationParams.HumanHeight;

    protected override void OnCreate() => this.Actor(beastTemplate, Height);
}
