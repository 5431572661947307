/*
 * Each frame, gives every visible label a free place in the order of the list and lifts it there
 * gradually.
 */
using Engine;
using SkiaSharp;

namespace Game.Widgets.FloatingLabels;

/// Keeps labels from hiding each other: small ones make way upwards for large ones, and old ones for new.
sealed class LabelCrowd : Component, ILateUpdate
{
    const float Speed = 900;
    readonly List<FloatingLabel> labels = [];
    readonly List<SKRect> taken = [];

    public void Add(FloatingLabel label)
    {
        labels.Remove(label);
        // Goes behind larger labels but ahead of equal ones, so a new 32 lands between a 48 and an
        // older 32.
        labels.Insert(labels.Count(other => other.textLabel.Style.Size > label.textLabel.Style.Size), label);
    }

    public void LateUpdate()
    {
        labels.RemoveAll(label => !label.IsOn);
        taken.Clear();
        foreach (var label in labels)
        {
            label.KeepOnStage();
            var place = label.Place;
            taken.Add(FreeAbove(place));
            // The target is reserved at once, but the way there is limited, for example to 15
            // units in a frame of 1/60 second.
            label.Lift(Math.Min(taken[^1].Top - place.Top, Speed * Loop.Delta));
        }
    }

    SKRect FreeAbove(SKRect place)
    {
        // Bottom is the upper edge here, as y grows upwards. Each move may meet another label, so
        // the search starts again from the new place.
        foreach (var other in taken)
            if (other.IntersectsWith(place)) return FreeAbove(SKRect.Create(new(place.Left, other.Bottom), place.Size));
        return place;
    }
}
