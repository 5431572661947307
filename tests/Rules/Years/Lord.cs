using Game.Battles;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Characters;
using Game.Identity;
using Game.LiveEvents;
using Game.Missions;
using Game.PartySelection;
using Game.Players;
using Game.Players.Energy;
using Game.Rewards.Items;
using Game.Saves;
using Game.StaticData.Economy;

namespace Tests.Years;

/// Somebody who plays day by day, as a sensible player would, and is given nothing. What is done in a visit stands in the habits.
sealed class Lord : IDisposable
{
    static readonly Dictionary<ObjectRarity, int> rarities = ObjectRarityExtension.OBJECT_RARITY_ORDER.Index().ToDictionary(place => place.Item, place => place.Index);
    static readonly DateTime firstDay = new(2026, 5, 4);
    static readonly IReadOnlyList<Habit> habits = [.. typeof(Habit).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Habit)))
        .Select(type => (Habit)Activator.CreateInstance(type)!).OrderBy(habit => habit.Order).ThenBy(habit => habit.GetType().Name, StringComparer.Ordinal)];

    public Lord(PlayStyle style, int seed = 1)
    {
        Style = style;
        Manor = new(seed, firstDay.AddHours(style.Visits[0]), Witness);
    }

    readonly List<string> faults = [];
    readonly List<Standing> evenings = [];

    /// What there was of a good before the first report.
    readonly Dictionary<string, long> purse = [];

    IReadOnlyList<ICharacter>? strongest;

    /// Of the last day.
    public IReadOnlyList<string> Faults => faults;

    public PlayStyle Style { get; }
    public Witness Witness { get; } = new();
    public Manor Manor { get; }
    public Player Player => Manor.Player;
    public PlayerData Data => Manor.Data;
    public int Day { get; private set; }

    public int WinsPerVisit => Style.WinsADay / Style.Visits.Count;
    public int Battles { get; private set; }

    /// On the last evening.
    public Standing? Standing { get; private set; }

    /// Of each kind of goods, on the last evening.
    public IReadOnlyDictionary<string, long> Held { get; private set; } = new Dictionary<string, long>();

    public IPlayerEnergyManager Energy => Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE);

    /// Those who win what is hard. They are compared once in each habit, and whenever somebody comes or goes.
    public IReadOnlyList<ICharacter> Strongest
    {
        get
        {
            var roster = Player.AllCharacters.Select(hero => hero.SerialId).ToHashSet();
            if (strongest == null || !roster.SetEquals(strongest.Select(hero => hero.SerialId))) strongest = [.. Player.AllCharacters.OrderByDescending(hero => hero.Power).ThenBy(hero => hero.SerialId)];
            return strongest;
        }
    }

    /// Somebody rarer than one of the five, who has still to grow.
    public ICharacter? Apprentice => ApprenticeOf(Strongest);

    /// For what is won easily: the apprentice learns with the four best.
    public IEnumerable<ICharacter> Teachers => Strongest is var heroes && ApprenticeOf(heroes) is { } apprentice ? [.. heroes.Take(IPlayer.PARTY_MAX_SIZE - 1), apprentice] : heroes;

    public static int RarityOf(ICharacter hero) => rarities[hero.Rarity];

    public T Get<T>() where T : class => Manor.Get<T>();
    public bool IsOpen(UnlockItemType feature) => Get<IUnlockConditionsManager>().IsUnlocked(feature);

    /// One day, from the first visit to the last.
    public void Live()
    {
        Day++;
        faults.Clear();
        Manor.Clock.Now = TimeOf(Style.Visits[0]);
        Manor.Start();
        using (Manor.Enter())
        {
            if (Day == 1) Manor.Run(() => Get<ArenaManager>().ChangePlayerName(Style.Name, shouldIncrementNameChanges: true));
            foreach (var hour in Style.Visits)
            {
                if (TimeOf(hour) > Manor.Clock.Now) Manor.Pass(TimeOf(hour) - Manor.Clock.Now);
                foreach (var habit in habits) Follow(habit);
            }
            Judge();
        }
        faults.AddRange(Manor.Close());
        faults.AddRange(Witness.TakeErrors());
    }

    static ICharacter? ApprenticeOf(IReadOnlyList<ICharacter> strongest)
    {
        var plainest = strongest.Take(IPlayer.PARTY_MAX_SIZE).Select(hero => RarityOf(hero)).DefaultIfEmpty().Min();
        return strongest.Skip(IPlayer.PARTY_MAX_SIZE).Where(hero => RarityOf(hero) > plainest).OrderByDescending(RarityOf).FirstOrDefault();
    }

    DateTime TimeOf(int hour) => firstDay.AddDays(Day - 1).AddHours(hour);

    /// One that fails doesn't end the day.
    void Follow(Habit habit)
    {
        strongest = null;
        try { habit.Visit(this); }
        catch (Exception e) { Witness.Report(habit.GetType().Name, e.ToString()); }
    }

    /// In the evening, before the game is closed.
    void Judge()
    {
        strongest = null;
        Standing = Standing.Of(this);
        evenings.Add(Standing);
        Held = Data.consumableItems.GroupBy(item => $"{item.type}").ToDictionary(kind => kind.Key, kind => kind.Sum(item => (long)item.itemAmount));
        if (Day == 1) purse["Gold"] = Get<GameEconomyDataObject>().newGameGold;
        foreach (var (good, balance) in (IEnumerable<(string, long)>)[("Gold", Player.gold), ("Diamonds", Player.diamonds)])
            if (Witness.Balance(good) + purse.GetValueOrDefault(good) is var expected && expected != balance)
            {
                faults.Add($"the purse doesn't add up: {balance} {good}, and not {expected}");
                purse[good] = balance - Witness.Balance(good);
            }
        if (!HasSomethingToDo) faults.Add("there is nothing to do");
        if (evenings.Count > Style.LongestWall && !Standing.IsFurtherThan(evenings[^(Style.LongestWall + 1)])) faults.Add($"a wall: nothing has moved on for {Style.LongestWall} days");
    }

    bool HasSomethingToDo => Get<IPlayerSideQuestManager>() is var quests && (quests.HasUncompletedDailyQuests || quests.HasUncompletedWeeklyQuests || quests.HasUncompletedMonthlyQuests
        || quests.GetActiveProgressionMission(SideQuestType.ProgressionTemplate) != null || Get<ILiveEventsManager>().AllLiveEvents.Any(running => running.IsLive));

    /// On auto, by the strongest who may come. Null where the battle can't begin.
    public BattleInfo? Fight(BattleRequest request, IEnumerable<ICharacter>? heroes = null)
    {
        BattleInfo? battle = null;
        if (request.didCompleteBefore && Player.BoosterCount(RewardsBoosterType.Booster2X) > 0 && Energy.EnergyRemaining > Energy.EnergyCap / 4) request = request with { rewardBoosterType = RewardsBoosterType.Booster2X };
        Manor.Do(() =>
        {
            battle = Get<IBattleInfoCreator>().CreateBattleInfo(request);
            if (!ChooseParty(battle, heroes ?? Strongest) || !Get<IBattleStarter>().StartBattle(battle)) battle = null;
        });
        if (battle == null) return null;
        Battles++;
        Manor.Clock.Now = Manor.Clock.Now.AddSeconds(30);
        return battle;
    }

    public bool ChooseParty(BattleInfo battle, IEnumerable<ICharacter> heroes)
    {
        var draft = new PartyDraft(battle, Get<PartyServices>());
        foreach (var former in draft.Heroes.ToList()) draft.Toggle(former);
        foreach (var hero in heroes)
            if (draft.NextPlace != null) draft.Toggle(hero);
        if (draft.ShouldAllowDragonSelection && Player.AllDragons.Where(dragon => draft.Rules.Admits(dragon)).MaxBy(dragon => dragon.Power) is { } best && draft.Dragon != best) draft.Toggle(best);
        if (!draft.IsPartyValid) return false;
        draft.Persist();
        return true;
    }

    public void Dispose() => Manor.Dispose();
}
