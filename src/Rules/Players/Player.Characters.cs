/*
 * Keeps heroes in allCharacters and dragons in allDragons, with CharactersLookupService holding
 * the same characters, so additions and removals must reach both. CreateCharacters fills them from
 * the save; AddCharacterToPlayer and AddCharacterToReserves bring in newcomers, and
 * RemoveCharacterFromPlayer takes characters out. Each public path that changes the lists then
 * calls UpdateCharactersData before announcing the new amount to listeners, except that
 * AddNewCharacter raises its events before that call.
 */
using Game.Characters;
using Game.Characters.Definitions;
using Game.StaticData;
using Infrastructure.Logging;

namespace Game.Players;

/// The part that manages the player's characters. Its lists are used while the game runs, and copied to the saved data after each change.
public partial class Player
{
    readonly List<ICharacter> allCharacters = [];
    readonly List<ICharacter> allDragons = [];
    /// <summary>
    /// Saved records whose definitions are not supported. They never become characters, but
    /// NextCharacterId counts their serial numbers, so that no newcomer gets the same one.
    /// </summary>
    List<CharacterData> unknownHeroes = [], unknownDragons = [];
    /// <summary>
    /// Zero means that numbers come from NextCharacterId; any other value is the next number in the
    /// separate range.
    /// </summary>
    int nextRecruitSerialId;
    int highestReservesPosition;

    public event Action? onPlayerCharactersAmountChanged;
    public event Action? onShouldShowUpgradableChanged;
    public event Action? OnPlayerCharacterHealthChanged;
    public event Action<ICharacter>? OnCharacterLevelUp;
    public event Action<ICharacter>? OnCharacterRankUp;
    public event Action<ICharacter>? OnCharacterAscended;
    public event Action<ICharacter, bool>? OnCharacterJoinedPlayer;
    public event Action<ICharacter>? OnCharacterRemovedFromPlayer;
    public event Action<ICharacter>? OnDragonJoinedPlayer;

    public IReadOnlyList<ICharacter> AllCharacters => allCharacters;
    public IReadOnlyList<ICharacter> AllDragons => allDragons;
    public PlayerCharactersLookupService CharactersLookupService { get; } = new();

    /// The next free serial number for a new character. Also skips the numbers in saved parties, since the new character would otherwise take the place of
    /// one that the player no longer owns.
    public int NextCharacterId =>
        allCharacters.Concat(allDragons).Select(character => character.Data).Concat(unknownHeroes).Concat(unknownDragons).Select(record => record.serialId)
            .Concat(SerialIdsInSavedParties).DefaultIfEmpty().Max() + 1;

    /// <summary>
    /// Numbers that saved parties and dragon assignments still refer to. With characters 3 and 8
    /// and a saved party naming 12, NextCharacterId is 13. With no numbers at all, DefaultIfEmpty
    /// supplies 0 and the first character gets 1.
    /// </summary>
    IEnumerable<int> SerialIdsInSavedParties =>
        data.sagaProgressDatas.SelectMany(campaign => campaign.keyToSagaMapPartySerialIdsList)
            .SelectMany(party => party.Assignments).Select(assignment => assignment.serialId)
            .Concat(data.DragonAssignmentPerKey.Values.Select(dragon => dragon.serialId));

    /// <summary>
    /// Adds a character, or gives one that is already owned a new place. A position of -1 means no
    /// preference. Returns false if the character did not join, which includes a duplicate dragon
    /// that was turned into shards.
    /// </summary>
    public bool AddCharacterToPlayer(ICharacter character, int position = -1, bool muteEvent = false, bool forceToReserves = false)
    {
        if (character.BaseData is not { IsSupported: true, type: CharacterTypes.CharacterTypeHero or CharacterTypes.CharacterTypeDragon })
        {
            VududuzLogger.LogError("Tried to add an unsupported character");
            return false;
        }
        if (character.IsDragon && this.HasCharacterInArmy(character.BaseId))
        {
            services.Shards.AddRecruitReplacementShards(character.BaseId);
            return false;
        }
        // Compares the objects, not just the numbers: a newcomer may carry a serial number that
        // another character already has, and it must still be registered under a number of its
        // own.
        if (this.GetCharacterBySerialId(character.SerialId) != character) AddNewCharacter(character, muteEvent);

        var freePositions = this.GetEmptyPositionsParty().ToList();
        // A requested position that is taken leads to the reserves, not to another slot. With
        // slots 2 and 4 free, asking for 3 means reserves and asking for 4 gives 4. Without a
        // request, the character keeps its own position if that is free, and otherwise gets 2.
        if (forceToReserves || freePositions.Count == 0 || (position != -1 && !freePositions.Contains(position))) character.SetInReservesStatus();
        else
        {
            character.Status = CharacterWorldStatus.Party;
            if (position != -1) character.Position = position;
            if (!freePositions.Contains(character.Position)) character.Position = freePositions[0];
        }
        UpdateCharactersData();
        AddKnownCharacter(character, level: 1, isOwned: true);
        if (IsLocal) services.Analytics.RefreshArmySizeProperty(this);
        return true;
    }

