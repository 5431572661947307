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

/// Level and experience under one character of the result screen. It plays the gain again on a copy.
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
    int gain, counted, given;
    float seconds;

    /// In fractions: a frame's share of a low level is less than 1.
    double filled;

    public required ProgressBar xpSlider { get; init; }
    public required Label levelText { get; init; }
    public required Label xpText { get; init; }
    public required SceneObject levelUpAnimationPosition { get; init; }
    public required Button heroButton { get; init; }
    public required Button upgradeButton { get; init; }

    /// The way to the upgrades stands only under the fallen.
    public void Init(ICharacter? original, bool isDead, Action<ICharacter, bool> onHeroCardRequested, bool shouldShowUpgradeButtonIfNeeded)
    {
        character = original == null ? null : CopyOf(original);
        (this.onHeroCardRequested, gain) = (onHeroCardRequested, 0);
        Object.SetActive(character != null);
        upgradeButton.Object.SetActive(isDead && shouldShowUpgradeButtonIfNeeded);
        xpText.Text = "";
        if (character != null) RefreshXpState(character);
    }

    /// First the number counts up, then the bar fills.
    public void AnimateRewards(GainedRewards gainedRewards, bool shouldCelebrate)
    {
        if (character is not { HasMoreLevels: true }) return;
        (gain, counted, given, filled, seconds, this.shouldCelebrate) = (gainedRewards.Xp + gainedRewards.BonusXp, 0, 0, 0, 0, shouldCelebrate);
        xpText.Style = xpText.Style with { Color = colors.GetColor(gainedRewards.BonusXp > 0 ? "xp-slider-limit" : "full-white").ToPaint() };
    }

    /// The player may have raised the hero meanwhile. A gain that is still being shown isn't cut short.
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
        if (amount != counted) xpText.Text = "Completion.Chances.Xp".Translate(("amount", (counted = amount).ToGameString(From10K)));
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
                playSound: false, color: colors.GetColor("xp-levelup-label").ToPaint(), scale: .9f);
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
