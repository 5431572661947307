using Engine;
using Engine.Animation;
using Engine.Drawing;
using Infrastructure.Localization;

namespace Game.Shell.Loading;

/// Covers the stage at once, as the player waits for what comes behind it, and uncovers it softly. What lies behind can be touched as soon as it goes.
public sealed class LoadingFadeOverlay : Component
{
    public const float Seconds = .25f;
    CancellationTokenSource? opening;

    public required Canvas canvas { get; init; }
    public required Group group { get; init; }

    public bool IsClosed
    {
        get;
        set
        {
            if (field == value) return;
            field = group.BlocksTouches = value;
            opening?.Cancel();
            if (value) (canvas.Visible, group.Alpha) = (true, 1);
            else _ = Loop.Begin(() => Open((opening = new()).Token));
        }
    }

    /// With the loading screen. Scenes change once it has been seen.
    public static Task Close(ILoadingProgressOverlay overlay, FrameLoop loop, string descriptionKey)
    {
        var wasCovered = overlay.IsDisplaying();
        overlay.LoadingDescription = descriptionKey.Translate();
        overlay.StartLoading();
        return wasCovered ? Task.CompletedTask : loop.Next();
    }

    protected override void OnCreate()
    {
        canvas.Visible = group.BlocksTouches = false;
        group.Alpha = 0;
    }

    async Task Open(CancellationToken token)
    {
        await AnimationUtils.Over(Seconds, share => group.Alpha = 1 - share, token, unscaled: true);
        canvas.Visible = false;
    }
}
