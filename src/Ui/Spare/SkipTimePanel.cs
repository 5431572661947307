using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Avatars.Slots;
using Game.Characters;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Spare;

/// Shows how long a hero is still busy and can't be used, with buttons to skip that time. Only raises events; the caller must skip the time.
public sealed class SkipTimePanel : Component, IUpdate
{
    bool tutorialMode;
    int freeTime, secondsShown = -1;

    public delegate void SkipTimePanelHandler(ICharacter character);

    public event SkipTimePanelHandler? onSkipPressed;

    public required LoadCharacterAvatar avatar { get; init; }
    public required SpriteGraphic backgroundBG { get; init; }
    public required SpriteGraphic TimeLeftIcon { get; init; }
    public required Label TimeLeftText { get; init; }
    public required Label ReadyText { get; init; }
    public required ActionButton SkipDiamondsButton { get; init; }
    public required ActionButton SkipFreeButton { get; init; }

    /// The object that is shown while the hero is busy, instead of his training animation. Null to show that animation.
    public SceneObject? busyAnimation { get; init; }
    public bool showSkipButtons { get; set; } = true;

    ICharacter? character => avatar.Character;

    /// Adds a panel that shows how long a hero is still busy, with buttons to skip that time. `busyAnimation` is shown instead of the hero's training
    /// animation.
    public static SkipTimePanel Build(ISceneElement parent, LoadCharacterAvatar avatar, SceneObject? busyAnimation = null)
    {
        var place = parent.Child("SkipTime").Center(220, 120);
        var background = place.Paint(new Pill()).Top(200, 47);
        return place.Add(new SkipTimePanel
        {
            avatar = avatar,
            busyAnimation = busyAnimation,
            backgroundBG = background,
            TimeLeftIcon = background.Icon("clock", 40).Left(40, 40, x: -8),
            TimeLeftText = background.Text("", TextStyles.Bright(22)).AutoSize(14).Fill(sides: 34, ends: 0),
            ReadyText = place.Text("TrainingGrounds.LevelReady", TextStyles.Bright(26)).AutoSize(16).Top(200, 47),
            SkipDiamondsButton = place.ActionButton("General.Skip", Palette.Green, textSize: 26, icon: "diamond").Bottom(200, 62),
            SkipFreeButton = place.ActionButton(GameConsts.GeneralStrings.FreeUpper, Palette.Green, textSize: 26).Bottom(200, 62),
        });
    }

    /// Updates the panel with which the player can skip the time for which a character is still busy. Skipping is free if at most freeTime seconds remain,
    /// and always in tutorials.
    public void Refresh(bool tutorialMode, int freeTime)
    {
        (this.tutorialMode, this.freeTime) = (tutorialMode, freeTime);
        Object.SetActive(character is not null);
    }

    public void SkipPressed()
    {
        if (character is { } hero) onSkipPressed?.Invoke(hero);
    }

    public void Update()
    {
        if (character is not { } hero) return;
        var (seconds, busy) = (Math.Max(0, hero.StatusSecondsLeft), hero.IsCurrentlyBusy);
        var costs = SkipDiamondsButton.Object.SetActiveState(showSkipButtons && !tutorialMode && seconds > freeTime && busy);
        SkipFreeButton.Object.SetActive(showSkipButtons && !costs && busy);
        backgroundBG.Object.SetActive(seconds > 0);
        ReadyText.Object.SetActive(seconds == 0);
        if (seconds != secondsShown) TimeLeftText.Text = TimeFormatter.formatSecondsText(secondsShown = seconds);
        if (busyAnimation is not null) busyAnimation.SetActive(busy);
        else if (hero.Status == CharacterWorldStatus.Training) avatar.HeroAnimations?.SetIsTraining(busy);
    }

    protected override void OnCreate()
    {
        SkipDiamondsButton.Clicked += SkipPressed;
        SkipFreeButton.Clicked += SkipPressed;
    }

    protected override void OnDisable() => busyAnimation?.SetActive(false);
}
