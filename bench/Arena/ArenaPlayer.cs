/*
 * Drives a simulated player through an arena, evening by evening. Come moves the clock and sets
 * the defence, Rivals and Attack fight with parties of that day, and Pass only lets time go by.
 * PartyOf makes each party from the simulated world's data for the day and leaves its pillars in a
 * field, from where Come and Attack pass them on.
 */
using Game.Arena;
using Game.Battles.Flow;
using Game.Battles.States;
using Game.Characters;
using Game.Cloud;
using Game.Players;
using Game.Players.Statuses;
using Game.StaticData;
using Infrastructure.Chance;
using Infrastructure.Cloud;
using Infrastructure.Wiring;
using Tests.Arena;
using Tests.Players;

/// A regular player who attacks in an arena every evening, each time with a different party that fits his progress.
sealed class ArenaPlayer : IDisposable
{
    const int Classes = 4;

    readonly ArenaDay arena;
    readonly bool isRaids;
    readonly int firstDay;
    readonly DateTime start = new(2026, 1, 8, 20, 0, 0, DateTimeKind.Utc);
    /// <summary>
    /// Counts up for each artifact, so those of several parties never share a number; the first
    /// gets 1001.
    /// </summary>
    int lastSerialId = 1000;
    List<PotentialStatus>? pillars;

    public ArenaPlayer(bool isRaids, int firstDay)
    {
        (this.isRaids, this.firstDay) = (isRaids, firstDay);
        // Online is set by this callback, which receives the household that it needs.
        arena = new(isRaids, online: home => Online = new(home, firstDay), now: start.ToLocalTime());
    }

    public OwnWorld Online { get; private set; } = null!;
    public Household Home => arena.Home;
    public ArenaRules Mode => arena.Mode;

    /// The number of turns of the last attack.
    public int TurnsTaken { get; private set; }
    /// <summary>
    /// Rounded down to whole days, so the minutes that attacks take don't matter: 3 days and 20
    /// minutes are day 3.
    /// </summary>
    public int Day => (int)(Home.Clock.Now.ToUniversalTime() - start).TotalDays;

    ISimulatedPlayersContent World => Home.Get<ISimulatedPlayersContent>();

    public void Dispose()
    {
        arena.Dispose();
        Online.Dispose();
    }

    /// Continues on another evening, with today's party as defenders of the gate or of all towers.
    public void Come(int days = 1)
    {
        // Counts from the start instead of adding to the clock, which brings back the same hour:
        // from day 3 at 20:20 to day 4 at 20:00.
        Home.Clock.Now = start.AddDays(Day + days).ToLocalTime();
        Home.Player.data.artifacts.Clear();
        Wait(Mode.Stats.UpdateStatsFromBackend());
        for (var tower = 0; tower < (isRaids ? Classes : 1); tower++) Defend((CharacterClasses)tower, PartyOf((CharacterClasses)tower));
        // Must follow the parties above, since PartyOf sets the pillars.
        Online.Call("users-characterGlobalStatuses-update", new() { ["globalStatuses"] = BackendJsonSerializer.Write(pillars) });
    }

    /// Reports won battles to the backend until the player has this score.
    public void RaiseTo(int score)
    {
        const int Most = 35;
        // Adds 35 at a time and doesn't go beyond the goal: from 2250 to 2300 it stops at 2285.
        // The score is read again after each step, as the loop would never end without it.
        for (; Mode.Stats.Score + Most <= score; Wait(Mode.Stats.UpdateStatsFromBackend()))
            Online.Call(Mode.FunctionPrefix + Mode.UpdateScoreFunction, new() { ["scoreDelta"] = Most, ["eventId"] = Mode.Manager.CurrentCycleId, ["battleId"] = -1, ["endTime"] = Mode.Stats.Score });
        if (Mode.Manager.CurrentCycleProgress is { } cycle) cycle.trophies = Mode.Stats.Score;
    }

    public void Pass(double days) => Home.Clock.Now += TimeSpan.FromDays(days);

    /// Defends with a single new hero.
    public void DefendWeakly()
    {
        for (var tower = 0; tower < (isRaids ? Classes : 1); tower++)
        {
            // Only the kind of the party's first hero is used; the defender himself is created
            // anew with base values, and fights without a dragon.
            var hero = PartyOf((CharacterClasses)tower).Heroes[0];
            Defend((CharacterClasses)tower, ([Home.Get<ICharacterFactory>().CreateWithBaseInitials(hero.BaseId, Home.Player)], null));
        }
    }

