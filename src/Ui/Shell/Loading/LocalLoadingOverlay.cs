using System.Numerics;
using Engine;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Shell.Loading;

public sealed class LocalLoadingOverlay : Component
{
    const float MAX_SPINNER_SIZE_RATIO = .9f;
    int refCount;

    /// If true, the loading animation stays visible until StopLoading was called as often as StartLoading, with resetRefCount set to false. Otherwise, a
    /// single call hides it.
    public bool referenceCounted { get; init; }
    public required SpriteGraphic spinner { get; init; }
    public required Group background { get; init; }
    public required float spinnerSize { get; init; }

    public void StartLoading(bool shouldShowSpinner = true, bool shouldShowBackgroundImage = true)
    {
        if (!IsAlive || (referenceCounted && refCount++ > 0)) return;
        ToggleSpinner(shouldShowSpinner, shouldShowBackgroundImage);
        Object.SetActive(true);
    }

    public void StopLoading(bool resetRefCount = true)
    {
        if (!IsAlive) return;
        refCount = resetRefCount ? 0 : Math.Max(0, refCount - 1);
        if (refCount == 0) Object.SetActive(false);
    }

    public void ToggleSpinner(bool shouldShowSpinner, bool shouldShowBackgroundImage)
    {
        spinner.Object.SetActive(shouldShowSpinner);
        ConstrainSpinnerToContainer();
        SetBackgroundImageAlpha(shouldShowBackgroundImage ? 1 : 0);
    }

    public void SetSpinnerColor(SKColor color) => spinner.Tint = color;
    public void SetBackgroundImageAlpha(float alpha) => background.Alpha = alpha;

    public void ResetForPooling()
    {
        refCount = 0;
        Object.SetActive(false);
        SetBackgroundImageAlpha(1);
        SetSpinnerColor(SKColors.White);
    }

    /// Scales the loading animation to the smaller side of its container, without distorting it.
    public void ConstrainSpinnerToContainer()
    {
        var room = Object.Size * MAX_SPINNER_SIZE_RATIO;
        var size = room is { X: > 0, Y: > 0 } ? Math.Min(spinnerSize, Math.Min(room.X, room.Y)) : spinnerSize;
        spinner.Object.SizeDelta = new Vector2(size);
    }
}
