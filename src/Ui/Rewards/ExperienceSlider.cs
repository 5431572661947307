/*
 * Keeps a progress bar and its label in step with one experience holder. Init must run first,
 * because the other methods read the holder it stores; it also subscribes to the events that
 * redraw the bar. ShowExperienceGain moves only the bar at first, then credits the holder and
 * redraws from its values.
 */
using Engine;
using Game.Empire;
using Game.Kit;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;

namespace Game.Rewards;

/// Shows the experience of a player or hero towards the next level, and updates it while visible.
public sealed class ExperienceSlider : Component
{
    const int HighestLevel = 210;
    const float GainSeconds = .6f;

    public required ProgressBar slider { get; init; }

    public IExperienceHolder? Target { get; private set; }

    public void Init(IExperienceHolder target)
    {
        Target = target;
        // The handlers capture the parameter, not Target, so removal reaches the old holder even
        // after Target has changed.
        ListenUntilNext(
            () => { target.onXpChanged += XpChanged; target.onLevelUp += LeveledUp; },
            () => { target.onXpChanged -= XpChanged; target.onLevelUp -= LeveledUp; });
        UpdateValues();
    }

    /// Fills the bar and then gives the player or hero the experience, but only up to the next level. Returns the remaining experience.
    public async Task<int> ShowExperienceGain(int exp)
    {
        var (have, need) = (Target!.ExperienceTowardsNextLevel, Target.ExperienceForNextLevel);
        // Without further levels nothing fits, so the loop is skipped and the whole amount is
        // returned.
        var fitting = Target.HasMoreLevels ? Math.Min(exp, Target.ExperienceNeededForNextLevel) : 0;
        for (var shown = 0f; shown < fitting;)
        {
            await Loop.Next(DestroyToken);
            // Speed depends on the whole gain: if 25 of 100 fit, the bar takes .15 instead of .6
            // seconds.
            shown = Math.Min(fitting, shown + exp * Loop.Delta / GainSeconds);
            slider.Part = (have + shown) / need;
            slider.Label.Text = ((int)MathF.Round(have + shown)).InFull();
        }
        Target.GainExperience(fitting, ExperienceHolder.ExperienceSource.ExperienceSlider);
        UpdateValues();
        return exp - fitting;
    }

    void XpChanged(ExperienceHolder holder, ExperienceHolder.ExperienceSource source) => UpdateValues();
    void LeveledUp(ExperienceHolder holder) => UpdateValues();

    void UpdateValues()
    {
        var (have, need) = (Math.Max(0, Target!.ExperienceTowardsNextLevel), Target.ExperienceForNextLevel);
        slider.Part = Target.HasMoreLevels ? have / (float)need : 1;
        // A holder without further levels below 210 gets the level limit text.
        slider.Label.Text = Target.HasMoreLevels ? $"{have.InFull()} / {need.InFull()}"
            : (Target.Level >= HighestLevel ? "Completion.Experience.MaxLevel" : "Completion.Experience.LevelLimit").Translate();
    }
}
