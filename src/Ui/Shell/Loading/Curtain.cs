using Engine;
using Engine.Animation;
using Engine.Drawing;
using Infrastructure.Localization;

namespace Game.Shell.Loading;

/// Covers the stage softly and uncovers it again. What lies behind can be touched as soon as it goes.
public sealed class Curtain : Component
{
    public const float Seconds = .25f;

    /// The player waits for what comes behind it, so it closes faster than it opens.
    public const float ClosingSeconds = .05f;
    CancellationTokenSource? move;

    public required Canvas canvas { get; init; }
    public required Group group { get; init; }

    public bool IsClosed
    {
        get;
        set
        {
            if (field == value) return;
            field = group.BlocksTouches = value;
            move?.Cancel();
            move = new();
            _ = Loop.Begin(() => Move(value ? 1 : 0, move.Token));
        }
    }

    /// Before the loading screen. Scenes change only when nothing shows through it any more.
    public static Task Close(ILoadingProgressOverlay overlay, FrameLoop loop, string descriptionKey)
    {
        var wasCovered = overlay.IsDisplaying();
        overlay.LoadingDescription = descriptionKey.Translate();
        overlay.StartLoading();
        return wasCovered ? Task.CompletedTask : loop.Delay(ClosingSeconds, unscaled: true);
    }

    protected override void OnCreate()
    {
        canvas.Visible = group.BlocksTouches = false;
        group.Alpha = 0;
    }

    async Task Move(float goal, CancellationToken token)
    {
        canvas.Visible = true;
        var start = group.Alpha;
        await AnimationUtils.Over(goal == 1 ? ClosingSeconds : Seconds, share => group.Alpha = float.Lerp(start, goal, share), token, unscaled: true);
        canvas.Visible = IsClosed;
    }
}
