/*
 * Puts the heroes of a grown player through random steps and compares the game's state with what
 * the walk itself remembers. Begin loads a grown disk and Open builds the services on it, which
 * Restart closes and builds again from the same disk. Check looks for reported errors, heroes in
 * two places, gear that doesn't match and strangers in the queue, while Restart checks the save
 * and the locks. Steps that need a hero who is busy elsewhere free him with SetFree. The class is
 * also the lock helper of the training grounds, and passes questions on to the current manager.
 */
using Game.Altars;
using Game.Arena;
using Game.Artifacts;
using Game.Battles;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Characters;
using Game.Empire;
using Game.Empire.Structures;
using Game.MultiBattles;
using Game.PartySelection;
using Game.Players;
using Game.Saves;
using Game.Workshops.TrainingGrounds;
using Infrastructure.Diagnostics;
using Tests.Altars;
using Tests.Players;
using Tests.Saves;
using Tests.Years;

namespace Tests.Walks;

/// Trains, assigns, equips and sacrifices heroes in any order.
/// Every hero must be assigned to one place at most, only the player changes his lock, and a restart must not change anything.
sealed class HeroWalk : RandomWalk, ITrainingGroundsLockHelper
{
    /// Most steps use the last heroes that were recruited, so that they conflict with each other.
    const int Few = 6;

    static readonly int[] ages = [7, 30, 180];

    readonly Witness witness = new();
    /// <summary>
    /// Kept apart from the game's data, so that a change nobody asked for shows up. They hold
    /// heroes of the current household, which Restart has to exchange for those of the next.
    /// </summary>
    readonly HashSet<ICharacter> locked = [], queued = [];
    IDisposable? hearing;
    FakeDisk disk = null!;
    Household home = null!;
    KingdomSimulation kingdom = null!;
    MultiBattleHeroQueue queue = null!;
    /// <summary>
    /// Null until OpenAltar has run, and again after each Open. Offer and Upgrade do nothing then.
    /// </summary>
    BaseAltarViewModel? altar;

    public override int MaxSteps => 80;

    public override IReadOnlyList<WalkAction> Actions =>
    [
        new("Recruit", 4, random => Welcome(home.Recruit(Any(random).BaseId))),
        new("Lock", 3, random => Lock(Any(random))),
        new("Party", 12, FormParty),
        new("Train", 8, Train),
        new("Queue", 4, Queue),
        new("RestoreQueue", 2, _ => queue.RestoreQueueFromSnapshot(rules: null)),
        new("Altar", 6, OpenAltar),
        new("Offer", 16, Offer),
        new("Upgrade", 6, _ => altar?.PerformCharacterUpgrade()),
        new("Equip", 8, random => Gear.Equip(Any(random), AnyOf([.. Data.artifacts.Values], random))),
        new("TakeOff", 2, random => Gear.UnequipAll(Any(random))),
        new("EquipBest", 3, random => Gear.AutoEquip(Any(random))),
        new("Sell", 3, random => Gear.Sell([.. Data.artifacts.Values.Where(piece => !piece.IsEquipped).Skip(random.Next(5)).Take(3)])),
        new("BuyBack", 2, _ => Gear.BuyBack([.. Artifacts.GetBuyBackableArtifacts().Take(2).Select(sold => sold.artifact!)])),
        new("Wait", 4, random => home.Clock.Now += TimeSpan.FromHours(random.Next(1, 100))),
        new("Restart", 4, _ => Restart()),
    ];

    /// <summary>
    /// These properties ask the household anew each time, because Restart replaces it. A stored
    /// result would belong to the closed one.
    /// </summary>
    Player Player => home.Player;
    PlayerData Data => Player.data;
    IReadOnlyList<ICharacter> Heroes => Player.AllCharacters;
    ITrainingGroundsManager Training => home.Get<ITrainingGroundsManager>();
    IPlayerArtifactsManager Artifacts => home.Get<IPlayerArtifactsManager>();
    ArtifactOperations Gear => home.Get<ArtifactOperations>();

