using Engine;
using Engine.Animation;
using Engine.Input;
using Game.Battles.Hud.Progress;
using Game.Completion.Counts;
using Game.Kit;

namespace Game.Completion.Summary;

/// Its texts are those of BattleStats with its name, and "Title" or "Message".
public sealed record BattleStat(string Name, string Icon, BarColor Color, Func<BattleStatsViewModel.StatsSummary, float> Value)
{
    public static readonly BattleStat[] All =
    [
        new("DamageDealt", "attack", BarColor.Enemy, stats => stats.DamageDealt),
        new("DamageReceived", "defense", BarColor.Experience, stats => stats.DamageTaken),
        new("HpRestored", "health", BarColor.Time, stats => stats.HealthGiven),
        new("HealingDone", "regen", BarColor.Ally, stats => stats.HealthHealed),
    ];
}

/// Fills, and counts, as soon as it is seen.
public sealed class BattleStatBar : Component, IUpdate
{
    const float Seconds = 1;

    float value, most, time = Seconds;

    public required BattleStat stat { get; init; }
    public required ProgressBar bar { get; init; }
    public required Button button { get; init; }

    public void Fill(float amount, float of)
    {
        (value, most, time) = (amount, of, 0);
        Show(0);
    }

    public void Update()
    {
        if (time >= Seconds) return;

        time = Math.Min(Seconds, time + Loop.UnscaledDelta);
        Show(value * Curve.Soft.At(time / Seconds));
    }

    void Show(float amount) => (bar.Part, bar.Label.Text) = (most > 0 ? amount / most : 0, AnimatedValueLabel.GetText(amount));
}
