/*
 * Plays the result of an upgrade as a sequence on a clock of its own. StartShow fills the widgets
 * and queues timed actions with Cue as soon as there is both a result and focus. Update moves the
 * clock through GoTo, which runs the actions that are due and places the lights and the new star
 * by the time alone. Skipping moves the same clock to the last action, so the end state comes from
 * the same code as when the player watches.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Art.Landscapes;
using Game.Characters;
using Game.Heroes.Displays;
using Game.Heroes.Upgrades;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Sounds;
using Game.StaticData.Colors;
using Game.StaticData.Icons;
using Game.Widgets.Audio;
using Game.Widgets.Sliders;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using static Game.Heroes.Upgrades.CharacterLevelUpgrade;

namespace Game.Altars;

/// Shows the completed upgrade of a hero or dragon: light, a new star, the changed values, then new abilities. The upgrade is already saved when it opens.
public sealed class SacrificeCompletePopupView : PresentableScreen, IUIControllerViewVoidPayload, IUpdate
{
    /// <summary>
    /// ChargeSeconds is how long the lights take to reach the middle. StarSeconds is the fall of
    /// the new star, and also the pause between the later steps.
    /// </summary>
    const float ChargeSeconds = .75f, StarSeconds = .3f, StatAnimationDelaySeconds = .16f, LightsRadius = 520;

    [Inject] readonly IColorsLibrary colors = null!;
    [Inject] readonly AudioManager audio = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;

    /// <summary>
    /// Must be filled in ascending order of time: GoTo looks only at the head, so a late cue in
    /// front would hold up earlier ones behind it.
    /// </summary>
    readonly Queue<(float At, Action Happen)> cues = new();
    /// <summary>
    /// The result that is loaded but not yet shown. Focus and LoadState can come in either order,
    /// and the later one starts the show. Clearing it then keeps a regained focus from playing
    /// everything again.
    /// </summary>
    SacrificeCompletePopupViewModel? waiting;
    SceneObject? fallingStar;
    float time;
    /// <summary>
    /// Mutes the sounds that go through Play, and makes rows jump to their final values. It holds
    /// until the next StartShow.
    /// </summary>
    bool isSkipping;

    public override bool ShowsPrize => true;

    /// The landscape of the hero's origin, behind the rays of light.
    public required SpriteGraphic landscape { get; init; }
    public required SpriteGraphic rays { get; init; }
    public required SpriteGraphic characterAuraImage { get; init; }
    public required AscensionAltarHeroHolder heroHolder { get; init; }
    public required SceneObject[] lights { get; init; }
    public required SceneObject confetti { get; init; }
    public required SceneObject titleText { get; init; }
    public required CharacterStars characterStars { get; init; }
    public required SceneObject experience { get; init; }
    public required GenericAnimatedSliderView sliderView { get; init; }
    public required Label additionText { get; init; }
    public required CharacterLevelUpgrade levelUpgrade { get; init; }
    public required CharacterStatUpgrade[] statUpgrades { get; init; }
    public required CharacterAuraUpgrade[] auraUpgrades { get; init; }
    public required AbilityUpgradeView abilityUpgrade { get; init; }
    public required UnlockedAbilitiesView extras { get; init; }
    public required Button continueButton { get; init; }
    public required Button skipOverlay { get; init; }

    public bool IsAllAnimationsFinished => cues.Count == 0;

    /// Renders the background of the screen that shows an upgrade's result. Called while the player is still at the altar, so that the screen opens without
    /// delay.
    public static void PrepareBackground(SceneObject screen, IColorsLibrary colors, BaseAltarViewModel altar)
    {
        // These pictures must equal those that ShowHero asks for, or the preparation is of no use.
        // Both therefore go through RaysOf and LandOf.
        screen.Scene!.Pictures.Prepare(RaysOf(colors.GetColor(SacrificeCompletePopupViewModel.AuraColorOf(altar.Type)).ToRgbColor()), screen.Size);
        if (altar.TargetCharacter is { } target) screen.Scene.Pictures.Prepare(LandOf(target), screen.Size);
    }

    public override void LoadState(object state)
    {
        waiting = state.AssertIs<SacrificeCompletePopupViewModel>();
        if (IsFocused) StartShow();
    }

    /// The first press of the back key only skips the animations. Returns true if they were already over, so that the popup closes.
    public override bool OnBackCloseAttempt()
    {
        // Read before skipping, because skipping empties the queue and would make the answer true
        // on the first press.
        var wasFinished = IsAllAnimationsFinished;
        SkipAllAnimations();
        return wasFinished;
    }

    public void Update() => GoTo(time + (float)Loop.UnscaledDelta);

    protected override void OnCreate()
    {
        skipOverlay.Clicked += SkipAllAnimations;
        continueButton.Clicked += Close;
    }

    protected override void OnGainedFocus() => StartShow();

    void StartShow()
    {
        if (waiting is not { } shown) return;
        waiting = null;
        cues.Clear();
        (time, isSkipping, fallingStar) = (0, false, null);
        ShowHero(shown);
        Cue(.1f, () => heroHolder.heroHolder.Animations?.TriggerChargeCelebrateOnce());
        Cue(ChargeSeconds, () => Celebrate(shown));
        // Each step below moves this time on. With two rows and no ability change, the rows enter
        // at 1.21 and 1.37 seconds, the extras at 1.67 and the continue button at 1.97.
        var at = ChargeSeconds + StarSeconds;
        if (shown.GainedStar is not null) Cue(at, () => Play(nameof(Effects.StarLands)));
        // FillRows runs right now and sets the values; only the animation of each row waits for
        // its cue.
        foreach (var row in FillRows(shown)) Cue(at += StatAnimationDelaySeconds, () => Enter(row));
        if (abilityUpgrade.Show(shown)) Cue(at += StarSeconds, abilityUpgrade.AnimateSkillNumberChange);
        Cue(at += StarSeconds, () => extras.Show(shown));
        // Swaps the overlay for the button in one go: SetActiveState returns true here, so the
        // overlay is turned off.
        Cue(at + StarSeconds, () => skipOverlay.Object.SetActive(!continueButton.Object.SetActiveState(true)));
        // Also fired when the player skips, since skipping runs the remaining cues. It shares its
        // time with the cue above and runs after it, in queue order.
        if (shown.ViewType == AltarType.RankUp) Cue(at + StarSeconds, () => signals.TryFire(new RankUpAnimationCompletedSignal()));
        foreach (var later in (ISceneElement[])[confetti, titleText, extras, continueButton]) later.Hidden();
        skipOverlay.Object.SetActive(true);
        Play(nameof(Effects.Gather));
        // Puts the lights on their starting circle at once instead of at the next Update. No cue
        // is due yet, as the first one is at .1.
        GoTo(0);
    }

    static Sunburst RaysOf(RgbColor color) => new(color.Light(.35), color, Middle: .29f);
    static LandscapePicture LandOf(ICharacter character) => new(CharacterFactionIcons.GetBackground(character.Faction));

    void ShowHero(SacrificeCompletePopupViewModel shown)
    {
        var rgbColor = colors.GetColor(shown.AuraColorName).ToRgbColor();
        landscape.Show(LandOf(shown.CharacterAfter));
        rays.Show(RaysOf(rgbColor));
        characterAuraImage.Show(new Glow(rgbColor.Light(.7), .5f));
        heroHolder.Init(shown.CharacterAfter);
        titleText.ShowTitle(shown.Title);
        // Starts with the old stars; Celebrate replaces them with the new ones.
        ShowStars(shown.CharacterBefore, shown);
        if (!experience.SetActiveState(shown.XpGained > 0)) return;
        sliderView.Init(new(GenericAnimatedSliderCharacterHelper.GetDefaultStateForCharacterXp(shown.CharacterAfter)));
        additionText.Text = $"+{shown.XpGained.ToGameString()}";
    }

    /// Shows the character's stars. Empty stars are only shown after a rank-up.
    void ShowStars(ICharacter character, SacrificeCompletePopupViewModel shown)
        => characterStars.Init(CharacterStarRanks.Gold, character.Rank, character.AscensionLevel,
        GameConsts.Characters.MIN_RANK, maxRank: shown.ViewType == AltarType.RankUp ? GameConsts.Characters.MAX_RANK : character.Rank);

    /// Fills the rows that compare values before and after the upgrade. Returns those that have something to show.
    List<UpgradeComparisonRow> FillRows(SacrificeCompletePopupViewModel shown)
    {
        var (before, after) = (shown.CharacterBefore, shown.CharacterAfter);
        // Rows of an earlier result may still be on, and the new one may need fewer.
        foreach (var row in (UpgradeComparisonRow[])[levelUpgrade, .. statUpgrades, .. auraUpgrades]) row.Hidden();
        List<UpgradeComparisonRow> filled = [];
        // A hero whose rank changed gets the comparison of maximum levels, even if his displayed
        // level is the same. Dragons get a level row only if their displayed level changed.
        var beginsAgain = !after.IsDragon && before.Rank != after.Rank;
        if (beginsAgain || before.DisplayLevel != after.DisplayLevel)
            AddRow(levelUpgrade).UpdateDisplay(beginsAgain ? LevelUpgradeType.MaxLevel : LevelUpgradeType.Level, before, after);
        // Zip stops at the shorter list, so rows without a changed stat stay hidden.
        foreach (var (row, stat) in statUpgrades.Zip(shown.ChangedStats)) AddRow(row).UpdateDisplay(before, after, stat, shown.IsStatChangePositive(stat));
        foreach (var (row, aura) in auraUpgrades.Zip(shown.UpgradedAuras)) AddRow(row).UpdateDisplay(before, after, aura);
        return filled;

        // Returns the row in its own type, so that the caller can go straight on to the
        // UpdateDisplay of that kind of row.
        T AddRow<T>(T row) where T : UpgradeComparisonRow
        {
            filled.Add(row);
            row.Object.SetActive(true);
            return row;
        }
    }

    void Celebrate(SacrificeCompletePopupViewModel shown)
    {
        heroHolder.heroHolder.Animations?.TriggerCelebrateSacrificeOnce();
        confetti.SetActive(true);
        titleText.SetActive(true);
        ShowStars(shown.CharacterAfter, shown);
        fallingStar = shown.GainedStar is { } star ? characterStars.GetStarTransform(star) : null;
        // Goes to the audio directly and not through Play, so this sound is heard even if the
        // player skips the charge.
        audio.PlayEffect(new(shown.ViewType switch
        {
            AltarType.LevelUp => nameof(Effects.NewLevel),
            AltarType.RankUp => nameof(Effects.GreatReveal),
            AltarType.Ascend => nameof(Effects.Reveal),
            _ => nameof(Effects.Done),
        }));
    }

    void Enter(UpgradeComparisonRow row)
    {
        if (isSkipping) row.SkipAnimationToEnd();
        else row.AnimateStats();
        Play(nameof(Effects.Count));
    }

    void SkipAllAnimations()
    {
        isSkipping = true;
        // Appending the present time keeps Max from failing on an empty queue, and keeps the clock
        // from running backwards when all cues are over.
        GoTo(cues.Select(cue => cue.At).Append(time).Max());
    }

    /// <summary>
    /// Moves the show to a moment in seconds since its start. After a long frame several cues may
    /// be due, and they run in order. Each leaves the queue before it runs.
    /// </summary>
    void GoTo(float moment)
    {
        time = moment;
        while (cues.TryPeek(out var cue) && cue.At <= time) cues.Dequeue().Happen();
        // Goes from 0 to 1 during the charge and then stays at 1, which turns the lights off
        // below.
        var distance = Math.Min(1, time / ChargeSeconds);
        for (var i = 0; i < lights.Length; i++)
        {
            // Eight lights stand 45 degrees apart and turn by 2 radians on their way in. The
            // radius shrinks slowly at first, then faster: it is 520 at the start, 390 at half
            // time and 0 at the end.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / lights.Length + distance * 2);
            if (lights[i].SetActiveState(distance < 1)) lights[i].Position = new Vector2(cos, sin) * LightsRadius * (1 - distance * distance);
        }
        // Halfway through its fall the star has 1 + 4 * .75 = 4 times its size and is turned by 70
        // degrees. The clamp lets it rest at exactly size 1 and no rotation. Without a gained
        // star, fallingStar is null and nothing is set.
        var fall = Math.Clamp((time - ChargeSeconds) / StarSeconds, 0, 1);
        fallingStar?.Scale = new(1 + 4 * (1 - fall * fall));
        fallingStar?.Rotation = 140 * (1 - fall);
    }

    void Cue(float at, Action happen) => cues.Enqueue((at, happen));

    void Play(string sound)
    {
        if (!isSkipping) audio.PlayEffect(new(sound));
    }
}
