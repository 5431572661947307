using Engine;
using Game.Art;
using Game.Avatars;

namespace Game.Spare;

/// The creature on an altar comes as soon as it is drawn; the screen doesn't wait for it.
public sealed class AltarBeastLoader : Component
{
    /// Among the cast.
    public required string beastTemplate { get; init; }
    public float Height { get; init; } = AvatarAnimationParams.HumanHeight;

    protected override void OnCreate() => this.Actor(beastTemplate, Height);
}
