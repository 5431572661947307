using Engine.Drawing;

namespace Engine.Spare;

/// Hands a sprite that is loaded later to those who wait for it.
public interface IAsyncSpriteProvider
{
    /// Sets the loaded sprite. Ignored if the token is older than the last reset; a negative token always counts.
    void SetSprite(StaticSprite? sprite, int token);

    /// Adds a listener. It is called immediately if the sprite is already there.
    void AddListener(IAsyncSpriteListener listener);
    void RemoveListener(IAsyncSpriteListener listener);

    /// Removes the sprite and all listeners. Returns the token to pass to SetSprite with the next sprite, so that results of earlier loads are ignored.
    int ResetState();
}

public interface IAsyncSpriteListener
{
    void OnSpriteRefreshed(StaticSprite? sprite);
}