    public override void Begin(Random random)
    {
        // The witness must listen before Open, so that errors during loading are caught, too.
        hearing = BugsnagWrapper.Replace(witness);
        disk = GrownPlayer.Disk(ages[random.Next(ages.Length)]);
        Open();
        // Plenty of goods and gold, so that fewer steps are refused for their price.
        Player.Stock(100);
        Player.AddGold(10_000_000);
        // The grown save may already have locks and a queue, which must not count as changes
        // later.
        locked.UnionWith(Heroes.Where(hero => hero.Data.isSacrificeLocked));
        queued.UnionWith(queue.Heroes);
    }

    public override void Check()
    {
        // Errors that the game only reports would pass unnoticed, so the first one is thrown here.
        if (witness.TakeErrors() is [var error, ..]) throw new InvalidOperationException(error);
        foreach (var hero in Heroes) CheckPlace(hero);
        Ensure(Heroes.Select(hero => hero.SerialId).Distinct().Count() == Heroes.Count, "Two heroes have one number");
        // Compares two sorted lists of pairs of hero and piece: one from the gear of heroes and
        // dragons, one from the pieces that call themselves equipped. A pair that only one side
        // knows makes them differ.
        Ensure(Heroes.Concat(Player.AllDragons).SelectMany(one => one.EquippedArtifacts.Select(piece => (one.SerialId, piece))).Order()
            .SequenceEqual(Data.artifacts.Values.Where(piece => piece.IsEquipped).Select(piece => (piece.characterSerialId, piece.serialId)).Order()), "A hero and his gear don't know of each other");
        // This holds in one direction only: a hero who was sent may have left the queue since.
        Ensure(queue.Heroes.All(queued.Contains), "Somebody waits in the queue whom nobody sent there");
    }

    public override void Dispose()
    {
        Close();
        hearing?.Dispose();
    }

    bool ITrainingGroundsLockHelper.IsLocked(ICharacter character) => Training.IsCharacterTraining(character);
    /// <summary>
    /// The action isn't run, as if the player declined. The walk frees heroes with SetFree instead.
    /// </summary>
    void ITrainingGroundsLockHelper.ShowLockDialog(ICharacter character, Action onAccept) { }
    void ITrainingGroundsLockHelper.RestartCharacterTraining(ICharacter character) => Training.RestartCharacterTraining(character.SerialId);

    static void Ensure(bool isTrue, string fallback)
    {
        if (!isTrue) throw new InvalidOperationException(fallback);
    }

    /// <summary>
    /// The list must not be empty: Next(0) gives 0, and the index then fails.
    /// </summary>
    static T AnyOf<T>(IReadOnlyList<T> all, Random random) => all[random.Next(all.Count)];
    /// <summary>
    /// Takes one of all heroes in 1 of 4 draws, otherwise one of the last 6.
    /// </summary>
    ICharacter Any(Random random) => AnyOf(random.Next(4) == 0 ? Heroes : [.. Heroes.TakeLast(Few)], random);

    void Open()
    {
        // On the right, home is still the old household, whose time is carried on so that a
        // restart doesn't turn the clock back. At the first call there is none, and the time is
        // null.
        home = new(disk, home?.Clock.Now, RealContent.Tables);
        home.Create<ArenaDefenseParty>().Initialize();
        (kingdom = home.Create<KingdomSimulation>()).Initialize();
        queue = home.Create<MultiBattleHeroQueue>(this);
        altar = null;
    }

    void Close()
    {
        // Either may be missing if Begin failed early, since Dispose comes here, too.
        kingdom?.Dispose();
        home?.Dispose();
    }

    /// Closes the game without leaving the altar.
    void Restart()
    {
        home.Saves.Save();
        // Heroes are noted by number before closing, because Open creates new objects for them.
        var (before, locks, waiting) = (Saved(), Numbers(locked), Numbers(queued));
        Close();
        Open();
        Ensure(Saved() == before, "The save holds something else");
        Rename(locked, locks);
        Rename(queued, waiting);
        // The set changes only through the walk's own steps, so this also finds a lock that the
        // game changed long before the restart.
        foreach (var hero in Heroes) Ensure(hero.Data.isSacrificeLocked == locked.Contains(hero), $"A hero is {(locked.Contains(hero) ? "no longer" : "suddenly")} locked");

        // The intersection drops heroes whom the player no longer has, such as those sacrificed.
        HashSet<int> Numbers(IEnumerable<ICharacter> heroes) => [.. heroes.Intersect(Heroes).Select(hero => hero.SerialId)];
        void Rename(HashSet<ICharacter> heroes, HashSet<int> numbers)
        {
            heroes.Clear();
            heroes.UnionWith(Heroes.Where(hero => numbers.Contains(hero.SerialId)));
        }
    }

