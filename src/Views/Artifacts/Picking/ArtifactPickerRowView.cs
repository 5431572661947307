/*
 * Shows one row of artifacts in a fixed number of cells that are filled again for each row. Show
 * assigns the artifacts and then the marks, RefreshItem redraws the content of one artifact, and
 * ShowMarks reads the selection from the picker's data provider. Clicks go back to the picker,
 * which holds the selection, so the row keeps none of its own.
 */
using Engine;
using Engine.Building;
using Game.Characters;
using Game.Players;
using Infrastructure.Wiring;
using static Game.Artifacts.Picking.ArtifactPickerViewModel;

namespace Game.Artifacts.Picking;

/// A row in the list of the player's artifacts.
public sealed class ArtifactPickerRowView : Component
{
    public const float Height = 108;
    const float CellSize = 96, Gap = 9;

    [Inject] readonly ArtifactPickerViewModel picker = null!;
    [Inject] readonly IArtifactDataProvider sets = null!;
    [Inject] readonly ILocalPlayerProvider players = null!;

    public required ArtifactPickerItemView[] cells { get; init; }

    public static ArtifactPickerRowView Build(SceneObject root)
    {
        // The last cell has no gap after it: six cells, for example, would take 6 × 105 - 9 = 621.
        root.Top(CELLS_PER_ROW * (CellSize + Gap) - Gap, Height);
        return root.Add(new ArtifactPickerRowView
        {
            cells = [.. Enumerable.Range(0, CELLS_PER_ROW)
                .Select(index => ArtifactPickerItemView.Build(root, CellSize).Left(x: index * (CellSize + Gap), y: -2))],
        });
    }

    public void Show(Row row)
    {
        // A row with fewer artifacts than cells hides the rest, which keep their previous
        // artifact.
        for (var i = 0; i < cells.Length; i++)
            if (cells[i].Object.SetActiveState(i < row.Artifacts.Count)) Show(cells[i], row.Artifacts[i]);
        ShowMarks();
    }

    /// Updates the cell of an artifact that has changed.
    public void RefreshItem(int artifactSerialId)
    {
        // Redraws the instance that the cell already holds, so the change must have been made in
        // that instance. The marks stay as they are.
        foreach (var cell in cells)
            if (cell.Artifact is { } artifact && artifact.serialId == artifactSerialId) Show(cell, artifact);
    }

    public void ShowMarks()
    {
        if (picker.DataProvider is not { } provider) return;
        foreach (var cell in cells)
        {
            // Hidden cells may still hold an artifact from an earlier row, so a null check alone
            // would not do.
            if (!cell.Object.ActiveSelf || cell.Artifact is not { } artifact) continue;
            var isSelected = provider.IsArtifactSelected(artifact);
            // In sell mode the tick means selected and the ring marks the highlighted artifact.
            // Otherwise there is no tick and the ring means selected.
            cell.SetMarks(isTicked: isSelected && provider.IsInSellMode,
                isHighlighted: provider.IsInSellMode ? provider.IsArtifactHighlighted(artifact) : isSelected);
        }
    }

    protected override void OnCreate()
    {
        // The artifact is read at the click, because the cell may have been given another one
        // since.
        foreach (var cell in cells) cell.mainButton.Clicked += () => picker.OnCellClicked(cell.Artifact!);
    }

    void Show(ArtifactPickerItemView cell, ArtifactInstanceData artifact) => cell.Init(artifact, sets.GetSetData(artifact.artifactSetId), WearerOf(artifact));

    /// <summary>
    /// Null for an unequipped artifact, and also while there is no local player.
    /// </summary>
    ICharacter? WearerOf(ArtifactInstanceData artifact) => artifact.IsEquipped ? players.LocalPlayer?.GetCharacterBySerialId(artifact.characterSerialId) : null;
}
