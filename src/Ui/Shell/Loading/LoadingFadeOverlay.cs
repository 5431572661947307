using Engine;
using Engine.Animation;
using Engine.Drawing;
using Infrastructure.Localization;

namespace Game.Shell.Loading;

/// An overlay that appears immediately and fades out. Objects behind it can already be clicked while it is fading.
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

    /// Shows the loading screen and waits until it is visible, so that the scene can be changed.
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