    /// <summary>
    /// Sums up the state as text for the comparison in Restart. Artifacts are sorted, as the order
    /// of a dictionary means nothing. Heroes, training slots and the queue are not, so their order
    /// must survive a restart as well.
    /// </summary>
    string Saved() => string.Join(' ', [.. Data.characters.Select(hero => $"{hero.serialId}:{hero.baseId}:{hero.level}:{hero.rank}:{hero.worldStatus}"),
        .. Data.artifacts.Values.Select(piece => $"{piece.serialId}:{piece.level}:{piece.characterSerialId}").Order(),
        .. Data.TrainingGroundsData.slots.Select(slot => slot.characterSerialId), .. Data.MultiBattleCharactersQueueSerialIds]);

    void Welcome(ICharacter hero)
    {
        // A hero who arrives locked must not look like one whom the game locked later.
        if (hero.Data.isSacrificeLocked) locked.Add(hero);
    }

    void Lock(ICharacter hero)
    {
        if (hero.Status == CharacterWorldStatus.RuzOriArena || hero.AssignedStructureId is { Length: > 0 }) return;
        hero.ToggleSacrificeLockedState();
        // Asks for the new state instead of assuming that the toggle worked.
        if (hero.IsSacrificeLocked()) locked.Add(hero);
        else locked.Remove(hero);
    }

    /// For a building or the arena's defense.
    void FormParty(Random random)
    {
        // Three houses at most, so that parties often compete for the same places.
        var houses = home.Get<IEmpireManager>().Structures.OfType<IAssignableStructureManager>().Where(house => house.Level > 0).Take(3).ToList();
        var battles = home.Create<BattleInfoCreator>(Unseen.Create<IBattlePreferencesProvider>());
        // One party in 3 defends the arena. The others need at least one house that is built.
        var house = random.Next(3) > 0 ? AnyOf(houses, random) : null;
        var draft = new PartyDraft(house == null ? battles.CreateFauxBattleInfoForPartySelection(PermanentPartyKeys.ARENA_DEFENCE, PermanentPartyKeys.ARENA_DEFENCE, forceDragonsSupport: true)
            : battles.CreateFauxBattleInfoForPartySelection("prdc", PlayerPartyKeyProvider.GetPartyKeyForStructure(house.StructureId),
                house.IsDragonSlotUnlocked, house.AllowedSlots, house.AssignmentRulesPack, allowEmptyAssignments: true), home.Get<PartyDraftDependencies>() with { Training = this });
        for (var count = random.Next(1, 5); count > 0; count--)
        {
            var hero = Any(random);
            if (!draft.Rules.Admits(hero)) continue;
            // Only a newcomer has to leave his old place. A hero who is already selected, perhaps
            // because he was drawn twice, is just deselected by the toggle.
            if (!draft.IsCharacterSelected(hero) && !SetFree(hero, draft.PartyKey)) continue;
            draft.Toggle(hero);
        }
        Tell($"    {draft.PartyKey}: {string.Join(", ", draft.Heroes.Select(hero => hero.SerialId))}");
        // An invalid draft is dropped, but heroes who were set free for it stay free.
        if (draft.IsPartyValid) draft.Persist();
    }

    /// Removes the hero from his current place, as the player can do in a dialog. False for the last defender of the arena.
    bool SetFree(ICharacter hero, string partyKey)
    {
        var remover = home.Get<CharacterAssignmentRemover>();
        // Training ends before the other places are looked at, and isn't resumed if the hero then
        // proves to be the last defender.
        if (Training.IsCharacterTraining(hero)) Training.StopCharacterTraining(hero.SerialId);
        if (!hero.IsLocked(partyKey)) return true;
        if (hero.AssignedStructureId is { Length: > 0 } house) remover.FromStructure(hero, house);
        else if (remover.IsLastDefender(hero)) return false;
        else remover.FromArena(hero);
        return true;
    }

