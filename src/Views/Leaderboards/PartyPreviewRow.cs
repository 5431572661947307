using Engine;
using Engine.Building;
using Game.Characters;
using Game.Kit;
using Game.Screens.Tooltips;

namespace Game.Leaderboards;

/// A player's party in a row: five places for heroes and one for the dragon.
public sealed class PartyPreviewRow : Component
{
    public const int Dragon = -1;
    const int Heroes = 5;
    const float Gap = 8;

    /// Raised when a hero or the dragon is clicked, with the hero's position in the party or with `Dragon`.
    public event Action<int>? Pressed;

    public required IReadOnlyList<HeroCell> heroCells { get; init; }
    public required HeroCell dragonCell { get; init; }

    public static PartyPreviewRow Build(ISceneElement parent, float cellWidth)
    {
        var strip = parent.Child("Party").Center((Heroes + 1) * (cellWidth + Gap) - Gap, cellWidth * ListCellElements.HeroShape);
        HeroCell Cell(int index) => strip.HeroCell(null, cellWidth).Named().Left(x: index * (cellWidth + Gap));
        return strip.Add(new PartyPreviewRow { heroCells = [.. Enumerable.Range(0, Heroes).Select(Cell)], dragonCell = Cell(Heroes) });
    }

    public void Show(IReadOnlyList<ICharacter> party, ICharacter? dragon)
    {
        foreach (var (index, cell) in heroCells.Index()) Fill(cell, party.ElementAtOrDefault(index));
        Fill(dragonCell, dragon);
    }

    protected override void OnCreate()
    {
        foreach (var (index, cell) in heroCells.Index()) cell.Button.Clicked += () => Pressed?.Invoke(index);
        dragonCell.Button.Clicked += () => Pressed?.Invoke(Dragon);
    }

    static void Fill(HeroCell cell, ICharacter? character)
    {
        cell.Object.SetActive(character != null);
        if (character != null) cell.Show(character);
    }
}
