/*
 * Defines the four values of the battle statistics and the bar that shows one of them. A
 * `BattleStatDefinition` ties a name, an icon and a colour to a function that picks the value from
 * a summary. `Build` creates the bar for a definition, and `Fill` later animates it, with the same
 * function applied to the character's and to the highest values.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Battles.Hud.Progress;
using Game.Completion.Counts;
using Game.Kit;
using Game.Widgets.Sliders;

namespace Game.Completion.Summary;

/// A value in the battle statistics. The keys of its texts start with "BattleStats" and its name, and end with "Title" or "Message".
public sealed record BattleStatDefinition(string Name, string Icon, BarColor Color, Func<BattleStatsViewModel.StatsSummary, float> Value)
{
    /// <summary>
    /// The order decides the places in a row, as `BattleStatsScene` computes them from the index:
    /// the first two above, the others below.
    /// </summary>
    public static readonly BattleStatDefinition[] All =
    [
        new("DamageDealt", "attack", BarColor.Enemy, stats => stats.DamageDealt),
        new("DamageReceived", "defense", BarColor.Experience, stats => stats.DamageTaken),
        new("HpRestored", "health", BarColor.Time, stats => stats.HealthGiven),
        new("HealingDone", "regen", BarColor.Ally, stats => stats.HealthHealed),
    ];
}

/// A bar of the battle statistics. Animated when it becomes visible.
public sealed class BattleStatBar : Component
{
    public required BattleStatDefinition stat { get; init; }
    public required AnimatedSlider bar { get; init; }
    public required AnimatedValueLabel text { get; init; }
    public required Button button { get; init; }

    /// <summary>
    /// The slider and the number are both attached to the same progress bar, and the whole area of
    /// 236 by 50 is clickable, not just the bar.
    /// </summary>
    public static BattleStatBar Build(ISceneElement row, BattleStatDefinition stat)
    {
        var area = row.Child(stat.Name).Add(new TouchArea()).Center(236, 50);
        var bar = area.ProgressBar(stat.Color, part: 0, textSize: 22).Right(206, 36);
        area.Icon(stat.Icon, 46).Left();
        return area.Object.Add(new BattleStatBar
        {
            stat = stat,
            bar = bar.Object.Add(new AnimatedSlider { slider = bar, smoothStep = true }),
            text = bar.Label.Object.Add(new AnimatedValueLabel { label = bar.Label }),
            button = area.Clickable(),
        });
    }

    /// <summary>
    /// With an amount of 300 of 1200 the bar runs to a quarter while the label counts to 300.
    /// </summary>
    public void Fill(float amount, float of)
    {
        bar.SetMaxValue(of);
        // Back to zero first, so that a reused bar doesn't start from its last value.
        bar.SetValue(0);
        bar.SetValueAnimated(amount);
        text.ResetLabel();
        text.AnimateToValue(amount);
    }
}
