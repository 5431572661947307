/*
 * Builds one row of the avatar selection, with seven tiles in equal parts of its width. The cells
 * are created empty, and PlayerAvatarSelectionDialog fills them anew whenever the list shows the
 * row for another index.
 */
using Engine;
using Engine.Building;

namespace Game.Profiles;

public sealed class PlayerAvatarRow : Component
{
    public const int CELLS_PER_ROW = 7;
    /// <summary>
    /// A row is 78 + 12 = 90 high. The 12 are the gap between rows, as the list is built with a
    /// spacing of 0.
    /// </summary>
    public const float Height = CellSize + 12;
    const float CellSize = 78;

    public required IReadOnlyList<PlayerAvatarCell> Cells { get; init; }

    public static PlayerAvatarRow Build(SceneObject root)
    {
        var row = root.DockTop(Height).Child("Cells").Fill();
        return root.Add(new PlayerAvatarRow { Cells = [.. Enumerable.Range(0, CELLS_PER_ROW).Select(index => Cell(row, index))] });
    }

    static PlayerAvatarCell Cell(SceneObject row, int index)
    {
        var slot = row.Child("Slot").Part(index, of: CELLS_PER_ROW);
        return slot.PlayerAvatar(AvatarShapeKind.Tile, CellSize);
    }
}
