/*
 * Lets the player apply a glyph to a sub-stat and plays the outcome. UpdatePayload must come
 * first, since it creates the view model that the other methods read. Enchant changes the artifact
 * at once, but the row keeps its old value through the deferred field while Fly moves the glyph
 * there. EndGlyphAnimation then reveals the new value, and the result animation plays. The attempt
 * counter makes a flight stop having effects when a newer click or a loss of focus has ended it.
 */
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Particles;
using Engine.Typography;
using Game.Artifacts.Dressing;
using Game.Artifacts.Pieces;
using Game.Campaign;
using Game.Kit;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Sounds;
using Game.Tutorials;
using Game.Widgets.Audio;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Artifacts.Smithy;

public readonly record struct ArtifactEnchantPayload(ArtifactInstanceData Artifact);

/// The screen for applying glyphs to an artifact's sub-stats. Animates the glyph and its success or failure.
public sealed class ArtifactEnchantDialogView : PresentableScreen, IUIControllerView<ArtifactEnchantPayload>
{
    const float FlightSeconds = .45f;

    [Inject] readonly ArtifactEnchantDialogViewModel.Factory viewModels = null!;
    [Inject] readonly ArtifactConfirmationDialogs confirmations = null!;
    [Inject] readonly PossibleArtifactStatTooltips stats = null!;
    [Inject] readonly IUnlockConditionsManager unlocks = null!;
    [Inject] readonly IIntroTutorialManager intros = null!;
    [Inject] readonly AudioManager? audio = null;
    /// <summary>
    /// Null until the first UpdatePayload, and replaced for each payload.
    /// </summary>
    ArtifactEnchantDialogViewModel? viewModel;

    /// The sub-stat whose previous value is shown until the glyph's animation has ended.
    (int Index, float Value)? deferred;
    /// <summary>
    /// Raised whenever an animation is ended. A flight remembers the number it started with, and
    /// has been overtaken once the two differ.
    /// </summary>
    int attempt;

    public required ArchedLabel titleText { get; init; }
    public required SceneObject contentRoot { get; init; }
    public required Label lockedText { get; init; }
    public required ArtifactDisplayWithBottomTextView artifactDisplayView { get; init; }
    public required ModifierUpgradeDisplayItemView primaryRow { get; init; }
    public required ModifierUpgradeDisplayItemView[] subStatRows { get; init; }

    /// The animations that show the result of using a glyph, one for each sub-stat.
    public required EnchantSubStatItemView[] subStatResults { get; init; }
    public required Button primaryStatInfoButton { get; init; }
    public required Button subStatInfoButton { get; init; }
    public required GlyphPickerView glyphPicker { get; init; }
    public required Label rangePreviewText { get; init; }
    public required ActionButton enchantButton { get; init; }
    public required SpriteGraphic flyingGlyph { get; init; }
    public required Emitter sparkles { get; init; }
    public required Emitter dust { get; init; }

    public override bool IsFullScreen => false;

    public void UpdatePayload(ArtifactEnchantPayload payload)
    {
        // The local variable is captured below so that the handler is removed from the same model
        // it was added to, even after the field holds the next one.
        var model = viewModel = viewModels.Create(payload.Artifact);
        ListenUntilNext(() => model.OnRefreshRequested += Refresh, () => model.OnRefreshRequested -= Refresh);
        glyphPicker.SetDataProvider(model);
        // A value held back for the previous artifact must not appear in a row of the new one.
        deferred = null;
    }

    protected override void OnCreate()
    {
        enchantButton.Clicked += Enchant;
        primaryStatInfoButton.Clicked += () => stats.Show(primaryStatInfoButton.Object, viewModel!.Artifact.artifactType, isPrimary: true);
        subStatInfoButton.Clicked += () => stats.Show(subStatInfoButton.Object, viewModel!.Artifact.artifactType, isPrimary: false);
    }

    /// Updates the price of using a glyph when the player's gold changes, since the mines also produce gold while the screen is open.
    protected override void OnEnable()
    {
        if (LocalPlayer is { } player) ListenWhileOn(() => player.onPlayerGoldChanged += ShowPrice, () => player.onPlayerGoldChanged -= ShowPrice);
    }

    protected override void OnScreenStart()
    {
        viewModel!.AutoSelectFirstAvailableGlyph();
        intros.TryPlayTutorial(IntroTutorialType.GlyphsEnchant);
    }

