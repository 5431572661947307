using Engine;
using Game.Empire;
using Game.Kit;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.Rewards;

/// How far somebody is from his next level. It follows him while it is seen.
public sealed class ExperienceSlider : Component
{
    const int HighestLevel = 210;

    readonly Listening listening = new();

    public required ProgressBar slider { get; init; }

    public IExperienceHolder? Target { get; private set; }

    public void Init(IExperienceHolder target)
    {
        Target = target;
        if (IsOn) OnEnable();
        else UpdateValues();
    }

    protected override void OnEnable()
    {
        listening.Dispose();
        if (Target is not { } target) return;

        listening.To(() => target.onXpChanged += XpChanged, () => target.onXpChanged -= XpChanged);
        listening.To(() => target.onLevelUp += LeveledUp, () => target.onLevelUp -= LeveledUp);
        UpdateValues();
    }

    protected override void OnDisable() => listening.Dispose();

    void XpChanged(ExperienceHolder holder, ExperienceHolder.ExperienceSource source) => UpdateValues();
    void LeveledUp(ExperienceHolder holder) => UpdateValues();

    void UpdateValues()
    {
        var (have, need) = (Math.Max(0, Target!.ExperienceTowardsNextLevel), Target.ExperienceForNextLevel);
        slider.Part = Target.HasMoreLevels ? have / (float)need : 1;
        slider.Label.Text = Target.HasMoreLevels ? $"{have.ToGameString()} / {need.ToGameString()}"
            : (Target.Level >= HighestLevel ? "Completion.Experience.MaxLevel" : "Completion.Experience.LevelLimit").Translate();
    }
}