    void Train(Random random)
    {
        // If no slot is open, Next(0) gives slot 0, which the check of its level turns away below.
        // Whether a slot is taken isn't checked, so a hero may be sent to one in use.
        var (hero, slot) = (Any(random), random.Next(Data.TrainingGroundsData.slots.Count(open => open.slotLevel > 0)));
        if (Training.IsCharacterTraining(hero)) Training.StopCharacterTraining(hero.SerialId);
        else if (hero.HasMoreLevels && hero.Status != CharacterWorldStatus.RuzOriArena && hero.AssignedStructureId is not { Length: > 0 } && Training.GetSlotData(slot).slotLevel > 0)
            Training.SetCharacterForSlot(slot, hero.SerialId);
    }

    void Queue(Random random)
    {
        var hero = Any(random);
        if (!MultiBattleHeroQueue.IsCharacterValidForQueue(hero, rules: null) || Training.IsCharacterTraining(hero)) return;
        queue.Toggle(hero);
        // Added even if the toggle took him out, because the set names those who may wait, not
        // those who do.
        queued.Add(hero);
    }

    void OpenAltar(Random random)
    {
        // Clears the target of the previous altar before another one takes its place.
        altar?.SetTargetCharacter(null);
        altar = AnyOf((home.Get<AltarDependencies>() with { Training = this }).CreateAltars(forDragons: false), random);
        altar.SetTargetCharacter(Any(random));
    }

    /// Selects a hero for the sacrifice after removing what prevents it, or deselects him.
    void Offer(Random random)
    {
        // The var pattern always matches and only gives the drawn hero a name. Nothing happens
        // without a target, or if the hero is the target himself.
        if (altar?.TargetCharacter is not { } target || Any(random) is var hero && hero == target) return;
        // Each press names one obstacle, which is removed before the next. A hero who is locked
        // and wears gear needs three: unlock, unequip, select. The limit of 6 ends the loop if an
        // obstacle stays.
        for (var tries = 0; tries < 6; tries++)
            switch (altar.OnCharacterPressed(hero, ignoreFusion: true))
            {
                case SacrificeObstacle.Locked: altar.Unlock(hero); break;
                case SacrificeObstacle.Artifacts: altar.ConfirmUnequip(hero); break;
                case SacrificeObstacle.Training or SacrificeObstacle.Arena or SacrificeObstacle.Structure:
                    // The arena's last defender can't be freed, so the offer ends here.
                    if (!SetFree(hero, partyKey: "")) return;
                    break;
                default: return;
            }
    }

    void CheckPlace(ICharacter hero)
    {
        // Collects the places that the saved parties and training slots give the hero, to compare
        // them with what he says himself.
        var parties = Data.GetSagaProgressData(SagaDifficulty.Normal).keyToSagaMapPartySerialIdsList
            .Where(party => party.Assignments.Any(assignment => assignment.serialId == hero.SerialId)).Select(party => party.Key);
        // Only the arena's defense and the parties of buildings tie a hero to a place. He may be
        // in other parties as well.
        List<string> places =
        [
            .. parties.OfType<string>().Where(key => key == PermanentPartyKeys.ARENA_DEFENCE || PlayerPartyKeyProvider.TryExtractStructureFromPartyKey(key) != null),
            .. Data.TrainingGroundsData.slots.Where(slot => slot.characterSerialId == hero.SerialId).Select(_ => "training"),
        ];
        // Takes the first place that applies, in the order arena, building, training. A second one
        // isn't hidden by this, as it still appears in the collected places.
        var text = hero.Status == CharacterWorldStatus.RuzOriArena ? PermanentPartyKeys.ARENA_DEFENCE
            : hero.AssignedStructureId is { Length: > 0 } house ? PlayerPartyKeyProvider.GetPartyKeyForStructure(house)
            : Training.IsCharacterTraining(hero) ? "training" : null;
        // A hero at home must have no places. One who trains and is also in a building's party has
        // two places against one, and fails.
        Ensure(places.SequenceEqual(text == null ? [] : [text]), $"A hero is at {text ?? "home"}, and expected at {string.Join(" and ", places)}");
    }
}
