using Engine;
using Engine.Input;

namespace Game.Stickers;

/// A card rises as long as the mouse is above it.
sealed class CardHoverEffect(SceneObject card) : Component, IHoverHandler
{
    const float Height = 10;

    public void OnEnter(Pointer pointer) => card.Position = new(0, Height);
    public void OnExit() => card.Position = default;

    protected override void OnDisable() => OnExit();
}
