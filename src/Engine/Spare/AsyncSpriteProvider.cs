/*
 * Holds a sprite and passes it to its listeners, on joining if one is set and again on each
 * accepted SetSprite.
 */
using Engine.Drawing;
using Infrastructure.Logging;

namespace Engine.Spare;

public sealed class AsyncSpriteProvider(StaticSprite? sprite = null) : IAsyncSpriteProvider
{
    readonly List<IAsyncSpriteListener> listeners = [];
    StaticSprite? mySprite = sprite;
    int version;

    public void SetSprite(StaticSprite? sprite, int token)
    {
        // A negative token is always accepted. Otherwise it must equal the version: once
        // ResetState has returned 3, token 2 is ignored.
        if (token >= 0 && token != version) return;
        mySprite = sprite;
        // The copy lets listeners join or leave during these calls.
        foreach (var listener in listeners.ToArray()) listener.OnSpriteRefreshed(sprite);
    }

    public void AddListener(IAsyncSpriteListener listener)
    {
        if (listeners.Contains(listener)) ReportRepetition((listener as Component)?.Object.Name);
        listeners.Add(listener);
        if (mySprite is not null) listener.OnSpriteRefreshed(mySprite);
    }

    public void RemoveListener(IAsyncSpriteListener listener) => listeners.Remove(listener);

    public int ResetState()
    {
        mySprite = null;
        listeners.Clear();
        return ++version;
    }

    void ReportRepetition(string? name)
        => VududuzLogger.LogReportedErrorOnce($"Listener already added! (sprite = {mySprite}) (goName = {name})", $"AsyncSpriteResolver-{name}");
}
