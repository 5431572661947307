using Engine.Drawing;

namespace Engine.Content;

/// Where a picture that comes later is handed to those who wait for it.
public interface IAsyncSpriteProvider
{
    /// With the token of an earlier state nothing happens; a negative one always counts.
    void SetSprite(StaticSprite? sprite, int token);

    /// Is told at once if there is a picture already.
    void AddListener(IAsyncSpriteListener listener);
    void RemoveListener(IAsyncSpriteListener listener);

    /// Without picture and listeners; returns the token for the next picture.
    int ResetState();
}

public interface IAsyncSpriteListener
{
    void OnSpriteRefreshed(StaticSprite? sprite);
}
