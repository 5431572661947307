using Engine;
using Engine.Building;
using Engine.Input;
using Game.Artifacts.Picking;
using Game.Battles;
using Game.Characters;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.StaticData.Icons;
using Game.Widgets.Badges;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Artifacts.Selling;

public readonly record struct ArtifactSellingFilterPayload(BattleInfo BattleInfo);

/// Selects which artifacts to keep in a series of battles. The others are sold immediately. The dialog's height depends on the possible drops.
public sealed class ArtifactSellingFilterDialogView : PresentableScreen, IUIControllerView<ArtifactSellingFilterPayload>
{
    [Inject] readonly ArtifactSellingFilterDialogViewModel viewModel = null!;
    [Inject] readonly IArtifactDataProvider artifacts = null!;

    public readonly record struct TypeToggle(ArtifactType Type, GenericToggleItemView Item, PanelNotificationController Badge);

    public required SceneObject dialog { get; init; }
    public required SceneObject sections { get; init; }

    /// The toggles for the artifact sets that the player keeps in a series of battles. Artifacts of other sets are sold immediately. There are enough toggles
    /// for the stage in which the most sets can be found; unused ones are hidden.
    public required GenericToggleItemView[] artifactSetFilters { get; init; }
    public required TypeToggle[] artifactTypeToggles { get; init; }

    /// The toggles for the ranks of artifacts, starting with 1, and for their number of additional sub-stats, starting with 0.
    public required GenericToggleItemView[] rankFilters { get; init; }
    public required GenericToggleItemView[] extraSubModifiersFilters { get; init; }

    /// The toggles for the main stats of artifacts that the player keeps in a series of battles, while others are sold. Those that the selected artifact type
    /// can't have are hidden.
    public required GenericToggleItemView[] primaryModifierFilters { get; init; }
    public required GenericToggleItemView[] subModifierFilters { get; init; }
    public required Button keepAllButton { get; init; }
    public required Button sellAllButton { get; init; }
    public required Button confirmButton { get; init; }

    public override bool IsFullScreen => false;

    public void UpdatePayload(ArtifactSellingFilterPayload payload) => viewModel.Init(payload.BattleInfo);

    protected override void OnCreate()
    {
        var copy = viewModel.ArtifactSellingFilterData;
        keepAllButton.Clicked += () => viewModel.ToggleAllClicked(shouldKeep: true);
        sellAllButton.Clicked += () => viewModel.ToggleAllClicked(shouldKeep: false);
        confirmButton.Clicked += Confirm;
        foreach (var (index, item) in artifactSetFilters.Index()) item.OnToggleChanged += isOn =>
            copy.SetArtifactSetFilter(viewModel.PossibleSetIds.ElementAt(index), isOn);
        foreach (var (index, item) in rankFilters.Index()) item.OnToggleChanged += isOn => copy.SetArtifactRankFilter(index + 1, isOn);
        foreach (var (index, item) in extraSubModifiersFilters.Index()) item.OnToggleChanged += isOn => copy.SetExtraSubModifiersAmountFilter(index, isOn);
        foreach (var (type, item, _) in artifactTypeToggles) item.OnToggleChanged += _ => viewModel.SelectArtifactType(type);
        foreach (var (index, item) in primaryModifierFilters.Index())
            item.OnToggleChanged += isOn =>
                viewModel.OnPrimaryModifierFilterToggleChanged(viewModel.SelectedArtifactTypeCreationData.possiblePrimaryModifiers[index], isOn);
        foreach (var (index, item) in subModifierFilters.Index())
            item.OnToggleChanged += isOn =>
                viewModel.OnSubModifierFilterToggleChanged(viewModel.SelectedArtifactTypeCreationData.possibleSubModifiers[index], isOn);
    }

    protected override void OnEnable()
    {
        ListenWhileOn(() => viewModel.OnRefreshRequired += Refresh, () => viewModel.OnRefreshRequired -= Refresh);
        Refresh();
    }

    void Refresh()
    {
        var copy = viewModel.ArtifactSellingFilterData;
        foreach (var (index, item) in artifactSetFilters.Index())
            if (item.Object.SetActiveState(index < viewModel.PossibleSetIds.Count)
                && viewModel.PossibleSetIds.ElementAt(index) is var id && artifacts.GetSetData(id) is var set)
                item.Init(set?.Sprite ?? "help", set?.LocalizedName ?? "", copy.ShouldKeepArtifactSet(id), isEnabled: true);
        foreach (var (index, item) in rankFilters.Index()) item.Init("star", $"{index + 1}",
            copy.ShouldKeepArtifactRank(index + 1), viewModel.IsRankEnabled(index + 1));
        foreach (var (index, item) in extraSubModifiersFilters.Index())
            item.Init("hammers", $"{index}", copy.ShouldKeepExtraSubModifiersAmount(index), viewModel.IsExtraSubModifierEnabled(index));
        foreach (var (type, item, badge) in artifactTypeToggles)
        {
            if (!item.Object.SetActiveState(type.IsOfSetType(viewModel.ArtifactSetType))) continue;
            var isEnabled = viewModel.IsArtifactTypeEnabled(type);
            item.Init(IconNameConverter.FromEnum(type), "", type == viewModel.SelectedArtifactType, isEnabled);
            badge.SetNumberedNotification(isEnabled ? $"{viewModel.GetSelectedModifiersCount(type)}" : "");
        }
        var made = viewModel.SelectedArtifactTypeCreationData;
        ShowModifiers(primaryModifierFilters, made.possiblePrimaryModifiers, viewModel.ShouldKeepPrimaryModifier);
        ShowModifiers(subModifierFilters, made.possibleSubModifiers, viewModel.ShouldKeepSubModifier);
        sections.LayOutNow();
        dialog.SizeDelta = dialog.SizeDelta with { Y = sections.Size.Y + ArtifactSellingFilterDialogScene.HeadAndFoot };
    }

    static void ShowModifiers(GenericToggleItemView[] items, IReadOnlyList<ArtifactModifier> possible, Func<ArtifactModifier, bool> isKept)
    {
        foreach (var (index, item) in items.Index())
            if (item.Object.SetActiveState(index < possible.Count) && possible[index] is var modifier)
                item.Init(modifier.ToCharacterModifierType().ToStatType() is { } stat ? CharacterStatsConfig.GetStatSprite(stat) : null,
                    ArtifactPickerViewModel.GetNameForArtifactModifier(modifier) ?? "", isKept(modifier), isEnabled: true);
    }

    /// Saves the filters for selling artifacts. If they would sell every artifact, asks for confirmation first.
    void Confirm()
    {
        if (viewModel.WillKeepSomething()) SaveAndClose();
        else
            CharacterAlertDialog.LoadDialog("ArtifactFilter.ConfirmDialog.Content".Translate(),
                "ArtifactFilter.ConfirmDialog.Title".Translate(), "General.Continue".Translate(),
                "ArtifactFilter.ConfirmDialog.Reselect".Translate(), CharacterAlertDialog.DialogSentiment.Negative).onAccept += SaveAndClose;
    }

    void SaveAndClose()
    {
        viewModel.Save();
        CloseIfShowing();
    }
}
