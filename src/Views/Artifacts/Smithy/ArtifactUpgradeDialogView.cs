/*
 * Controls the upgrade dialog through a view model made for each payload, so UpdatePayload has to
 * run before anything reads Artifact. The upgrade buttons call the view model, and Finish then
 * refreshes texts, buttons and prices. A successful upgrade leaves shownLevel behind the
 * artifact's level, and Update closes the gap one blow at a time, redrawing the rows through
 * ShowRows. Refresh shows the saved state, while ShowRows follows the animated one.
 */
using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Artifacts.Dressing;
using Game.Artifacts.Pieces;
using Game.Characters;
using Game.Kit;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Tutorials;
using Game.Tutorials.Tags;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using static Game.Wording.GameConsts.Artifacts;

namespace Game.Artifacts.Smithy;

public readonly record struct ArtifactUpgradePayload(ArtifactInstanceData Artifact);

/// The screen for upgrading an artifact: its current and next values and the price. The upgrade is saved first, then animated with a hammer blow for each
/// level.
public sealed class ArtifactUpgradeDialogView : PresentableScreen, IUIControllerView<ArtifactUpgradePayload>, IUpdate
{
    /// The longest time between two hammer blows in the animation of an artifact's upgrade. Shorter if many upgrades are pending.
    const float BlowSeconds = .22f;

    [Inject] readonly ArtifactUpgradeDialogViewModel.Factory viewModels = null!;
    [Inject] readonly ArtifactConfirmationDialogs confirmations = null!;
    [Inject] readonly IArtifactDataProvider artifactData = null!;
    [Inject] readonly PossibleArtifactStatTooltips stats = null!;
    ArtifactUpgradeDialogViewModel viewModel = null!;
    /// <summary>
    /// The level on display, which trails Artifact.level during the animation. The difference is
    /// the number of blows still to come.
    /// </summary>
    int shownLevel;
    /// <summary>
    /// Set by the first blow after a payload arrives. Until then sub-stat rows are filled without
    /// sliding in.
    /// </summary>
    bool hasStruck;
    float waited;

    public required ArchedLabel titleText { get; init; }
    public required AnvilView anvil { get; init; }
    public required ModifierUpgradeDisplayItemView levelRow { get; init; }
    public required ModifierUpgradeDisplayItemView primaryRow { get; init; }
    public required ModifierUpgradeDisplayItemView[] subStatRows { get; init; }
    public required Button primaryStatInfoButton { get; init; }
    public required Button subStatInfoButton { get; init; }
    public required Label levelUnlockText { get; init; }

    /// Tells the player that the hero could wear a better artifact.
    public required Label adviceText { get; init; }
    public required SceneObject bottomActionsContainer { get; init; }
    public required ActionButton upgradeButton { get; init; }
    public required ActionButton autoUpgradeButton { get; init; }
    public required Button autoUpgradeOptionsButton { get; init; }
    public required ArtifactAutoUpgradeContent autoUpgradeContent { get; init; }

    public override bool IsFullScreen => false;
    public override TutorialScreenType? TutorialScreenType => Tutorials.TutorialScreenType.ArtifactUpgrade;

    ArtifactInstanceData Artifact => viewModel.Artifact;
    bool IsShowing => shownLevel < Artifact.level;

    /// <summary>
    /// The shown level starts at the artifact's own level, so opening the dialog plays no blows.
    /// </summary>
    public void UpdatePayload(ArtifactUpgradePayload payload)
    {
        viewModel = viewModels.Create(payload.Artifact);
        (shownLevel, hasStruck) = (Artifact.level, false);
        this.StartsTutorial("anvil", isMatch: Artifact.artifactType == ArtifactType.Weapon);
    }

    /// <summary>
    /// Going back first closes the auto-upgrade options, and the dialog stays open for that press.
    /// </summary>
    public override bool OnBackCloseAttempt() => !autoUpgradeContent.TryClose();

    public void Update()
    {
        // Time is added only while levels are pending. Multiplying it by their number shortens the
        // wait: with 5 pending a blow comes after .22 / 5 = .044 seconds, with 1 after the full
        // .22. A frame plays one blow at most, however long it was.
        if (!IsShowing || (waited += Loop.UnscaledDelta) * (Artifact.level - shownLevel) < BlowSeconds) return;
        (waited, hasStruck) = (0, true);
        shownLevel++;
        var isGreat = shownLevel % LEVELS_FOR_SUB_MOD_UPGRADE == 0;
        anvil.Strike(isGreat);
        // The rows are redrawn after shownLevel has risen, so the pulses below play on the new
        // values, and the last blow also updates the sub-stats.
        ShowRows();
        levelRow.PulseValue();
        primaryRow.PulseValue();
    }

    protected override void OnCreate()
    {
        upgradeButton.Clicked += () =>
        {
            if (!viewModel.IsUpgradeLockedByPlayerLevel) Finish(viewModel.PerformUpgrade());
        };
        autoUpgradeButton.Clicked += () => Finish(viewModel.PerformAutoUpgrade(), isInstant: autoUpgradeContent.IsInstant);
        autoUpgradeOptionsButton.Clicked += () => autoUpgradeContent.Open(viewModel.SelectedAutoUpgradeOption, Artifact.level);
        autoUpgradeContent.OnOptionSelected += option =>
        {
            // Stored before Refresh, which reads it for the button's title and cost and closes the
            // options.
            viewModel.SelectedAutoUpgradeOption = option;
            Refresh();
        };
        primaryStatInfoButton.Clicked += () => stats.Show(primaryStatInfoButton.Object, Artifact.artifactType, isPrimary: true);
        subStatInfoButton.Clicked += () => stats.Show(subStatInfoButton.Object, Artifact.artifactType, isPrimary: false);
    }

