using Game.Campaign;
using Game.Characters;
using Game.Players;
using Game.Stages;

namespace Game.PartySelection;

/// From the save, and back into it.
partial class PartyDraft
{
    public string PartyKey => PlayerPartyKeyProvider.Combine(Prefix, Battle.PartyKeyPreset);

    string Prefix => Battle.PartyKeyPrefix ?? "";

    /// Whoever fights off raiders at a tower stands guard there later, unless he is tied elsewhere. But first he fights.
    bool IsRaid => Battle.StageData is TowerAttackStageData;
    bool IsForWork => Battle.StageData is null && PlayerPartyKeyProvider.TryExtractStructureFromPartyKey(Prefix) is not null;

    public void Persist()
    {
        using var _ = services.Saves.BeginTransaction();
        services.Progress.PersistParty(Prefix, Battle.PartyKeyPreset, Assignments());
        if (ShouldAllowDragonSelection)                           // else it waits for the next battle that has room for it
        {
            if (SelectedDragon?.IsLocked(PartyKey) == true) Player.data.DragonAssignmentPerKey.Remove(PartyKey);
            else Player.data.DragonAssignmentPerKey[PartyKey] = SelectedDragon is null ? DragonAssignment.None : new(SelectedDragon.SerialId);
        }
        services.Signals.TryFire(new PartyPersistedSignal(PartyKey, Heroes, SelectedDragon));
    }

    /// What was chosen so far is dropped, unless it has been saved.
    public void ChangePreset(int presetIndex)
    {
        using var _ = services.Saves.BeginTransaction();
        Battle.PartyKeyPreset = presetIndex;
        services.Progress.PersistPreferredPartyPreset(Prefix, presetIndex);
        Restore();
        IsInDragonSelectionMode = false;
    }

    IEnumerable<CharacterAssignment> Assignments()
        => places.Index().Where(place => place.Item?.IsLocked(PartyKey) == false).Select(place => new CharacterAssignment(place.Item!.SerialId, place.Index));

    /// Who is gone, busy or forbidden here is left out; the others keep their places, as far as this battle has them.
    void Restore()
    {
        var saved = (reader is null ? services.Progress.GetAssignmentsForPartyKey(Prefix, Battle.PartyKeyPreset) : reader(Prefix, Battle.PartyKeyPreset)) ?? [];
        var isNewPlace = saved.Count == 0 && Prefix != PlayerPartyKeyProvider.TOWERS_ARENA_DEFENSE_PARTY_TYPE_KEY && Battle.PartyKeyPreset is null or 0;
        var fighters = isNewPlace || IsRaid ? PartyOfTheCampaign() : [];
        if (!IsForWork && PowerOf(fighters) > PowerOf(saved)) saved = fighters;
        List<ICharacter> party = [];
        PartyQuery.SelectPartyByAssignments(Player.AllCharacters, saved, party, Rules.ForHeroes);
        if (Player.AllCharacters.Count <= IPlayer.PARTY_MAX_SIZE && !Player.DidSacrificeAnyCharacter() && !IsForWork)
            PartyQuery.AddMissingCharactersToAssignment(services.Progress.GetNewcomers(PartyKey), saved, party, Rules.ForHeroes, places.Length);
        party.RemoveAll(IsLocked);

        Array.Clear(places);
        wantedPlace = null;
        var displaced = party.FindAll(hero => !TryPlace(hero, hero.Position));
        List<ICharacter> others = fighters.Count == 0 ? [] : Player.AllCharacters.SortByPower().FindAll(hero =>
            !hero.IsDragon && !party.Contains(hero) && Rules.Admits(hero) && !IsLocked(hero) && !(IsForWork && fighters.Exists(place => place.serialId == hero.SerialId)));
        foreach (var hero in displaced.Concat(others)) TryPlace(hero, NextPlace ?? -1);
        foreach (var rule in Rules.ForParty) CallWhoHelps(rule, others);
        SelectedDragon = ShouldAllowDragonSelection ? SavedDragon() : null;
        SendToBattle();
    }

    /// Where nobody has stood yet the heroes of the latest land come along, and the strongest others for those who may not. So they do against
    /// raiders who are too much for the guards.
    /// A building gets none but these others: who works can't defend the arena.
    List<CharacterAssignment> PartyOfTheCampaign() => services.Progress.GetAssignmentsForPartyKeyPrefix(
        services.Progress.GetPartyKeyForLand(services.Progress.GetCurrentEpisodeNumber(EpisodeType.Story, SagaDifficulty.Normal)));

    /// Of those who may come.
    int PowerOf(IEnumerable<CharacterAssignment> party) => party.Select(place => Player.GetCharacterBySerialId(place.serialId)).OfType<ICharacter>()
        .Where(hero => Rules.Admits(hero) && !IsLocked(hero)).Sum(hero => hero.Power);

    /// The weakest who don't help to keep a rule make way for the strongest who do, until it is kept.
    void CallWhoHelps(PartyBattleRule rule, List<ICharacter> others)
    {
        bool Helps(ICharacter hero) => rule.Rules!.DoesCharacterSatisfy(hero) == (rule.Type == PartyRuleType.AtLeast);
        var leaving = places.OfType<ICharacter>().Where(hero => !Helps(hero)).OrderBy(hero => hero.Power).ToList();
        var coming = others.FindAll(hero => Helps(hero) && !places.Contains(hero));
        foreach (var (old, next) in leaving.Zip(coming))
            if (!rule.IsPartyValid([.. places.OfType<ICharacter>()])) places[Array.IndexOf(places, old)] = next;
    }

    bool TryPlace(ICharacter hero, int place)
    {
        var isFree = place >= 0 && place < places.Length && places[place] is null;
        if (isFree) places[place] = hero;
        return isFree;
    }

    /// The strongest comes along where none was chosen yet, or the chosen one can't.
    ICharacter? SavedDragon()
    {
        var isKnown = Player.data.DragonAssignmentPerKey.TryGetValue(PartyKey, out var saved);
        if (isKnown && Player.GetCharacterBySerialId(saved.serialId) is { IsDragon: true } dragon && MayCome(dragon)) return dragon;
        var isWanted = Array.Exists(places, hero => hero is not null) && !(isKnown && saved == DragonAssignment.None);
        return isWanted ? Player.AllDragons.SortByPower().Find(MayCome) : null;

        bool MayCome(ICharacter dragon) => Rules.Admits(dragon) && !IsLocked(dragon);
    }
}