    void Defend(CharacterClasses tower, (IReadOnlyList<ICharacter> Heroes, ICharacter? Dragon) party) => Wait(Mode is MainArenaRules
        ? ((IRuzOriManager)Mode.Manager).SetDefenseParty(party.Heroes, party.Dragon)
        : ((ITowersArenaManager)Mode.Manager).SetDefenseParty(tower, World.TowerLevelAfter(firstDay + Day), party.Heroes, party.Dragon));

    public IReadOnlyList<BattleCardModel> Rivals() => Wait(Mode.Manager.GetPotentialBattles(default)).Value;

    /// Simulates an attack. Tickets are free.
    public ArenaBattleOutcome Attack(BattleCardModel card)
    {
        Home.Clock.Now += TimeSpan.FromMinutes(2);
        var battle = Mode.Battles.CreateBattle(card);
        var (heroes, dragon) = PartyOf(card.partyClass);
        battle.localPlayer!.SetParty(heroes);
        battle.localPlayer.Dragon = dragon;
        // The pillars were set by the PartyOf call above, so they belong to this party.
        battle.localPlayer.AddExternalStatusProvider(GlobalStatusType.PillarsOfPower, new ListStatusesProvider(pillars));
        battle.PlayerPartyChanged();
        arena.Tickets.AddEnergy(1);
        Mode.Battles.BeginBattle(battle);
        battle.localPlayer.HealParty();
        battle.IsQuickBattle = true;
        var fight = new BattleEngineUtils(battle, DataLoader.gamesStaticData.BattleMaps[battle.BattleMap!], new DefaultGameRandom(battle.Seed))
        {
            CharacterFactory = Home.Get<ICharacterFactory>(),
            StartingStatuses = Home.Get<Container>().Get<IReadOnlyList<IStartingStatusSource>>(),
        };
        BattleEngine.SimulateToEnd(fight);
        TurnsTaken = fight.BattleState.TurnsTaken;
        arena.End(battle, battle.result);
        return Wait(Mode.Battles.EndBattle(battle));
    }

    /// <summary>
    /// Throws instead of blocking when a task is still running, so a call that really has to wait
    /// is noticed. A failed task throws its own exception.
    /// </summary>
    public static T Wait<T>(Task<T> task) => task.IsCompleted ? task.GetAwaiter().GetResult() : throw new InvalidOperationException("The world answers at once.");
    static void Wait(Task task) => task.GetAwaiter().GetResult();

    /// Creates a party for today, whose artifacts are in the player's inventory.
    (IReadOnlyList<ICharacter> Heroes, ICharacter? Dragon) PartyOf(CharacterClasses characterClass)
    {
        var sent = BackendJsonSerializer.Read<TowersArenaCharacterPartyDto>(World.PartyOf(firstDay + Day, firstDay + Day, new(ClassId: isRaids ? (int)characterClass : null)), isAdvanced: true)!;
        foreach (var artifact in sent.artifacts!)
        {
            var wearer = sent.characters!.First(hero => hero.extendedCharacter!.serialId == artifact.characterSerialId).extendedCharacter!;
            // The new number takes the old one's place in the wearer's list. This must happen
            // before serialId changes, because IndexOf looks for the old number. An artifact
            // without a wearer, or missing from his list, makes this throw.
            wearer.equippedArtifacts![wearer.equippedArtifacts.IndexOf(artifact.serialId)] = ++lastSerialId;
            Home.Player.data.artifacts[artifact.serialId = lastSerialId] = artifact;
        }
        pillars = sent.globalStatuses;
        var characters = Home.Get<ICharacterFactory>();
        // Follows the loop, so that the artifacts the heroes wear are already in the inventory.
        var heroes = sent.characters!.ConvertAll(hero => characters.CreateCharacter(hero.extendedCharacter!, Home.Player));
        foreach (var (index, hero) in heroes.Index()) hero.Position = index;
        return (heroes, sent.dragon?.extendedCharacter is { } dragon ? characters.CreateCharacter(dragon, Home.Player) : null);
    }
}