    protected override void OnGainedFocus() => Refresh();

    /// <summary>
    /// The upgrade is already done at this point, so ending the animation only skips the rest of
    /// the show.
    /// </summary>
    protected override void OnLostFocus() => EndGlyphAnimation();

    void Refresh()
    {
        if (!IsOn || viewModel is not { } model) return;
        titleText.Text = model.Title;
        // Shows either the content or the explanation of the lock: SetActiveState returns the
        // state it was given, and the negation passes the opposite to the text.
        if (lockedText.Object.SetActiveState(!contentRoot.SetActiveState(model.IsFeatureUnlocked)))
            lockedText.Text = unlocks.LockedFeatureTooltipText(UnlockItemType.Glyphs, isMultiline: true) ?? "";
        artifactDisplayView.Init(model.Artifact);
        if (model.Artifact.primaryModifier is { } main) primaryRow.InitModifier(main);
        foreach (var (index, row) in subStatRows.Index())
            if (row.Object.SetActiveState(index < model.EnchantableSubstatCount)) ShowRow(row, index, model);
        glyphPicker.RefreshData();

        rangePreviewText.Text = model.EnchantableSubstatCount == 0 ? "Glyphs.UpgradeToUnlockSubstats".Translate() : DescribeGlyphEffect(model);
        enchantButton.Interactable = model.IsEnchantButtonInteractable;
        ShowPrice();
    }

    /// Describes the possible bonus of the selected glyph. Bonuses of several glyphs aren't added; the highest one counts.
    static string DescribeGlyphEffect(ArtifactEnchantDialogViewModel model)
    {
        // Empty if no sub-stat is selected, if there is no range for the current selection, or if
        // the sub-stat can't be improved further.
        if (model.SelectedSubstat is not { } substat || model.CurrentRollRange is not { } roll || model.IsMaxed(model.SelectedSubstatIndex)) return "";
        return model.Artifact.GetEnchantValue(model.SelectedSubstatIndex) > 0
            ? "Glyphs.RangePreviewAgain".Translate(("Range", Range(substat, roll)))
            : Range(substat, roll, "+", static (min, max) => "Glyphs.RangePreview".Translate(("Min", min), ("Max", max)));
    }

    void ShowPrice()
    {
        // The gold can change before a payload has arrived.
        if (viewModel is not { } model) return;
        enchantButton.ShowPrice("gold", model.CurrentCost.ToGameString(), model.HasEnoughGold,
            cost: (model.SelectedSubstatIndex, model.SelectedGlyphRank));               // the next glyph can be more expensive
    }

    void ShowRow(ModifierUpgradeDisplayItemView row, int index, ArtifactEnchantDialogViewModel model)
    {
        var artifactModifier = model.Artifact.GetSubModifierKind(index);
        var isSelected = index == model.SelectedSubstatIndex;
        // The mark for the maximum is held back together with the value, since it would give away
        // the success while the glyph is still flying.
        var isMaxed = model.IsMaxed(index) && deferred?.Index != index;
        // The pattern doesn't match if deferred is null, so the current value is used. If a glyph
        // raises a bonus from 3 to 5, this row shows 3 until the animation ends, while the other
        // rows are unaffected.
        var bonus = deferred is var (waiting, old) && waiting == index ? old : model.Artifact.GetEnchantValue(index);
        var range = isSelected && !isMaxed && model.CurrentRollRange is { } roll ? Range(artifactModifier, roll) : null;
        row.InitModifierForGlyphPreview(model.Artifact.GetSubModifierWithUpgrades(index),
            bonus > 0 ? artifactModifier.FormatGlyphDelta(bonus) : null, isMaxed, range, isSelected);
    }

    static string Range(ArtifactModifier artifactModifier, GlyphRankValueRange roll)
        => Range(artifactModifier, roll, "", static (min, max) => $"{min} - {max}");

    /// Formats the range of the possible bonuses that a glyph gives to an artifact's sub-stat. Some small glyphs have only one possible value.
    static string Range(ArtifactModifier artifactModifier, GlyphRankValueRange roll, string prefix, Func<string, string, string> join)
    {
        var (min, max) = (artifactModifier.FormatGlyphDelta(roll.min, prefix), artifactModifier.FormatGlyphDelta(roll.max, prefix));
        // Compares the formatted texts, so two values that look the same after formatting are also
        // shown as one. Otherwise join combines them, for example to \"3 - 5\".
        return min == max ? min : join(min, max);
    }

