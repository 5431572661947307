using Game.Campaign;
using Game.Characters;
using Game.Players;
using Infrastructure.Logging;

namespace Game.PartySelection;

/// The part that loads and saves the party.
partial class PartyDraft
{
    public string PartyKey => PlayerPartyKeyProvider.Combine(Prefix, Battle.PartyKeyPreset);

    string Prefix => Battle.PartyKeyPrefix ?? "";

    bool IsOfStructure => PlayerPartyKeyProvider.TryExtractStructureFromPartyKey(Prefix) is not null;

    public void Persist()
    {
        using var _ = services.Saves.BeginTransaction();
        services.Progress.PersistParty(Prefix, Battle.PartyKeyPreset, Assignments());
        if (ShouldAllowDragonSelection)                           // otherwise the dragon stays selected for the next battle that allows one
        {
            if (SelectedDragon is not null) Player.data.DragonAssignmentPerKey[PartyKey] = new(SelectedDragon.SerialId);
            else Player.data.DragonAssignmentPerKey.Remove(PartyKey);
        }
        SafeInvoker.Run(() => services.Signals.TryFire(new PartyPersistedSignal(PartyKey, Heroes, SelectedDragon)));      // listeners change saved data
    }

    /// Switches to another preset of the party. Unsaved changes are lost.
    public void ChangePreset(int presetIndex)
    {
        using var _ = services.Saves.BeginTransaction();
        Battle.PartyKeyPreset = presetIndex;
        services.Progress.PersistPreferredPartyPreset(Prefix, presetIndex);
        Restore();
        IsInDragonSelectionMode = false;
    }

    /// The heroes of the party with their positions, as they are saved. Heroes in training are included, so that they keep their position unless it was
    /// taken.
    IEnumerable<CharacterAssignment> Assignments()
        => places.Index().Select(place => (Hero: place.Item ?? TraineeOf(place.Index), place.Index))
            .Where(place => place.Hero?.IsLocked(PartyKey) == false).Select(place => new CharacterAssignment(place.Hero!.SerialId, place.Index));

    /// Loads the saved party. Heroes who no longer exist, are busy or aren't allowed in this battle are left out. The others keep their positions if the
    /// battle has them.
    void Restore()
    {
        var saved = (reader is null ? services.Progress.GetAssignmentsForPartyKey(Prefix, Battle.PartyKeyPreset) : reader(Prefix, Battle.PartyKeyPreset)) ?? [];
        List<ICharacter> party = [];
        PartyQuery.SelectPartyByAssignments(Player.AllCharacters, saved, party, Rules.ForHeroes);
        if (Player.AllCharacters.Count <= IPlayer.PARTY_MAX_SIZE && !Player.DidSacrificeAnyCharacter() && !IsOfStructure)
            PartyQuery.AddMissingCharactersToAssignment(Player.AllCharacters, saved, party, Rules.ForHeroes, places.Length);
        trainees = [.. party.Where(IsTraining).Select(hero => (hero.Position, hero))];
        party.RemoveAll(IsLocked);

        Array.Clear(places);
        wantedPlace = null;
        foreach (var displaced in party.FindAll(hero => !TryPlace(hero, hero.Position))) TryPlace(displaced, NextPlace ?? -1);
        SelectedDragon = ShouldAllowDragonSelection && SavedDragon() is { } dragon && Rules.Admits(dragon) && !IsLocked(dragon) ? dragon : null;
        SendToBattle();
    }

    bool TryPlace(ICharacter hero, int index)
    {
        var isFree = index >= 0 && index < places.Length && places[index] is null;
        if (isFree) places[index] = hero;
        return isFree;
    }

    ICharacter? SavedDragon() => Player.data.DragonAssignmentPerKey.TryGetValue(PartyKey, out var saved)
        && Player.GetCharacterBySerialId(saved.serialId) is { IsDragon: true } dragon ? dragon : null;
}
