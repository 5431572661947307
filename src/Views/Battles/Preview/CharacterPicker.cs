/*
 * Feeds a scrolling list with characters and reports the one that is clicked. The list asks for
 * ItemCount and has its rows filled through FillItem, both of which read
 * FilteredCharacterBaseDatas, so a search only has to replace that collection and refresh the
 * list. A click on the selected character opens or closes the list, and a choice closes it.
 */
using Engine;
using Engine.Input;
using Game.Characters.Definitions;
using Game.StaticData;
using Game.Widgets.Lists;

namespace Game.Battles.Preview;

/// Selects a character from a searchable list of all characters. Used in the test scene for authors of abilities.
public sealed class CharacterPicker : Component, ISmartScrollDataProvider
{
    internal const int itemHeight = 60;
    const int RowsKept = 16;

    public event Action<CharacterBaseData>? OnItemSelected;

    public required SceneObject selectStateContainer { get; init; }
    public required CharacterPickerItem selectedItem { get; init; }
    public required SmartScroll characterListView { get; init; }
    public required TextField searchField { get; init; }

    public static IReadOnlyList<CharacterBaseData> CharacterBaseDatas => DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas;
    public IReadOnlyList<CharacterBaseData> FilteredCharacterBaseDatas { get; private set; } = [];
    public int ItemCount => FilteredCharacterBaseDatas.Count;

    /// Shows a character as the selected one for testing an ability, without raising OnItemSelected.
    public void SetSelectedCharacter(CharacterBaseData characterBaseData) => selectedItem.Init(characterBaseData);

    public int PoolSizeForTemplateIndex(int templateIndex) => RowsKept;
    public float GetHeight(int index) => itemHeight;

    /// <summary>
    /// The index refers to the filtered characters, not to all of them.
    /// </summary>
    public void FillItem(int index, SceneObject item, int templateIndex)
    {
        var row = item.Get<CharacterPickerItem>()!;
        row.Init(FilteredCharacterBaseDatas[index]);
        // A row can be filled again for another character. Removing the handler first keeps it
        // subscribed just once, otherwise one click would raise OnItemSelected several times.
        row.OnClick -= Choose;
        row.OnClick += Choose;
    }

    protected override void OnCreate()
    {
        FilteredCharacterBaseDatas = CharacterBaseDatas;
        characterListView.Init(this);
        selectedItem.OnClick += _ => selectStateContainer.SetActive(!selectStateContainer.ActiveSelf);
        searchField.Changed += Search;
    }

    void Choose(CharacterBaseData characterBaseData)
    {
        SetSelectedCharacter(characterBaseData);
        selectStateContainer.SetActive(false);
        OnItemSelected?.Invoke(characterBaseData);
    }

    /// <summary>
    /// Ignores case, and an emptied field brings back all characters. The new collection must be in
    /// place before the refresh, which starts again at the top because old positions no longer fit.
    /// </summary>
    void Search(string text)
    {
        FilteredCharacterBaseDatas = [.. CharacterBaseDatas.Where(data => data.displayName.Contains(text, StringComparison.OrdinalIgnoreCase))];
        characterListView.Refresh(shouldResetScroll: true);
    }
}