    /// <summary>
    /// Puts a hero straight into the reserves. Unlike AddCharacterToPlayer, it adds no page to the
    /// book and doesn't raise OnCharacterJoinedPlayer.
    /// </summary>
    public void AddCharacterToReserves(ICharacter character)
    {
        if (character.IsDragon)
        {
            VududuzLogger.LogReportedError("Dragons should not be added to reserves");
            return;
        }
        var isNew = this.GetCharacterBySerialId(character.SerialId) != character;
        if (isNew)
        {
            // Finds the lowest free position. The range has one number more than there are heroes,
            // so one is always left: with 0, 1 and 3 taken, it is 2. AddNewCharacter instead
            // continues after the highest position.
            character.ReservesPosition = Enumerable.Range(0, allCharacters.Count + 1).Except(allCharacters.Select(hero => hero.ReservesPosition)).First();
            (character.Data.serialId, character.Player) = (NextSerialId(), this);
            Register(character);
            ListenToUpgrades(character);
        }
        character.SetInReservesStatus();
        UpdateCharactersData();
        if (isNew) Notify(onPlayerCharactersAmountChanged);
    }

    public void RemoveCharacterFromPlayer(ICharacter character, bool force = false, bool shouldMarkAsSacrificed = false, bool shouldDeleteArtifacts = false)
    {
        // `force` skips the sacrifice check but can't remove the last hero. Neither condition
        // applies to dragons.
        if (!character.IsDragon && (allCharacters.Count == 1 || !force && !this.CanSacrificeHero(character).isAllowed))
        {
            VududuzLogger.LogError("Tried to dismiss a hero but we didn't want to allow it");
            return;
        }
        // The numbers are copied first, so that deleting or unequipping may change the character's
        // own list during the loop.
        foreach (var serialId in character.EquippedArtifacts.Reverse().ToList())
            if (shouldDeleteArtifacts) services.Artifacts.DeletePlayerArtifact(serialId);
            else if (services.Artifacts.GetArtifact(serialId) is { } artifact) services.Artifacts.UnEquipArtifact(character, artifact);
        if (shouldMarkAsSacrificed && !character.IsDragon)
            data.baseIdToCountSacrificed[character.BaseId] = data.baseIdToCountSacrificed.GetValueOrDefault(character.BaseId) + 1;

        (character.IsDragon ? allDragons : allCharacters).Remove(character);
        CharactersLookupService.Remove(character);
        UpdateCharactersData();
        // The rest concerns heroes only, so removing a dragon raises none of the events below.
        if (character.IsDragon) return;

        services.RecentCharacters.RemoveCharacter(character);
        data.MultiBattleCharactersQueueSerialIds.Remove(character.SerialId);
        // Empties the training slot, so that it doesn't keep pointing to a hero who is gone.
        if (data.TrainingGroundsData.SlotOf(character) is { } slot) (slot.characterSerialId, slot.startTime) = (0, 0);
        Notify(onPlayerCharactersAmountChanged);
        services.Missions.UpdateCurrentQueryMissionIfApplicable();
        if (IsLocal) services.Analytics.RefreshArmySizeProperty(this);
        // Comes last, so that listeners find the hero gone from the lists, the queue and the
        // training slot.
        Notify(OnCharacterRemovedFromPlayer, listener => listener(character));
    }

    /// <summary>
    /// Gives experience by serial number. Characters that are missing or at their highest level are
    /// skipped, and their share is not passed to others. The aggregation stays open until the
    /// method ends, so it spans all the characters.
    /// </summary>
    public void SpreadExperience(IReadOnlyDictionary<int, int> experience)
    {
        using var _ = services.LiveEvents.BeginAggregation("spread-xp");
        foreach (var (serialId, amount) in experience)
        {
            if (this.GetCharacterBySerialId(serialId) is not { HasMoreLevels: true } character) continue;
            var before = character.Level;
            character.GainExperience(amount, ExperienceSource.SpreadingToParty);
            services.LiveEvents.NotifyRankUpOrLevelUpActions(true, before, character.Level, character.Rank, "StageLevelUp");
        }
        services.Missions.NotifyQueryMissions();
    }

