/*
 * Shows how far the player is between two levels of a pass, with the next tier's label beside the
 * bar. Init sets the starting point, and Refresh compares the pass's score with the last one shown
 * and animates the difference. All changes go through the bar's view model, which OnCreate
 * connects to the slider.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;
using Game.Screens.Tooltips;
using Game.Widgets.Sliders;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using static Game.Widgets.Sliders.GenericAnimatedSliderViewModel;

namespace Game.Passes;

/// The player's progress to the next level of the Battle Pass or another pass. New points are animated level by level.
public sealed class PassPointsSliderView : Component
{
    const float LevelPause = .2f;

    [Inject] readonly PassConfigurationsHolder configurations = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;

    readonly GenericAnimatedSliderViewModel bar = new(default);
    IBattlePassManager? pass;
    /// <summary>
    /// The score that the bar shows or is moving towards. It is the start of the next animation.
    /// </summary>
    int shownScore;

    public required GenericAnimatedSliderView scoreSlider { get; init; }
    public required SpriteGraphic passIcon { get; init; }
    public required Label currentLevelText { get; init; }

    public static PassPointsSliderView Build(ISceneElement place, float width)
    {
        var panel = place.DarkPanel().Center(width, 100);
        var icon = panel.Icon("", 92).Left(x: 10);
        // With a width of 688, the bar is 462 wide and ends at 570. The label begins at 688 - 12 -
        // 96 = 580, so the two don't touch.
        var slider = panel.AnimatedBar(BarColor.Prize, textSize: 27).Left(width - 226, 50, x: 108);
        return panel.Object.Add(new PassPointsSliderView
        {
            scoreSlider = slider,
            passIcon = icon,
            currentLevelText = panel.Text("", TextStyles.Title(54)).Rich().AutoSize(26).Right(96, 80, x: -12),
        });
    }

    /// Shows the current points of a pass without animation. Later changes are animated.
    public void Init(IBattlePassManager shown)
    {
        if (pass == shown)
        {
            Refresh();
            return;
        }
        pass = shown;
        // The pass and the score must be set before ShowAtOnce, which computes the bar's state
        // from both.
        shownScore = pass.CalculatedCycleScore;
        passIcon.ShowIcon(configurations.GetPassPointsIcon(pass.PassType));
        ShowAtOnce(NonRepeatingLevel(pass.GetCurrentLevel()));
    }

    public void Refresh()
    {
        if (pass == null || pass.CalculatedCycleScore is var score && score == shownScore) return;
        var (before, last) = (shownScore, NonRepeatingLevel(pass.GetCurrentLevel()));
        shownScore = score;
        // A lower score, as when a new season starts from zero, can't be animated level by level
        // and is shown at once.
        if (score < before)
        {
            ShowAtOnce(last);
            return;
        }
        var levels = pass.CurrentCycleDefinition.ProgressionConfig.GetLevelDefinitionsForScoreRange(before, score);
        // One step for each level touched. If two levels of 100 points start at 0 and 100, going
        // from 80 to 130 fills the first from 80 to 100 and the second from 0 to 30. After each
        // step the label moves on to the following level; Math.Min keeps it at the last one.
        bar.AnimateStateChanges([.. levels.Index().Select(step => new StateChange(
            StateOf(before, step.Item), StateOf(score, step.Item), LevelPause,
            onStepFinished: () => ShowNext(levels[Math.Min(step.Index + 1, levels.Count - 1)])))]);
    }

    protected override void OnCreate()
    {
        scoreSlider.Init(bar);
        scoreSlider.slider.Clickable().Clicked += () => Explain(scoreSlider.Object, "Pass.ProgressBarToolTip");
        currentLevelText.Clickable().Clicked += () =>
            Explain(currentLevelText.Object, pass!.GetNextTierInfo().IsFinal ? "Pass.RepeatingTierTooltip" : "Pass.TierLevelToolTip");
    }

    void ShowAtOnce(BattlePassLevelDefinition level)
    {
        bar.SetState(StateOf(shownScore, level));
        ShowNext(level);
    }

    /// <summary>
    /// The text is a key prefix, to which ".Title" and ".Desc" are added.
    /// </summary>
    void Explain(SceneObject target, string text) => tooltips.ShowTooltipUsingPayload(new(target, new()
    {
        Title = $"{text}.Title".Translate(),
        Description = $"{text}.Desc".Translate(("passName", pass!.PassType.Translate())),
    }));

    /// The level from which progress is counted: the level itself or, for the endless final one, the last regular level.
    BattlePassLevelDefinition NonRepeatingLevel(BattlePassLevelDefinition level)
        => level.IsFinalTier ? pass!.CurrentCycleDefinition.ProgressionConfig.LastNonRepeatingTier : level;
    void ShowNext(BattlePassLevelDefinition level) => currentLevelText.RichText = pass!.GetNextTierInfoByLevel(level).Text;

    /// <summary>
    /// Points are counted from the level's start and capped at its length, except before the final
    /// tier, where they may exceed it. For a level that starts at 900 and needs 100, a score of
    /// 1250 gives 350 of 100 before the final tier and 100 of 100 elsewhere.
    /// </summary>
    State StateOf(int score, BattlePassLevelDefinition level) =>
        new(0, level.PointsForNextLevel,
            Math.Clamp(score - level.MinScore, 0, pass!.GetNextTierInfoByLevel(level).IsFinal ? int.MaxValue : level.PointsForNextLevel));
}