    /// Updates the prices for upgrading the artifact when the player's gold changes, since the mines also produce gold while the screen is open.
    protected override void OnEnable()
    {
        if (LocalPlayer is { } player) ListenWhileOn(() => player.onPlayerGoldChanged += ShowPrices, () => player.onPlayerGoldChanged -= ShowPrices);
    }

    /// Updates the dialog for upgrading an artifact, since the player may have got more gold meanwhile.
    protected override void OnGainedFocus()
    {
        Refresh();
        ShowRows();
    }

    protected override void OnLostFocus() => autoUpgradeContent.TryClose();

    /// <summary>
    /// Takes the outcome of either upgrade button, and refreshes after a refused upgrade too. An
    /// instant upgrade skips the animation by raising shownLevel to the final level with a single
    /// great blow, so Update finds nothing left to play.
    /// </summary>
    void Finish(ArtifactOperationError error, bool isInstant = false)
    {
        confirmations.Refuse(error);
        if (isInstant && IsShowing)
        {
            (shownLevel, hasStruck) = (Artifact.level, true);
            anvil.Strike(isGreatOne: true);
            ShowRows();
        }
        Refresh();
    }

    void Refresh()
    {
        titleText.Text = viewModel.Title;
        autoUpgradeContent.TryClose();
        var isLocked = viewModel.IsUpgradeLockedByPlayerLevel;
        // The advice is looked up only if the artifact can be upgraded now, so it never appears
        // together with the player-level message.
        var wearer = isLocked || !viewModel.CanUpgrade ? null : viewModel.BetterDressedWithout;
        levelUnlockText.Text = isLocked
            ? "HeroCard.PlayerLevelToUpgrade".Translate(("level", viewModel.RequiredPlayerLevelForUpgrade)) : viewModel.LevelUnlockText ?? "";
        if (adviceText.Object.SetActiveState(wearer is not null))
            adviceText.Text = "HeroCard.UpgradeDialog.SomethingBetter".Translate(("name", wearer!.DisplayName));
        // Without a possible upgrade the whole bar is hidden, and its buttons keep their old
        // state.
        if (!bottomActionsContainer.SetActiveState(viewModel.CanUpgrade)) return;
        upgradeButton.SetInteractableAppearance(!isLocked);
        autoUpgradeOptionsButton.Object.SetActive(viewModel.ShouldShowAutoUpgradeButton);
        if (autoUpgradeButton.Object.SetActiveState(viewModel.ShouldShowAutoUpgradeButton))
            autoUpgradeButton.TopText = viewModel.SelectedAutoUpgradeOption.ToTitleString();
        // Comes after TopText is set, because ShowPrices passes that title on with the
        // auto-upgrade price.
        ShowPrices();
    }

    /// <summary>
    /// Runs on gold changes as well as from Refresh, so it checks for itself whether an upgrade is
    /// possible.
    /// </summary>
    void ShowPrices()
    {
        if (!viewModel.CanUpgrade) return;
        if (viewModel.IsUpgradeLockedByPlayerLevel) upgradeButton.ShowPrice("lock", null);
        else upgradeButton.ShowPrice("gold", viewModel.GoldCost.ToGameString(), viewModel.HasEnoughGold);
        if (!viewModel.ShouldShowAutoUpgradeButton) return;
        var (cost, hasEnough) = viewModel.AutoUpgradeCost;
        autoUpgradeButton.ShowPrice("gold", cost.ToGameString(), hasEnough, cost: autoUpgradeButton.TopText);     // the next press upgrades to another level
    }

    /// Shows the artifact's main stat at the level that the upgrade animation has reached. Sub-stats are updated at the end of the animation.
    void ShowRows()
    {
        anvil.piece.Init(Artifact);
        levelRow.InitLevel(shownLevel, shouldShowNextLevel: shownLevel < MAX_LEVEL);
        if (Artifact.primaryModifier is { } main)
        {
            var artifactModifier = main.GetFromCharacterModifier();
            // The value is calculated for shownLevel, since the artifact may already be several
            // levels ahead of the animation.
            var shown = new CharacterModifier(main.ModifierType, main.OperationType, ValueAt(shownLevel));
            primaryRow.InitModifier(shown, shownLevel < MAX_LEVEL ? ValueAt(shownLevel + 1) : null, ValueAt(MAX_LEVEL));

            float ValueAt(int level) => artifactData.GetPrimaryValue(artifactModifier, Artifact.rank, level);
        }
        if (IsShowing) return;
        foreach (var (index, row) in subStatRows.Index())
        {
            // The old text is kept to find out which rows the upgrade has changed. Only those
            // slide in, and only after a blow.
            var before = row.valueText.Text;
            // Slots below SubModifierUpgradesStartIndex hold a sub-stat. The others show the level
            // that unlocks them.
            if (index < Artifact.SubModifierUpgradesStartIndex) row.InitModifier(Artifact.GetSubModifierWithUpgrades(index));
            else row.InitFutureModifier(ArtifactUpgradeDialogViewModel.GetSubModifierUnlockLevel(index), viewModel.IsSubModifierUnlockedNow(index));
            if (hasStruck && index < Artifact.SubModifierUpgradesStartIndex && row.valueText.Text != before) row.SlideIn();
        }
    }
}
