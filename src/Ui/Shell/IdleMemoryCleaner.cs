using Engine;
using Engine.Input;
using Game.Shell.Navigation;

namespace Game.Shell;

/// Collects garbage while the player is inactive, since the pause would otherwise be noticeable.
public sealed class IdleMemoryCleaner(FrameLoop loop, TouchDispatcher touchDispatcher, Keyboard keyboard, ISceneNavigationService navigation,
    ILowMemoryHandler memory) : IDisposable
{
    public const double IdleSeconds = 30, SecondsBetween = 180;
    double lastTidied = double.NegativeInfinity;

    /// True while memory mustn't be cleaned up although there is no input: during battles, which can continue without it, while scenes are loading, and
    /// during animations that block input.
    bool IsSomethingShown => touchDispatcher.IsLocked || navigation.IsLoadingInProgress() || navigation.IsSceneLoaded(IGameSceneManager.BATTLE_SCENE);

    public void Watch() => loop.Input += CleanIfIdle;

    public void Dispose() => loop.Input -= CleanIfIdle;

    /// Collects garbage when the player hasn't used mouse or keyboard for a while. Doesn't repeat that until he has used them again.
    void CleanIfIdle()
    {
        var (now, lastUsed) = (loop.UnscaledTime, Math.Max(touchDispatcher.LastUsed, keyboard.LastUsed));
        if (now - lastUsed < IdleSeconds || lastTidied >= lastUsed || now - lastTidied < SecondsBetween || IsSomethingShown) return;
        lastTidied = now;
        memory.ReleaseResourcesAndPerformGC(force: true);
    }
}
