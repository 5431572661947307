/*
 * Lays out one training place and keeps it in step with its view model. Build creates the objects,
 * and Init must then supply the view model, which Tick, Refresh and the click handlers read. Tick
 * compares a snapshot of the state with the one last drawn: a difference leads to a full Refresh,
 * otherwise only the progress is written. Clicks on the ground, the hero and the action button all
 * end in Act, which decides by the current status whether to offer the unlocking, level the hero
 * up or ask the screen for a hero through OnSelectCharacterRequired.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Art.Magic;
using Game.Characters;
using Game.Heroes.Displays;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Shop;
using Game.Sounds;
using Game.Widgets.Audio;
using Game.Widgets.Badges;
using Game.Widgets.FloatingLabels;
using Game.Widgets.Timers;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Workshops.TrainingGrounds;

/// A place on the training grounds, where a hero hits a training dummy.
public sealed class TrainingGroundSlotView : Component
{
    public const float Width = 340, Height = 424;
    /// <summary>
    /// FeetY is measured from the bottom edge and is the common base of the hero, the lock and the
    /// effect anchor. HeroHeight comes to 100 * 1.55 = 155.
    /// </summary>
    const float FeetY = 184, HeroScale = 1.55f, HeroHeight = 100 * HeroScale, BigScale = .8f, SecondsBetweenGreetings = 4;
    const double DoubleClickSeconds = .3;

    /// The decoration behind each place on the training grounds.
    static readonly string[] things = ["haystack", "barrel", "scarecrow", "crate", "bush"];
    static readonly TextStyle plain = TextStyles.Bright(24), highlighted = plain with { Color = Palette.Yellow },
        idle = plain with { Color = Palette.Disabled };

    [Inject] readonly IQuickLabelPopper labels = null!;
    [Inject] readonly IAudioManager audio = null!;
    TrainingGroundSlotViewModel viewModel = null!;
    /// <summary>
    /// The hero last handed to heroHolder. ShowHero compares against it to avoid loading the same
    /// avatar again.
    /// </summary>
    ICharacter? displayedCharacter;
    /// <summary>
    /// The state drawn by the last Refresh, or null before the first one, which makes Tick do a
    /// full refresh.
    /// </summary>
    Look? shown;
    /// <summary>
    /// The time on the Loop.UnscaledTime clock before which Act doesn't ask for a hero.
    /// </summary>
    double cooldownEnd;
    /// <summary>
    /// The percentage now on the bar's label. Null differs from every number, so the first call of
    /// ShowProgress writes the text.
    /// </summary>
    int? shownPercent;

    /// Raised when the player wants to select a hero for this place on the training grounds. Passes the place's index.
    public event Action<int>? OnSelectCharacterRequired;

    public required Label rateText { get; init; }
    public required Label levelText { get; init; }
    public required Button mainButton { get; init; }
    public required HeroHolder heroHolder { get; init; }
    public required SceneObject feet { get; init; }
    public required SpriteGraphic pedestal { get; init; }
    public required SpriteGraphic strawMan { get; init; }
    public required SpriteGraphic beatenStrawMan { get; init; }
    public required SceneObject lockedContainer { get; init; }
    public required ProgressBar progressSlider { get; init; }
    public required ActionButton actionButton { get; init; }
    public required PanelNotificationController actionBadge { get; init; }
    public required ActionButton upgradeButton { get; init; }
    public required TextTimerVisuals trainingTimer { get; init; }

    /// <summary>
    /// The index also picks the decoration, so it must be from 0 to 4. The object's name counts
    /// from 1.
    /// </summary>
    public static TrainingGroundSlotView Build(ISceneElement parent, int index)
    {
        var slot = parent.Child($"Place{index + 1}").Center(Width, Height);
        slot.Scenery("training-place").Fill(sides: 0, ends: 7);
        // The touch area is 424 - 184 + 30 = 270 high and starts 20 below the top, so it ends 134
        // above the bottom edge. That keeps it clear of the level text, which reaches up to 104 +
        // 28 = 132, and of the buttons below.
        var ground = slot.Child("Ground").Add(new TouchArea()).Top(Width - 20, Height - FeetY + 30, y: 20);
        slot.Prop(things[index], zoom: .6f).Bottom(x: -116, y: FeetY + 36);
        var stand = slot.Paint(new Pedestal(Palette.Slate, IsFree: true)).Bottom(160, 60, x: -54, y: FeetY - 34);
        var dummy = slot.Icon("dummy", 138).Bottom(x: 88, y: FeetY - 14);
        // Lies exactly over the still dummy. Refresh shows one of the two, depending on whether a
        // hero is training.
        var beaten = slot.Child("Beaten").Bottom(138, 138, x: 88, y: FeetY - 14).Icon("dummy", 138).Wiggles(angle: 9, seconds: .5f, pause: .45f);
        var holder = HeroHolder.Build(slot, 150, 170, textSize: 21, gap: 12).Bottom(x: -54, y: FeetY).Hidden();
        holder.lookLeft = false;
        var action = slot.ActionButton("", Palette.Green, textSize: 25).BottomLeft(172, 64, x: 16, y: 26);
        action.Object.Name = "Action";
        action.Label.AutoSize(16);
        var upgrade = slot.ActionButton("", PurchaseCurrency.Diamonds.ButtonColor(), textSize: 23, icon: "diamond").BottomRight(132, 80, x: -15, y: 22);
        upgrade.Object.Name = "Upgrade";
        // Shares the lower left corner with the action button. They don't collide, since Refresh
        // shows the timer only during training and the button only in statuses without training.
        var timer = slot.Text("", TextStyles.Bright(27)).AutoSize(18).BottomLeft(172, 40, x: 16, y: 22);
        return slot.Add(new TrainingGroundSlotView
        {
            rateText = slot.Text("", plain).AutoSize(17).Top(Width - 40, 32, y: 18),
            levelText = slot.Text("", TextStyles.Bright(20)).AutoSize(13).BottomRight(132, 28, x: -15, y: 104),
            mainButton = ground.Clickable(),
            pedestal = stand,
            strawMan = dummy,
            beatenStrawMan = beaten,
            heroHolder = holder,
            feet = slot.Child("Feet").Bottom(0, 0, x: -54, y: FeetY),
            lockedContainer = slot.Icon("lock", 64).Bottom(x: -54, y: FeetY).Object,
            progressSlider = slot.ProgressBar(BarColor.Experience, part: 0, textSize: 20).BottomLeft(172, 32, x: 16, y: 64),
            actionButton = action,
            actionBadge = action.Child("Corner").Fill().Move(y: 10).Badges(),
            upgradeButton = upgrade,
            trainingTimer = timer.Object.Add(new TextTimerVisuals { displayText = timer, digitalClockFormat = true }),
        });
    }

    /// <summary>
    /// The parameter hides the field of the same name, so the snapshot isn't touched here but in
    /// Refresh. The view model has to be set before that call, which reads it.
    /// </summary>
    public void Init(TrainingGroundSlotViewModel shown)
    {
        viewModel = shown;
        trainingTimer.SetRefreshMethod(shown.TrainingSecondsRemaining, executeOnSet: false);
        Refresh();
    }

    /// Updates this place of the training grounds once per second. Usually, only the progress of the training has changed.
    public void Tick()
    {
        if (shown != CurrentLook) Refresh();
        else ShowProgress();
        heroHolder.SetTrainingAnimation(shown?.Status == SlotStatus.Training);         // the hero may have been loaded only now
        // This relies on being called once per second: the whole second is divisible by 4 in one
        // call out of four, for example at 8.02 and 12.02. Calls in each frame would trigger the
        // greeting throughout that second.
        if (shown?.Status == SlotStatus.ReadyForLevelUp && (int)Loop.UnscaledTime % SecondsBetweenGreetings == 0) heroHolder.Animations?.TriggerSayHiOnce();
    }

    public void Refresh()
    {
        // Takes the snapshot that the next Tick compares with, so each full redraw also resets the
        // detection of changes.
        shown = CurrentLook;
        var (status, hero) = (viewModel.SlotStatus, viewModel.GetTrainingCharacter());
        levelText.Text = viewModel.LevelText;
        rateText.Style = status switch
        {
            SlotStatus.ReadyForLevelUp or SlotStatus.LevelCap => highlighted,
            SlotStatus.Training => plain,
            _ => idle,
        };
        rateText.Text = status switch
        {
            SlotStatus.ReadyForLevelUp => "TrainingGrounds.LevelReady".Translate(),
            SlotStatus.LevelCap => viewModel.GetMaxOrLimitText(),
            _ => "TrainingGrounds.XpPerHour".Translate(("xp", viewModel.XpPerHour)),
        };
        var isTraining = status == SlotStatus.Training;
        beatenStrawMan.Object.SetActive(isTraining);
        strawMan.Grey(status == SlotStatus.Locked).Object.SetActive(!isTraining);
        lockedContainer.SetActive(status == SlotStatus.Locked);
        ShowHero(hero, isTraining);

        progressSlider.Object.SetActive(isTraining);
        ShowProgress();
        trainingTimer.SetTextActive(isTraining);

        // A locked place has no action button, as the upgrade button and a click on the ground
        // lead to unlocking. During training the hero can still be replaced by clicking him or the
        // ground.
        actionButton.Object.SetActive(status is SlotStatus.Empty or SlotStatus.ReadyForLevelUp or SlotStatus.LevelCap);
        actionButton.Text = status switch
        {
            SlotStatus.Empty => "TrainingGrounds.SelectHero".Translate(),
            SlotStatus.ReadyForLevelUp => "TrainingGrounds.LevelUp".Translate(),
            _ => "TrainingGrounds.Replace".Translate(),
        };
        actionBadge.SetExclamationNotification(status is SlotStatus.Empty or SlotStatus.LevelCap);
        ShowUpgrade(viewModel.UpgradeStatus);
    }

    protected override void OnCreate()
    {
        mainButton.Clicked += () => Act(mainButton);
        actionButton.Clicked += () => Act(actionButton);
        upgradeButton.Clicked += () => AskToUpgrade(upgradeButton);
    }

    /// Removes the hero who is training here when the screen is hidden, since all avatars of the screen are returned to the pool.
    protected override void OnDisable()
    {
        // With the field cleared, the next Refresh sees the hero as new and loads him from the
        // pool again. Otherwise ShowHero would only refresh a holder whose avatar is gone.
        displayedCharacter = null;
        heroHolder.Object.SetActive(false);
    }

    void ShowProgress()
    {
        progressSlider.Part = viewModel.Progress;
        // The cast cuts off decimals, so .996 shows 99 and 100 appears only when the bar is full.
        // The text is written only when the whole number changes.
        var percent = (int)(100 * progressSlider.Part);
        if (percent == shownPercent) return;
        shownPercent = percent;
        progressSlider.Label.Text = $"{percent}".InPercent();
    }

    void ShowUpgrade(SlotUpgradeStatus upgrade)
    {
        // At the highest level the button is hidden and the rest is skipped. A locked place gets a
        // greyed button with a text but no price, the others an action above the price in
        // diamonds.
        if (!upgradeButton.Object.SetActiveState(upgrade != SlotUpgradeStatus.MaxLevel)) return;
        var isClosed = upgrade == SlotUpgradeStatus.Locked;
        upgradeButton.SetInteractableAppearance(!isClosed);
        upgradeButton.TopText = isClosed ? "" : (upgrade == SlotUpgradeStatus.CanUnlock ? "TrainingGrounds.Unlock" : "TrainingGrounds.Upgrade").Translate();
        upgradeButton.Text = isClosed ? "TrainingGrounds.Locked".Translate() : "";
        upgradeButton.ShowPrice(isClosed ? null : "diamond", isClosed ? null : viewModel.UpgradeOrUnlockCost.ToGameString());
    }

    void ShowHero(ICharacter? hero, bool isTraining)
    {
        pedestal.Show(new Pedestal(hero is null ? Palette.Slate : Palette.Rarity(hero.Rarity), IsFree: hero is null));
        // The same hero is updated in place, as his level or rank may have changed. Only another
        // hero, or none, goes through the pool.
        if (hero == displayedCharacter)
        {
            if (hero is null) return;
            heroHolder.RefreshDisplayedInfo(hero);
            heroHolder.SetTrainingAnimation(isTraining);
            return;
        }
        // Set before the loading starts, which isn't awaited, so that a Refresh in the meantime
        // doesn't request the same hero again.
        displayedCharacter = hero;
        heroHolder.InitFromPool(DestroyToken, TrainingGroundsScreenView.HERO_MEMORY_POOL_TAG, hero, new()
        {
            scale = HeroScale * (hero is { IsBigCharacter: true } ? BigScale : 1),
            showLevel = true,
            showStars = true,
            onClick = _ => Act(heroHolder),
        }).Forget();
        heroHolder.Object.SetActive(hero is not null);
    }

    /// <summary>
    /// Reads the status at the time of the click, not the one last drawn. The control is only
    /// passed on as the place where a hint may pop up. The default case covers empty places, heroes
    /// in training and heroes at their level cap.
    /// </summary>
    void Act(ISceneElement control)
    {
        switch (viewModel.SlotStatus)
        {
            case SlotStatus.Locked: AskToUpgrade(control); break;
            case SlotStatus.ReadyForLevelUp:
                viewModel.LevelUp();
                PlayLevelUpAnimation();
                // Once the level is given, the hero is usually training again, so the second half
                // of a double click would land in the default case and open the list of heroes.
                // After a level-up at 10.0, such clicks are ignored until 10.3.
                cooldownEnd = Loop.UnscaledTime + DoubleClickSeconds;
                break;
            default:
                if (Loop.UnscaledTime >= cooldownEnd) OnSelectCharacterRequired?.Invoke(viewModel.SlotIndex);     // ignores the second click after a level-up
                break;
        }
    }

    /// <summary>
    /// A place whose predecessor is still locked only gets a hint, and one at the highest level
    /// does nothing. The sound is played from onDone, which the view model calls only after the
    /// upgrade has succeeded.
    /// </summary>
    void AskToUpgrade(ISceneElement control)
    {
        if (viewModel.UpgradeStatus == SlotUpgradeStatus.Locked) labels.PopQuickLabel(control, "TrainingGrounds.Locked".Translate(), playSound: true);
        else if (viewModel.UpgradeStatus != SlotUpgradeStatus.MaxLevel) viewModel.AskToUpgrade(onDone: () => audio.PlayRawClip(Effects.Done));
    }

    void PlayLevelUpAnimation()
    {
        heroHolder.TriggerCelebrateOnce();
        audio.PlayRawClip(Effects.Done);
        feet.Effect("level-up", HeroHeight, behind: pedestal);
    }

    Look CurrentLook
    {
        get
        {
            // Level and rank are stored separately because the same hero object can change them,
            // which comparing the hero alone wouldn't reveal.
            var hero = viewModel.GetTrainingCharacter();
            return new(viewModel.SlotStatus, viewModel.UpgradeStatus, viewModel.SlotLevel, viewModel.XpPerHour, hero, hero?.DisplayLevel, hero?.Rank);
        }
    }

    /// Everything that a training slot displays, except for the remaining time and the progress. Compared with the previous values to detect changes.
    readonly record struct Look(SlotStatus Status, SlotUpgradeStatus Upgrade, int SlotLevel, int XpPerHour, ICharacter? Hero, int? Level, int? Rank);
}