    void Enchant()
    {
        // Finishes a previous flight first, so that its row shows the true value before this one
        // starts to hold back its own.
        EndGlyphAnimation();
        var model = viewModel!;
        var index = viewModel!.SelectedSubstatIndex;
        // Must be read before model.Enchant changes the artifact. Without a selection the index is
        // negative, and 0 stands in for the bonus.
        var before = viewModel.SelectedSubstatIndex < 0 ? 0 : viewModel.Artifact.GetEnchantValue(viewModel.SelectedSubstatIndex);
        var from = glyphPicker.PlaceOfSelected;
        // Set before the call below, so that a refresh during the call already shows the old
        // value.
        deferred = (index, before);
        var error = model.Enchant(out var result, out var oldValue, out var newValue);
        if (error == GlyphEnchantError.None)
        {
            var isBetter = result != GlyphEnchantResult.NoChange;
            // If the glyph changed nothing, the text shows the bonus that the sub-stat keeps.
            subStatResults[index].SetRecievedValueText(model.Artifact.GetSubModifierKind(index).FormatGlyphDelta(isBetter ? newValue : oldValue));
            // An old bonus of 0 makes a success the first one. A failure is shown differently
            // depending on whether a glyph is still available for this sub-stat, which is asked
            // after the glyph has been used.
            Fly(index, from, isBetter
                ? oldValue <= 0 ? EnchantAnimationKind.FirstEnchant : EnchantAnimationKind.Enchant
                : model.HasAnyGlyphAvailable(index) ? EnchantAnimationKind.FailHasMoreGlyphs : EnchantAnimationKind.FailNoMoreGlyphs).Forget();
        }
        else
        {
            // Nothing was applied, so no value is held back and no flight starts. Missing gold is
            // the one error that is reported here.
            deferred = null;
            if (error == GlyphEnchantError.InsufficientGold) confirmations.Refuse(ArtifactOperationError.InsufficientGold);
        }
    }

    /// Ends the animation of a glyph that is being applied to the artifact, and shows the artifact's new stats.
    void EndGlyphAnimation()
    {
        attempt++;
        flyingGlyph.Hidden();
        foreach (var ending in subStatResults) ending.ResetToDefault();
        if (deferred is null) return;
        // Cleared before the refresh, since ShowRow would otherwise show the old value again.
        deferred = null;
        Refresh();
    }

    async Task Fly(int index, SceneObject? from, EnchantAnimationKind ending)
    {
        // Example: a click raises attempt to 1 and this flight keeps 1. A second click raises it
        // to 2, so the first flight no longer moves the glyph and returns before its effects.
        var (mine, row) = (attempt, subStatRows[index]);
        // Without a starting place the flight is skipped, and the result follows immediately.
        if (from is not null)
        {
            // The picker and the row have other parents than the flying glyph, so both places are
            // converted to the coordinates of its parent.
            var start = flyingGlyph.Object.Parent!.ToLocal(from.GetCenterWorldPoint());
            var goal = flyingGlyph.Object.Parent!.ToLocal(row.icon.GetCenterWorldPoint());
            flyingGlyph.Object.SetActive(true);
            await AnimationUtils.Over(FlightSeconds, share =>
            {
                // Checked in every step, because the next flight uses the same glyph graphic and
                // an outdated one would pull it back.
                if (mine == attempt) flyingGlyph.Object.Position = System.Numerics.Vector2.Lerp(start, goal, Curve.Soft.At(share));
            }, DestroyToken, unscaled: true);
        }
        if (mine != attempt) return;
        var isBetter = ending is EnchantAnimationKind.FirstEnchant or EnchantAnimationKind.Enchant;
        var burst = isBetter ? sparkles : dust;
        burst.Object.Position = burst.Object.Parent!.ToLocal(row.icon.GetCenterWorldPoint());
        burst.Play();
        audio?.PlayRawClip(isBetter ? Effects.GlyphTakes : Effects.GlyphCrumbles);
        // Reveals the new value and resets the result animations, so it has to come before Play,
        // which it would otherwise undo.
        EndGlyphAnimation();
        subStatResults[index].Play(ending);
    }
}
