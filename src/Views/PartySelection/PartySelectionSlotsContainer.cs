using Engine;
using Engine.Building;
using Game.Arena;
using Game.Avatars;
using Game.Avatars.Slots;
using Game.Characters;
using Game.Players;
using Infrastructure.Waiting;

namespace Game.PartySelection;

/// The five places for heroes and the one for a dragon. Only displays the party.
public sealed class PartySelectionSlotsContainer : Component
{
    const float Step = 109, FirstPlace = 75, WithoutDragon = 67;
    CancellationTokenSource? loading;

    public required PartySelectionSlot[] slots { get; init; }
    public required PartySelectionSlot dragonSlot { get; init; }
    public required HeroesCanvasContainer heroesCanvasContainer { get; init; }

    public IEnumerable<PartySelectionSlot> All => slots.Append(dragonSlot);

    /// Creates the slots for the heroes and the dragon of a party in this row. The characters stand on its upper edge.
    public static PartySelectionSlotsContainer Build(SceneObject row)
    {
        PartySelectionSlot[] slots = [.. Enumerable.Range(0, IPlayer.PARTY_MAX_SIZE)
            .Select(i => PartySelectionSlot.Build(row.Child("Stand").TopLeft(0, 0, x: FirstPlace + i * Step), 99))];
        var dragon = PartySelectionSlot.Build(row.Child("DragonStand").TopLeft(0, 0, x: 632), 132);
        return row.Add(new PartySelectionSlotsContainer
        {
            slots = slots,
            dragonSlot = dragon,
            heroesCanvasContainer = row.Add(new HeroesCanvasContainer
            {
                loadAvatars = [.. slots.Append(dragon).Select(slot => slot.loadCharacterAvatar)],
                avatarScale = 1.07f,
                dragonAvatarScale = .72f,
            }),
        });
    }

    /// Shows a party that the player is putting together. shouldHighlightEmptySlot marks the next free place. `season` provides the seasonal arena bonuses,
    /// which are shown beside the heroes; null if there are none.
    public void Show(PartyDraft draft, bool shouldHighlightEmptySlot, ISeasonalArenaStatusesProvider? season)
    {
        var next = shouldHighlightEmptySlot && !draft.IsInDragonSelectionMode ? draft.NextPlace : null;
        foreach (var (i, slot) in slots.Index()) slot.Show(draft.Places.ElementAtOrDefault(i),
            isNext: i == next, isLocked: i >= draft.Places.Count, season, draft.TraineeOf(i));
        ShowDragon(draft.SelectedDragon, draft.ShouldAllowDragonSelection, isNext: draft.IsInDragonSelectionMode, season);
    }

    /// Shows a saved party without letting the player change it. If canSelectDragon is false, the place for the dragon is hidden.
    public void Show(IReadOnlyDictionary<int, ICharacter> party, ICharacter? dragon, bool canSelectDragon, ISeasonalArenaStatusesProvider? season)
    {
        foreach (var (i, slot) in slots.Index()) slot.Show(party.GetValueOrDefault(i), isNext: false, isLocked: false, season);
        ShowDragon(dragon, canSelectDragon, isNext: false, season);
    }

    protected override void OnDisable() => loading?.Cancel();

    void ShowDragon(ICharacter? dragon, bool isAllowed, bool isNext, ISeasonalArenaStatusesProvider? season)
    {
        dragonSlot.Show(dragon, isNext, isLocked: false, season);
        Object.Position = Object.Position with { X = dragonSlot.Object.SetActiveState(isAllowed) ? 0 : WithoutDragon };

        loading?.Cancel();
        loading = new();
        foreach (var slot in All) Load(slot.loadCharacterAvatar, slot.Character, loading.Token).Forget();
    }

    async Task Load(LoadCharacterAvatar avatar, ICharacter? character, CancellationToken token)
    {
        if (avatar.Character != character) avatar.ClearCharacter();
        await heroesCanvasContainer.LoadAvatar(token, avatar, character);
        if (avatar.Character is { IsDragon: true }) avatar.HeroAnimations?.SetIdleVariant(IdleAnimationVariant.Variant1);
    }
}
