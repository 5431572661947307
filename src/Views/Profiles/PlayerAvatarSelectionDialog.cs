/*
 * Lets the player pick an avatar from a scrolling list of tiles. OnCreate collects and sorts the
 * allowed characters, OnEnable marks the current one and starts the list, and the list then asks
 * this class through ItemCount, GetHeight and FillItem for its rows. A click on a tile only moves
 * the mark; Leave passes it to the selection manager if the player confirms, and closes the screen
 * in either case.
 */
using Engine;
using Engine.Input;
using Game.Characters.Definitions;
using Game.Screens;
using Game.Screens.Controllers;
using Game.StaticData;
using Game.Widgets.FloatingLabels;
using Game.Widgets.Lists;
using Game.Wording;
using Infrastructure.Wiring;

namespace Game.Profiles;

/// The avatar selection. The choice is only applied when it is confirmed.
public sealed class PlayerAvatarSelectionDialog : PresentableScreen, IUIControllerViewVoidPayload, ISmartScrollDataProvider
{
    const int RowsKept = 10;

    [Inject] readonly IGameStaticDataContainer content = null!;
    [Inject] readonly IPlayerAvatarSelectionManager avatars = null!;
    [Inject] readonly IQuickLabelPopper labels = null!;
    readonly List<PlayerAvatarRow> visibleRows = [];
    /// <summary>
    /// Rows whose cells already have handlers. The list reuses rows, so without this set each
    /// refill would subscribe again and one click would run Mark or the label several times.
    /// </summary>
    readonly HashSet<PlayerAvatarRow> knownRows = [];
    CharacterBaseData[] sortedCharacters = [];
    /// <summary>
    /// The id of the character with the ring, which is not yet the player's choice until Leave
    /// stores it.
    /// </summary>
    int marked;

    public required SmartScroll smartScroll { get; init; }
    public required Button confirmButton { get; init; }
    public required Button cancelButton { get; init; }
    public required Button bgButton { get; init; }

    public override bool IsFullScreen => false;
    /// <summary>
    /// Rounds up, so that a partly filled last row counts: 14 characters give 2 rows, 15 give (15 +
    /// 6) / 7 = 3, and none give 0.
    /// </summary>
    public int ItemCount => (sortedCharacters.Length + PlayerAvatarRow.CELLS_PER_ROW - 1) / PlayerAvatarRow.CELLS_PER_ROW;

    public int PoolSizeForTemplateIndex(int templateIndex) => RowsKept;
    public float GetHeight(int index) => PlayerAvatarRow.Height;

    public void FillItem(int index, SceneObject item, int templateIndex)
    {
        var row = item.Get<PlayerAvatarRow>()!;
        if (knownRows.Add(row)) foreach (var cell in row.Cells) SubscribeTo(cell);
        foreach (var (place, cell) in row.Cells.Index())
        {
            var number = index * PlayerAvatarRow.CELLS_PER_ROW + place;
            // Hides the places after the last character. It must also switch cells on again, since
            // a reused row may have been the short last one before.
            cell.Object.SetActive(number < sortedCharacters.Length);
            if (number >= sortedCharacters.Length) continue;
            var hero = sortedCharacters[number];
            cell.Init(hero, IsUnlocked(hero.id), avatars.NewCharacterIds.Contains(hero.id));
            cell.SetSelected(hero.id == marked);
        }
    }

    protected override void OnCreate()
    {
        // Characters with the same place are sorted by name, by ordinal comparison, so their order
        // doesn't depend on the culture of the device.
        sortedCharacters = [.. content.CharactersBaseData.InitializedCharactersBaseDatas.Where(avatars.IsCharacterAllowed)
            .OrderBy(hero => Avatars.PlaceOf(hero.id)).ThenBy(hero => hero.displayName, StringComparer.Ordinal)];
        confirmButton.Clicked += () => Leave(isConfirmed: true);
        cancelButton.Clicked += Cancel;
        bgButton.Clicked += Cancel;

        void Cancel() => Leave(isConfirmed: false);
    }

    protected override void OnEnable()
    {
        // Must come before the list is started, because FillItem compares each hero with the mark.
        // Reading it anew also drops a mark that was never confirmed.
        marked = avatars.GetSelectedCharacterData().id;
        avatars.RemoveNewCharacterId(marked);
        smartScroll.Init(this);
    }

    /// Marks all new avatars as seen when the selection is closed.
    protected override void OnScreenStop() => avatars.ClearNewCharacterIds();

    bool IsUnlocked(int id) => Avatars.INITIAL_CHAR_IDS.Contains(id) || avatars.AvailableCharacterIds.Contains(id);

    void SubscribeTo(PlayerAvatarCell cell)
    {
        cell.OnSelected += Mark;
        cell.OnLockedClicked += locked => labels.PopQuickLabel(locked, GameConsts.GeneralStrings.Locked, playSound: true);
    }

    void Mark(int id)
    {
        if (id == marked) return;
        // Set before the rows are updated, so that rows which scroll into view later get the right
        // ring from FillItem. The loop below only reaches the visible ones.
        marked = id;
        smartScroll.PopulateWithVisible(visibleRows);
        foreach (var cell in visibleRows.SelectMany(row => row.Cells)) cell.SetSelected(cell.CharacterId == id);
        avatars.RemoveNewCharacterId(id);
    }

    void Leave(bool isConfirmed)
    {
        if (isConfirmed) avatars.UpdateSelectedCharacter(marked);
        Close();
    }
}
