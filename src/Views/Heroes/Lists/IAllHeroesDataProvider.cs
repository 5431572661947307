using Game.Characters;
using Game.Players;
using Game.Stages;

namespace Game.Heroes.Lists;

/// The characters that a hero list shows, and their state. Most members have default implementations.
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

    /// True to include dragons that the player doesn't own.
    bool ShouldShowAllPossibleCharacters => false;

    /// The localization key of the order in which the hero list is sorted at first.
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

    /// The number of cells at the beginning of the list that show no characters, for example items for upgrading heroes.
    int NonHeroCellCount => 0;

    /// Called when the player has changed the sort order or a filter.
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
