/*
 * Counts overlapping requests: the first StartLoading locks input and activates the object, and
 * the StopLoading that ends the last request undoes both. Activating the object leads to OnEnable,
 * which hides the spinner and starts the delay anew.
 */
using Engine;
using Engine.Input;
using Infrastructure.Wiring;

namespace Game.Shell.Loading;

/// Blocks input while a screen is loading. The loading animation only appears if that takes longer than a moment.
public sealed class LoadingOverlay : Component, ILoadingOverlay
{
    const double ShowDelay = .3;
    [Inject] readonly TouchDispatcher touchDispatcher = null!;
    IDisposable? inputLock;
    int pushCount;

    public required SceneObject spinner { get; init; }

    public bool IsLoading => pushCount > 0;

    public void StartLoading()
    {
        if (!IsAlive || pushCount++ > 0) return;
        inputLock = touchDispatcher.Lock();
        Object.SetActive(true);
    }

    public void StopLoading()
    {
        // After two starts, the first stop lowers the count to 1 and returns here, and the second
        // goes on. At zero the decrement is skipped, so the count can't become negative.
        if (!IsAlive || (pushCount > 0 && --pushCount > 0)) return;
        inputLock?.Dispose();
        Object.SetActive(false);
    }

    protected override void OnEnable()
    {
        spinner.SetActive(false);
        _ = Run(async token =>
        {
            await Loop.Delay(ShowDelay, unscaled: true, token);
            spinner.SetActive(true);
        });
    }
}
