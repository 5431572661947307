/*
 * Previews the level and experience that a character reaches with the selected sacrifices. Show
 * writes the texts at once, then animates the bar from the gain shown last to the gain wanted now.
 * Steps cuts that way into one change per level, and CreateState turns each end of a change into
 * slider values. The bar is rebuilt when the character or its real progress differs from start,
 * and disabling the component drops both.
 */
using Engine;
using Engine.Building;
using Engine.Layout;
using Engine.Typography;
using Game.Characters;
using Game.Characters.Growth;
using Game.Kit;
using Game.Widgets.Sliders;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using static Game.Widgets.Sliders.GenericAnimatedSliderViewModel;

namespace Game.Altars;

/// The level of the character who is upgraded at an altar, and an experience bar that also shows the gain from the sacrifices that the player has selected.
public sealed class CharacterExperienceView : Component
{
    /// The maximum number of a character's new levels that are animated one by one.
    const int MaxSteps = 6;

    GenericAnimatedSliderViewModel? bar;
    (ICharacter? Target, int Level, int Xp) start;
    /// <summary>
    /// The gain that the bar was last told to reach, and so the starting point of the next
    /// animation. It is only meaningful together with start, and both are replaced when the bar is
    /// rebuilt.
    /// </summary>
    XpParams shown;

    public required GenericAnimatedSliderView targetHeroXpSlider { get; init; }
    public required Label levelText { get; init; }
    public required Label levelAdditionText { get; init; }
    public required Label xpAdditionText { get; init; }

    public static CharacterExperienceView Build(ISceneElement parent)
    {
        var panel = parent.DarkPanel().Center(620, 96);
        var gain = TextStyles.Bright(30) with { Color = BarColor.Ally.Light };
        var words = panel.Child("Words").Add(new Row { Spacing = 12, Align = Align.Start }).TopLeft(380, 42, x: 22, y: 4);
        return panel.Object.Add(new CharacterExperienceView
        {
            levelText = words.Text("", TextStyles.Bright(30)),
            levelAdditionText = words.Text("", gain),
            xpAdditionText = panel.Text("", gain).Aligned(Align.End).AutoSize(20).TopRight(190, 42, x: -22, y: 4),
            targetHeroXpSlider = panel.AnimatedBar(BarColor.Experience, textSize: 23).Bottom(584, 38, y: 12),
        });
    }

    public void Show(ExperienceAltarViewModel? altar)
    {
        if (!Object.SetActiveState(altar?.TargetCharacter is not null) || altar?.TargetCharacter is not { } target) return;
        var (wanted, xp) = (altar.CurrentXpParams, altar.GetXpToAddAfterSacrifice());
        levelText.Text = $"{GameConsts.GeneralStrings.LevelShort} {target.DisplayLevel + wanted.additionalLevels}/{target.DisplayMaxLevel}";
        levelAdditionText.Text = wanted.additionalLevels > 0 ? $"+{wanted.additionalLevels}" : "";
        xpAdditionText.Text = xp > 0 ? $"+{xp.ToGameString()}" : "";
        // Once a sacrifice has really raised the character, its level or experience no longer
        // equals start. The bar then begins anew from the real values, with a gain of zero.
        if (bar is null || start != (target, target.Level, target.ExperienceTowardsNextLevel))
        {
            (start, shown) = ((target, target.Level, target.ExperienceTowardsNextLevel), default);
            targetHeroXpSlider.Init(bar = new(GenericAnimatedSliderCharacterHelper.GetDefaultStateForCharacterXp(target)));
        }
        // An unchanged gain adds no animation, so Show can be called for any refresh.
        if (wanted != shown) bar.AnimateStateChanges(Steps(target, shown, wanted));
        shown = wanted;
    }

    protected override void OnDisable() => (bar, start) = (null, default);

    /// The steps in which the experience bar is animated, one for each level that is passed, upwards or downwards.
    static StateChange[] Steps(ICharacter target, XpParams from, XpParams to)
    {
        // Zero if both gains end in the same level. The range below then has one entry, and the
        // bar moves within that level.
        var direction = Math.Sign(to.additionalLevels - from.additionalLevels);
        var levels = Enumerable.Range(0, Math.Abs(to.additionalLevels - from.additionalLevels) + 1).Select(step => from.additionalLevels + step * direction);
        // From 1 to 3 additional levels the steps are 1, 2, 3, and on the way back 3, 2, 1. The
        // first starts at the old experience and the last ends at the new; levels between run from
        // empty to full, or from full to empty downwards. int.MaxValue stands for full, as
        // CreateState cuts it to the room left. From 0 to 9 only the levels 4 to 9 are kept, and
        // the last one runs at normal speed.
        return [.. levels.TakeLast(MaxSteps).Select(level => new StateChange(
            CreateState(target, level, level == from.additionalLevels ? from.additionalXpGainedInLevel : direction > 0 ? 0 : int.MaxValue),
            CreateState(target, level, level == to.additionalLevels ? to.additionalXpGainedInLevel : direction > 0 ? int.MaxValue : 0),
            shouldUseFastAnimationSpeed: level != to.additionalLevels))];
    }

    static State CreateState(ICharacter target, int additionalLevels, int added)
    {
        // Experience already held counts only in the character's present level; a level reached
        // through the gain starts empty.
        var (level, held) = (target.Level + additionalLevels, additionalLevels == 0 ? target.ExperienceTowardsNextLevel : 0);
        var whole = CharacterProgressionConfig.GetLevelConfig(level, target.IsDragon).XpForNextLevel;
        // With 500 for the level and 120 held, the added part is at most 380, so the bar can't
        // overflow. From MaxLevel on, the bar is drawn full whatever was added, and a text
        // replaces the numbers.
        if (level < target.MaxLevel)
            return new(0, whole, held, secondValue: Math.Min(added, whole - held), textFormat: DEFAULT_TEXT_FORMAT);
        return new(0, whole, held, secondValue: whole - held,
            textFormat: (level >= target.HighestLevel ? "General.MaxLevel" : "General.LevelLimit").Translate());
    }
}
