using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Campaign;
using Game.Characters;
using Game.Kit;
using Game.Players;
using Game.Rewards;
using Game.Screens.Tooltips;
using Game.StaticData.Colors;
using Game.Widgets.FloatingLabels;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Game.Stages.AfterBattle;

/// The level and experience of a character on the result screen. Animates the gain on a copy of the character.
public sealed class VictoryReasonCharacterView : Component, IUpdate
{
    const float CountSeconds = 1, PauseSeconds = .5f, LevelsPerSecond = 1.2f;

    [Inject] readonly ICharacterFactory characters = null!;
    [Inject] readonly IColorsLibrary colors = null!;
    [Inject] readonly IQuickLabelPopper labels = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    ICharacter? character;
    Action<ICharacter, bool>? onHeroCardRequested;
    bool shouldCelebrate;
    int gain, displayedXp, given;
    float seconds;

    /// The experience that the hero's progress bar shows during its animation. Fractional, since it can grow by less than 1 per frame.
    double filled;

    public required ProgressBar xpSlider { get; init; }
    public required Label levelText { get; init; }
    public required Label xpText { get; init; }
    public required SceneObject levelUpAnimationPosition { get; init; }
    public required Button heroButton { get; init; }
    public required Button upgradeButton { get; init; }

    /// Shows a character on the result screen of a battle. The upgrade button is only visible if he has died. onHeroCardRequested is called with true for a
    /// click on that button, and with false for a click on the character.
    public void Init(ICharacter? original, bool isDead, Action<ICharacter, bool> onHeroCardRequested, bool shouldShowUpgradeButtonIfNeeded)
    {
        character = original == null ? null : CopyOf(original);
        (this.onHeroCardRequested, gain) = (onHeroCardRequested, 0);
        Object.SetActive(character != null);
        upgradeButton.Object.SetActive(isDead && shouldShowUpgradeButtonIfNeeded);
        xpText.Text = "";
        if (character != null) RefreshXpState(character);
    }

    /// Animates the gained experience, first as a number and then in the bar. With shouldCelebrate, a text appears when the hero reaches a new level.
    public void AnimateRewards(GainedRewards gainedRewards, bool shouldCelebrate)
    {
        if (character is not { HasMoreLevels: true }) return;
        (gain, displayedXp, given, filled, seconds, this.shouldCelebrate) = (gainedRewards.Xp + gainedRewards.BonusXp, 0, 0, 0, 0, shouldCelebrate);
        xpText.Style = xpText.Style with { Color = colors.GetColor(gainedRewards.BonusXp > 0 ? "xp-slider-limit" : "full-white").ToSkColor() };
    }

    /// Updates the character on the result screen, since the player may have upgraded him. Does nothing while the gained experience is being animated.
    public void RefreshHero(IPlayer player)
    {
        if (given >= gain && character is not null && player.GetCharacterBySerialId(character.SerialId) is { } own) RefreshXpState(character = CopyOf(own));
    }

    public void ShowUpgradeTooltip() => tooltips.ShowTooltipUsingPayload(new(upgradeButton.Object, new()
    {
        Title = "Completion.UpgradeHeroTooltip.Title".Translate(),
        Description = "Completion.UpgradeHeroTooltip.Text".Translate(),
        IsBrief = true,
    }));

    public void Update()
    {
        if (given >= gain || character is not { } hero) return;
        seconds += Loop.UnscaledDelta;
        Count(Math.Min(1, seconds / CountSeconds));
        if (seconds > CountSeconds + PauseSeconds) Fill(hero);
    }

    protected override void OnCreate()
    {
        heroButton.Clicked += () => onHeroCardRequested?.Invoke(character!, false);
        upgradeButton.Clicked += () => onHeroCardRequested?.Invoke(character!, true);
    }

    ICharacter CopyOf(ICharacter original) => characters.CreateCharacterFromExisting(original, replacedPlayer: null, shouldCacheStats: false);

    void Count(float part)
    {
        var amount = (int)MathF.Ceiling(part * part * (3 - 2 * part) * gain);
        if (amount != displayedXp) xpText.Text = "Completion.Chances.Xp".Translate(("amount", (displayedXp = amount).ToGameString(From10K)));
    }

    void Fill(ICharacter hero)
    {
        var level = hero.Level;
        filled = hero.HasMoreLevels ? Math.Min(gain, filled + hero.ExperienceForNextLevel * LevelsPerSecond * Loop.UnscaledDelta) : gain;
        hero.GainExperience((int)filled - given, ExperienceHolder.ExperienceSource.VictoryAnimation);
        given = (int)filled;
        RefreshXpState(hero);
        if (hero.Level > level && shouldCelebrate)
            labels.PopQuickLabel(levelUpAnimationPosition, "Completion.HeroLevelUp".Translate(),
                playSound: false, color: colors.GetColor("xp-levelup-label").ToSkColor(), scale: .9f);
    }

    void RefreshXpState(ICharacter hero)
    {
        xpSlider.Color = hero.HasMoreLevels ? BarColor.Experience : BarColor.Time;
        xpSlider.Part = hero.HasMoreLevels ? (float)hero.ExperienceTowardsNextLevel / hero.ExperienceForNextLevel : 1;
        levelText.Text = hero switch
        {
            { IsPlayerAbsoluteMaxLevel: true } => "General.MaxLevel".Translate(),
            { HasMoreLevels: true } => $"{"General.Level".Translate()} {hero.DisplayLevel}",
            { IsDragon: true } => $"{GameConsts.GeneralStrings.LevelShort} {hero.Level}",
            _ => "General.LevelLimit".Translate(),
        };
    }
}
