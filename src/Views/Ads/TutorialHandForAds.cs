/*
 * Shows a hand at the mouse position while Shift is held and hides the real pointer meanwhile.
 * Build creates the hand hidden on its own canvas; Update then switches, moves and scales it in
 * each frame.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Tutorials;
using Infrastructure.Wiring;

namespace Game.Ads;

/// For recording videos: while Shift is held, a large hand replaces the mouse pointer and shows clicks.
public sealed class TutorialHandForAds : Component, IUpdate
{
    const float clickScale = .9f, clickLerpSpeed = 12;
    const int AboveAll = 40_000;

    [Inject] readonly Keyboard keyboard = null!;
    [Inject] readonly TouchDispatcher touchDispatcher = null!;

    public required SceneObject specialCursor { get; init; }

    public static TutorialHandForAds Build(SceneObject root)
    {
        root.Fill().OnCanvas(SortingLayer.UITopFeedback, AboveAll);
        var hand = root.Child("Hand").Hidden();
        hand.HandIcon(150);
        return root.Add(new TutorialHandForAds { specialCursor = hand });
    }

    public void Update()
    {
        var isActive = keyboard.IsHeld(Key.Shift);
        // One assignment sets both, so the hand and the real pointer are never switched apart.
        if (specialCursor.ActiveSelf != isActive) specialCursor.SetActive(touchDispatcher.IsMouseHidden = isActive);
        if (!isActive) return;
        // Converts from a top left origin with y downwards to the centre with y upwards: on 1000 x
        // 600, the mouse at (0, 0) gives (-500, 300).
        specialCursor.Position = new(touchDispatcher.Mouse.X - Object.Size.X / 2, Object.Size.Y / 2 - touchDispatcher.Mouse.Y);
        var size = touchDispatcher.Fingers.Any() ? clickScale : 1;
        // Covers a part of the remaining difference per frame, .24 of it at .02 seconds. The limit
        // of 1 prevents overshooting in long frames.
        specialCursor.Scale += (new System.Numerics.Vector2(size) - specialCursor.Scale) * Math.Clamp(Loop.UnscaledDelta * clickLerpSpeed, 0, 1);
    }
}
