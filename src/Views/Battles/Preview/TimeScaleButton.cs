/*
 * Steps through a fixed ascending list of time scales, one per click, and sets normal speed again
 * when the component is destroyed.
 */
using System.Globalization;
using Engine;
using Game.Kit;
using Infrastructure.Clocks;
using Infrastructure.Wiring;

namespace Game.Battles.Preview;

/// Switches to the next higher game speed. After the highest, returns to the lowest.
public sealed class TimeScaleButton : Component
{
    static readonly float[] scales = [.25f, .5f, .75f, 1, 1.25f, 1.5f, 1.75f, 2];
    [Inject] readonly ITimeScaler timeScaler = null!;
    /// <summary>
    /// Index 3, so the first click leads to 1.25.
    /// </summary>
    int currentScaleIndex = Array.IndexOf(scales, 1);

    public required ActionButton button { get; init; }

    protected override void OnCreate() => button.Clicked += Advance;
    protected override void OnDestroy() => timeScaler.Set(1);

    void Advance()
    {
        // The remainder wraps around: after index 7, 8 % 8 gives 0, so 0.25 follows 2.
        currentScaleIndex = (currentScaleIndex + 1) % scales.Length;
        timeScaler.Set(scales[currentScaleIndex]);
        button.Text = string.Create(CultureInfo.InvariantCulture, $"x{scales[currentScaleIndex]}");
    }
}
