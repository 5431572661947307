using Engine;
using Game.Kit;
using Game.Widgets.Timers;
using Infrastructure.Localization;

namespace Game.Empire.Buildings;

/// A progress bar that reads its value from a function several times a second and moves there smoothly.
public sealed class EmpireAnimatedSlider : Component, IUpdate
{
    const float UpdateIntervalSeconds = .25f, GlideSpeed = 5;

    /// The largest change that is animated on the progress bar of a building, in seconds. Larger changes, for example after a speed-up, are shown
    /// immediately.
    const long MaxAnimatedDelta = 120;

    Func<Snapshot>? snapshotProvider;
    double nextUpdateTime;
    long? lastValue;
    float goal;

    /// The state of the progress bar of a construction or of another process in a building. The bar is full when `value` reaches `max`. secondsLeft is shown
    /// as text.
    public readonly record struct Snapshot(long max, long value, long? secondsLeft = null)
    {
        public static Snapshot Countdown(long total, long left) => new(total, total - left, Math.Clamp(left, 0, Math.Max(1, total)));
        public static Snapshot Of(IStructureManager construction) => Countdown(construction.ConfiguredSecondsToNextLevel, construction.SecondsUntilNextLevel);
    }

    public required ProgressBar slider { get; init; }

    public static EmpireAnimatedSlider Build(ISceneElement parent, Func<Snapshot>? provider = null, float textSize = 20, BarColor? color = null)
    {
        var bar = parent.ProgressBar(color ?? BarColor.Time, part: 0, textSize: textSize);
        return bar.Object.Add(new EmpireAnimatedSlider { slider = bar, snapshotProvider = provider });
    }

    /// Sets the source of the progress bar's values. With null, the bar stays unchanged.
    public void Bind(Func<Snapshot>? provider) => (snapshotProvider, nextUpdateTime, lastValue) = (provider, 0, null);

    public void Update()
    {
        if (snapshotProvider == null) return;
        if (Loop.UnscaledTime >= nextUpdateTime) Refresh();
        slider.Part = float.Lerp(slider.Part, goal, Math.Min(1, GlideSpeed * Loop.UnscaledDelta));
    }

    protected override void OnEnable()
    {
        lastValue = null;
        if (snapshotProvider != null) Refresh();
    }

    void Refresh()
    {
        nextUpdateTime = Loop.UnscaledTime + UpdateIntervalSeconds;
        var (max, value, secondsLeft) = snapshotProvider!();
        goal = Math.Clamp(value / (float)Math.Max(1, max), 0, 1);
        if (lastValue is not { } last || value < last || value - last > MaxAnimatedDelta) slider.Part = goal;
        lastValue = value;
        if (secondsLeft is { } seconds) TimeFormatter.DigitalClockFormatterWithDaysTo(slider.Label, seconds);
    }
}
