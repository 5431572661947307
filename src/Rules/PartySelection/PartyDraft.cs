using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.Players;
using Game.Stages;

namespace Game.PartySelection;

/// A party that is being selected. Changes are applied to the battle immediately, but only saved on request.
public sealed partial class PartyDraft
{
    readonly PartyDraftDependencies services;
    readonly SavedPartyReader? reader;
    readonly ICharacter?[] places;
    (int Place, ICharacter Hero)[] trainees = [];
    int? wantedPlace;

    public delegate IReadOnlyList<CharacterAssignment>? SavedPartyReader(string partyKeyPrefix, int? partyPresetIndex);

    public PartyDraft(BattleInfo battleInfo, PartyDraftDependencies services, SavedPartyReader? reader = null)
    {
        (Battle, this.services, this.reader) = (battleInfo, services, reader);
        places = new ICharacter?[Math.Clamp(battleInfo.MaxHeroesCount, 0, IPlayer.PARTY_MAX_SIZE)];
        Rules = new(battleInfo.ActiveStartRules);
        Restore();
    }

    public event Action? OnModeChanged;

    public BattleInfo Battle { get; }
    public PartyRules Rules { get; }

    /// All positions that the battle allows, with the selected heroes. Null for empty positions.
    public IReadOnlyList<ICharacter?> Places => places;

    /// The heroes selected for the party, by position.
    public IReadOnlyList<ICharacter> Heroes { get; private set; } = [];
    public ICharacter? SelectedDragon { get; private set; }

    /// The position for the next hero that the player adds to the party. Null if the party is full.
    public int? NextPlace => wantedPlace is { } wanted && places[wanted] is null ? wanted : Array.IndexOf(places, null) is >= 0 and var free ? free : null;

    public bool ShouldAllowDragonSelection => Battle.AreDragonsSupported && services.Unlocks.IsUnlocked(UnlockItemType.Dragons);
    public bool HasPresetPicker => Battle.PartyKeyPreset is not null && Rules.AllowPresets && services.Unlocks.IsUnlocked(UnlockItemType.PartyPresetsPicker);
    public bool IsPartyValid => (Heroes.Count > 0 || Battle.AllowEmptyAssignments) && Rules.ForParty.IsPartyValid(Heroes);
    public bool HasFittingDragon => Player.AllDragons.Any(Rules.Admits);
    public int SelectedPartyPower => PowerCalculationHelper.CalcPartyStrength(Heroes, SelectedDragon);

    /// True if clicks select a dragon instead of heroes.
    public bool IsInDragonSelectionMode
    {
        get;
        private set
        {
            if (field == value) return;
            field = value;
            OnModeChanged?.Invoke();
        }
    }

    IPlayer Player => services.Players.Player;

    public bool IsCharacterSelected(ICharacter character) => character == SelectedDragon || Array.IndexOf(places, character) >= 0;

    /// The hero in training for whom this empty position of the party is kept. Null if there is none.
    public ICharacter? TraineeOf(int index)
        => places.ElementAtOrDefault(index) is null
            ? Array.Find(trainees, trainee => trainee.Place == index && IsTraining(trainee.Hero) && !IsCharacterSelected(trainee.Hero)).Hero : null;

    public bool IsTraining(ICharacter character) => !character.IsDragon && services.Training?.IsLocked(character) == true;

    /// True if the hero may take part, but the party couldn't fulfil its rules with him, for example because the free places are needed for heroes of a
    /// certain class.
    public bool WouldBreakRules(ICharacter character) => !character.IsDragon && Rules.CannotBeMetWith(character, Heroes, places.Length);

    /// True if the character must first leave a building or the arena's defense party before he can join this party.
    public bool IsAssignedElsewhere(ICharacter character) => character.IsLocked(PartyKey);

    /// True if the character must be released from a task or from training before it can be selected.
    public bool IsLocked(ICharacter character) => IsAssignedElsewhere(character) || IsTraining(character);

    /// In the party selection, switches between choosing a dragon (isOn) and choosing heroes. If a dragon is already selected, only switches to dragons with
    /// isForced.
    public void ToggleDragonSelectionMode(bool isOn, bool isForced = false)
    {
        if (ShouldAllowDragonSelection && (!isOn || SelectedDragon is null || isForced)) IsInDragonSelectionMode = isOn;
    }

    /// Switches to selecting a dragon if five heroes are selected, no dragon is, and a suitable one is available.
    public void OfferDragonIfComplete() => ToggleDragonSelectionMode(Heroes.Count == IPlayer.PARTY_MAX_SIZE && HasFittingDragon);

    public void ChoosePlace(int index)
    {
        if (index >= places.Length) return;
        wantedPlace = index;
        IsInDragonSelectionMode = false;
    }

    /// Adds the character to the party, or removes it. False if the party is full or the character can't take part.
    public bool Toggle(ICharacter character)
    {
        if (!IsCharacterSelected(character) && (IsLocked(character) || !Rules.Admits(character))) return false;
        return character.IsDragon ? ToggleDragon(character) : ToggleHero(character);
    }

    /// Removes heroes that the player no longer has from the selected party, and updates the party of the prepared battle.
    public void RemoveMissingSelectedCharacters()
    {
        foreach (var (index, hero) in places.Index())
            if (hero is not null && Player.GetCharacterBySerialId(hero.SerialId) != hero) places[index] = null;
        SendToBattle();
    }

    bool ToggleHero(ICharacter hero)
    {
        IsInDragonSelectionMode = false;
        if (Array.IndexOf(places, hero) is >= 0 and var own) (places[own], wantedPlace) = (null, own);
        else if (NextPlace is { } free) (places[free], wantedPlace) = (hero, null);
        else return false;
        SendToBattle();
        OfferDragonIfComplete();
        return true;
    }

    bool ToggleDragon(ICharacter dragon)
    {
        if (!ShouldAllowDragonSelection) return false;
        SelectedDragon = dragon == SelectedDragon ? null : dragon;
        SendToBattle();
        if (SelectedDragon is null) IsInDragonSelectionMode = true;
        else if (NextPlace is not null) IsInDragonSelectionMode = false;
        return true;
    }

    void SendToBattle()
    {
        foreach (var (index, hero) in places.Index()) hero?.Position = index;
        Heroes = [.. places.OfType<ICharacter>()];
        Battle.localPlayer!.SetParty(Heroes);
        Battle.localPlayer.Dragon = SelectedDragon;
        Battle.PlayerPartyChanged();
    }
}
