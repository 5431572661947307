using Game.Characters;
using Game.Players;
using Game.Stages;

namespace Game.Heroes.Lists;

/// What a screen wants its grid of heroes to show. Most have to say only who is chosen.
public interface IAllHeroesDataProvider
{
    enum CharacterType { Hero = 0, Dragon = 1 }

    event Action? OnUpdateFilterRequired { add { } remove { } }
    event Action? OnResetFilterRequired { add { } remove { } }
    event Action? OnUIRefreshRequired { add { } remove { } }
    event Action? OnResetSortingRequired { add { } remove { } }
    event Action? OnResortRequired { add { } remove { } }

    IReadOnlyList<ICharacter> SelectedCharacters { get; }
    IReadOnlyList<ICharacter>? SelectedDragons => null;
    CharacterType CharacterPoolType => CharacterType.Hero;

    /// Also the dragons that the player hasn't got.
    bool ShouldShowAllPossibleCharacters => false;

    /// The key of its name.
    string SortingMethod => HeroSortOption.Rank.Key;
    bool IsDefaultAscending => false;

    CharacterWorldStatus DefaultFilterStatus => CharacterWorldStatus.Init;
    FullBattleRulesPack? FullBattleRulesPack => null;
    bool? IsClassFilterInteractable => null;
    bool? IsRankFilterInteractable => null;
    int RankFilterPredefinedValue => 0;

    int AvailableSlots => IPlayer.PARTY_MAX_SIZE;
    string? TitleText => null;
    bool HasPresetPicker => false;
    int SelectedPartyPreset => 0;

    /// So many cells of other kinds stand before the characters.
    int NonHeroCellCount => 0;

    /// Another order or filter was chosen.
    void OnPlayerSorts() { }

    bool ShouldIncludeCharacter(ICharacter character) => true;
    AllHeroesCell.CellState GetCellState(IAllHeroesCell cell);
    void RegisterToExtraCellEvents(int cellIndex, IAllHeroesCell cell) { }
    void RefreshCell(IAllHeroesCell cell) => (cell as AllHeroesCell)?.ReloadData();

    IAllHeroesCell CreateCellForIndex(int cellIndex, AllHeroesRow row,
        IReadOnlyList<ICharacter> allHeroesCharacters, string sortingMethod, bool filterIsAscending)
    {
        var cell = row.AddCell<AllHeroesCell>();
        cell.Init(allHeroesCharacters[cellIndex - NonHeroCellCount]);
        return cell;
    }
}
