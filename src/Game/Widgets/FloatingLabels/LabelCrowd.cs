/*
 * After each frame's updates, goes through the labels from newest to oldest, finds each a place
 * free of the newer ones and lifts it towards that, by at most Speed times the frame's time.
 */
using Engine;
using SkiaSharp;

namespace Game.Widgets.FloatingLabels;

/// Keeps labels from hiding each other: the newest has its place, and older ones make way upwards.
sealed class LabelCrowd : Component, ILateUpdate
{
    const float Speed = 900;
    readonly List<FloatingLabel> newestFirst = [];
    readonly List<SKRect> taken = [];

    public void Add(FloatingLabel label)
    {
        newestFirst.Remove(label);
        newestFirst.Insert(0, label);
    }

    public void LateUpdate()
    {
        newestFirst.RemoveAll(label => !label.IsOn);
        taken.Clear();
        foreach (var label in newestFirst)
        {
            var place = label.Place;
            taken.Add(FreeAbove(place));
            label.Lift(Math.Min(taken[^1].Top - place.Top, Speed * Loop.Delta));
        }
    }

    /// <summary>
    /// Starts again after each move, because the new place may overlap a rectangle already checked.
    /// Merely touching edges don't count as overlap.
    /// </summary>
    SKRect FreeAbove(SKRect place)
    {
        foreach (var other in taken)
            if (other.IntersectsWith(place)) return FreeAbove(SKRect.Create(new(place.Left, other.Bottom), place.Size));
        return place;
    }
}
