using Engine;
using Engine.Input;

namespace Game.Stickers;

/// Raises a sticker in the album while the mouse is over it.
sealed class CardHoverEffect(SceneObject card) : Component, IHoverHandler
{
    const float Height = 10;

    public void OnEnter(Pointer pointer) => card.Position = new(0, Height);
    public void OnExit() => card.Position = default;

    protected override void OnDisable() => OnExit();
}
