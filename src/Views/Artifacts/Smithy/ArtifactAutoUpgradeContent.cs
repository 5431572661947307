/*
 * Offers a menu of targets for upgrading an artifact automatically, with a switch for skipping the
 * animation. Build creates it hidden, and Open must be called to show it, since that also
 * refreshes the texts, colors and locks. A click on an option is only reported through
 * OnOptionSelected; the subscriber decides what happens and whether to close the menu. The switch
 * is saved in the player preferences at once, and IsInstant reads it from there.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Campaign;
using Game.Kit;
using Game.Saves;
using Game.Screens.Tooltips;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Artifacts.Smithy;

/// Selects how far an artifact is upgraded automatically, and whether that is animated. Locked options explain when they are unlocked.
public sealed class ArtifactAutoUpgradeContent : Component
{
    const string AUTO_UPGRADE_INSTANT_KEY = "ARTIFACT_AUTO_UPGRADE_INSTANT";
    const float Width = 420, RowHeight = 66;

    [Inject] readonly IUnlockConditionsManager unlocks = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;

    public event Action<ArtifactAutoUpgradeOptions>? OnOptionSelected;

    public required Button outsideButton { get; init; }

    /// The buttons of the menu for upgrading an artifact automatically, indexed by ArtifactAutoUpgradeOptions.
    public required ActionButton[] optionButtons { get; init; }
    public required Toggle instantToggle { get; init; }
    public required Label instantText { get; init; }
    public required Button instantInfoButton { get; init; }

    /// <summary>
    /// The saved choice counts only while the feature is unlocked, so a stored true has no effect
    /// before that.
    /// </summary>
    public bool IsInstant => IsInstantUnlocked && PlayerPrefsHelper.GetBool(AUTO_UPGRADE_INSTANT_KEY);

    bool IsInstantUnlocked => unlocks.IsUnlocked(UnlockItemType.ArtifactInstantAutoUpgrade);

    /// Creates the menu with the options for upgrading an artifact automatically. It is hidden at first. While it is open, it covers the screen, and a click
    /// outside of it closes it.
    public static ArtifactAutoUpgradeContent Build(ISceneElement screen, float bottom)
    {
        var container = screen.Child("AutoUpgradeOptions").Fill().Hidden();
        var outsideArea = container.Child("Around").Add(new TouchArea()).FillWindow().Touchable();
        var options = Enum.GetValues<ArtifactAutoUpgradeOptions>();
        // One row for each option and one for the instant switch, plus 30 for the margins. Four
        // options, for example, would give 5 * 66 + 30 = 360. A button of 58 and the spacing of 8
        // make up one row of 66.
        var height = (options.Length + 1) * RowHeight + 30;
        // Half the height is added because the panel is placed by its center; its lower edge is
        // then at bottom. BlockTouches keeps clicks on the panel from reaching the area around it,
        // which would close the menu.
        var panel = container.DarkPanel().BlockTouches().Center(Width, height, y: bottom + height / 2);
        var rows = panel.Column(spacing: 8).Top(Width - 32, 0, y: 16);
        ActionButton[] buttons = [.. options.Select(_ => rows.ActionButton("", Palette.Blue, textSize: 24).Center(Width - 32, RowHeight - 8))];
        var instant = panel.Child("Instant").Bottom(Width - 32, RowHeight, y: 10);
        var info = instant.Child("InstantInfo").Add(new TouchArea()).Right(46, 46, x: -108);
        info.Icon("info", 32);
        return container.Add(new ArtifactAutoUpgradeContent
        {
            outsideButton = outsideArea,
            optionButtons = buttons,
            instantText = instant.Text("", TextStyles.Light(22)).Wrapped().Aligned(Align.Start).AutoSize(14).Left(226, RowHeight, x: 4),
            instantInfoButton = info.Clickable().WithHoverTooltip(),
            instantToggle = instant.Switch().Right(x: 0),
        });
    }

    public void Open(ArtifactAutoUpgradeOptions chosen, int artifactLevel)
    {
        Object.SetActive(true);
        foreach (var (index, button) in optionButtons.Index())
        {
            // The position of a button is cast to its option here and in OnCreate, so the enum's
            // values must run from 0 without gaps.
            var option = (ArtifactAutoUpgradeOptions)index;
            // Only Level16 has a lock of its own. Its button then shows the unlock level instead
            // of the option's title.
            var isClosed = option == ArtifactAutoUpgradeOptions.Level16 && !unlocks.IsUnlocked(UnlockItemType.ArtifactMaxAutoUpgrade);
            button.Text =
                isClosed ? GameConsts.UnlockValues.UnlocksNormalCase(unlocks.GetUnlockLevel(UnlockItemType.ArtifactMaxAutoUpgrade)) : option.ToTitleString();
            button.Color = option == chosen ? Palette.Yellow : Palette.Blue;
            // An unlocked option can still be unavailable, depending on the artifact's current
            // level.
            button.Interactable = !isClosed && option.ShouldBeAvailable(artifactLevel);
        }
        instantText.Text = IsInstantUnlocked ? "HeroCard.Artifacts.InstantUpgrade".Translate()
            : GameConsts.UnlockValues.UnlocksNormalCase(unlocks.GetUnlockLevel(UnlockItemType.ArtifactInstantAutoUpgrade));
        // Set quietly, because the Changed handler saves the value: showing false for a locked
        // feature would otherwise overwrite the player's stored choice.
        instantToggle.SetQuietly(IsInstant);
        instantToggle.Object.Get<Button>()!.Interactable = IsInstantUnlocked;
    }

    /// Closes the menu with the options for automatic artifact upgrades. False if it wasn't open.
    public bool TryClose()
    {
        // Read before hiding, so that the caller learns whether this call closed anything.
        var wasOpen = Object.ActiveSelf;
        Object.SetActive(false);
        return wasOpen;
    }

    protected override void OnCreate()
    {
        outsideButton.Clicked += () => TryClose();
        foreach (var (index, button) in optionButtons.Index()) button.Clicked += () => OnOptionSelected?.Invoke((ArtifactAutoUpgradeOptions)index);
        instantToggle.Changed += isOn => PlayerPrefsHelper.SetBool(AUTO_UPGRADE_INSTANT_KEY, isOn);
        instantInfoButton.Clicked += () => tooltips.ShowTooltipUsingPayload(new(instantInfoButton.Object,
            new() { Title = "HeroCard.Artifacts.InstantUpgrade".Translate(), Description = "HeroCard.Artifacts.InstantUpgradeDescription".Translate() }));
    }
}