    public void ForceReloadFromSavedData()
    {
        // CreateCharacters only adds, so without clearing the lists and the lookup each character
        // would appear twice.
        allCharacters.Clear();
        allDragons.Clear();
        CharactersLookupService.Clear();
        CreateCharacters();
        UpdateCharactersData();
        Notify(onPlayerCharactersAmountChanged);
    }

    /// <summary>
    /// The result never falls while this player object exists: if it was 7 and that hero leaves, it
    /// is still 7 even if the highest position is now 4.
    /// </summary>
    public int GetMaxReservesPosition() =>
        highestReservesPosition = Math.Max(highestReservesPosition, allCharacters.Select(hero => hero.ReservesPosition).DefaultIfEmpty().Max());

    void AddNewCharacter(ICharacter character, bool muteEvent)
    {
        // Calculated before Register, so the newcomer's old position doesn't count.
        character.ReservesPosition = allCharacters.Count == 0 ? 0 : allCharacters.Max(hero => hero.ReservesPosition) + 1;
        character.Data.serialId = NextSerialId();
        character.Data.intent = CharacterIntent.Default;
        character.Player = this;
        data.actionsCounter += 100;
        Register(character);
        // Dragons get their own event and no upgrade listeners, just as in CreateCharacters.
        if (character.IsDragon)
        {
            Notify(OnDragonJoinedPlayer, listener => listener(character));
            return;
        }
        ListenToUpgrades(character);
        Notify(OnCharacterJoinedPlayer, listener => listener(character, muteEvent));
        Notify(onPlayerCharactersAmountChanged);
    }

    /// The serial number for a new character. Characters recruited by a temporary player during a battle get their own range of numbers, so that they don't
    /// collide with the original player's characters.
    int NextSerialId() => nextRecruitSerialId != 0 ? nextRecruitSerialId++ : NextCharacterId;

    void Register(ICharacter character)
    {
        (character.IsDragon ? allDragons : allCharacters).Add(character);
        CharactersLookupService.Add(character);
    }

    /// <summary>
    /// Call this once per character, since a second call would make each upgrade notify twice. The
    /// lambdas read the player's events when they run, so listeners that subscribe later are
    /// reached too.
    /// </summary>
    void ListenToUpgrades(ICharacter character)
    {
        character.onLevelUp += _ => NotifyUpgraded(OnCharacterLevelUp, character);
        character.OnRankUp += () => NotifyUpgraded(OnCharacterRankUp, character);
        character.OnAscended += () => NotifyUpgraded(OnCharacterAscended, character);
        character.OnShouldShowUpgradableChanged += () => onShouldShowUpgradableChanged?.Invoke();
        character.OnHealthChanged += () => OnPlayerCharacterHealthChanged?.Invoke();
    }

    /// <summary>
    /// Listeners for the party run before those for the particular upgrade.
    /// </summary>
    void NotifyUpgraded(Action<ICharacter>? listeners, ICharacter character)
    {
        onPartyMembersChanged?.Invoke();
        listeners?.Invoke(character);
    }

    /// Creates the characters from the save. Those from a newer version of the game are kept in the save but not created.
    void CreateCharacters()
    {
        // Both lists are replaced, not extended, so a reload doesn't collect duplicates.
        unknownHeroes = data.characters.FindAll(record => !Definition(record).IsSupported);
        unknownDragons = data.Dragons.FindAll(record => !Definition(record).IsSupported);
        foreach (var record in data.characters.Concat(data.Dragons).Where(record => Definition(record).IsSupported))
            Register(services.Characters.CreateCharacter(record, this));
        allCharacters.ForEach(ListenToUpgrades);

        // Heroes still in the Init state join the party. Positions are updated only if there are
        // any, which leaves a saved arrangement alone otherwise.
        var newcomers = allCharacters.FindAll(hero => hero.Status == CharacterWorldStatus.Init);
        foreach (var hero in newcomers) hero.Status = CharacterWorldStatus.Party;
        UpdatePartyMembers(updatePositions: newcomers.Count > 0);
    }

    static CharacterBaseData Definition(CharacterData record) => DataLoader.GetCharactersBaseDataByID(record.baseId);
}
