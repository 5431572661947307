using Engine;
using Engine.Input;
using Game.Shell.Navigation;

namespace Game.Shell;

/// Tidies up the memory while the player rests: nothing moves meanwhile, which would be felt in play and seen in a show.
public sealed class IdleMemoryCleaner(FrameLoop loop, TouchDispatcher touchDispatcher, Keyboard keyboard, ISceneNavigationService navigation,
    ILowMemoryHandler memory) : IDisposable
{
    public const double RestSeconds = 30, SecondsBetween = 180;
    double lastTidied = double.NegativeInfinity;

    /// A battle fights on by itself, and a show keeps touches away.
    bool IsSomethingShown => touchDispatcher.IsLocked || navigation.IsLoadingInProgress() || navigation.IsSceneLoaded(IGameSceneManager.BATTLE_SCENE);

    public void Watch() => loop.Input += Look;

    public void Dispose() => loop.Input -= Look;

    /// Once in each rest.
    void Look()
    {
        var (now, lastUsed) = (loop.UnscaledTime, Math.Max(touchDispatcher.LastUsed, keyboard.LastUsed));
        if (now - lastUsed < RestSeconds || lastTidied >= lastUsed || now - lastTidied < SecondsBetween || IsSomethingShown) return;
        lastTidied = now;
        memory.ReleaseResourcesAndPerformGC(force: true);
    }
}
