using Game.Battles;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Campaign.Locating;
using Game.Characters;
using Game.Identity;
using Game.LiveEvents;
using Game.MiniEvents;
using Game.Missions;
using Game.PartySelection;
using Game.Players;
using Game.Players.Energy;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Saves;
using Game.Shell.Start;
using Game.Stages;
using Game.StaticData.Economy;
using Tests.Saves;

namespace Tests.Years;

/// Somebody who plays day by day, as a sensible player would, and is given nothing. What is done in a visit stands in the habits.
sealed class Lord : IDisposable
{
    static readonly Dictionary<ObjectRarity, int> rarities = ObjectRarityExtension.OBJECT_RARITY_ORDER.Index().ToDictionary(place => place.Item, place => place.Index);
    const int MostLearners = 2;
    const double ShareOfABeginner = .6;

    static readonly DateTime firstDay = new(2026, 5, 4);
    public static IReadOnlyList<Habit> Habits { get; } = [.. typeof(Habit).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Habit)))
        .Select(type => (Habit)Activator.CreateInstance(type)!).OrderBy(habit => habit.Order).ThenBy(habit => habit.GetType().Name, StringComparer.Ordinal)];

    /// <param name="kept">Where somebody of this style was kept on the evening of that day, who now goes on.</param>
    /// <param name="grown">Alternatively, the disk with the save of a grown player.</param>
    public Lord(PlayStyle style, int seed = 1, int day = 0, string? kept = null, FakeDisk? grown = null)
    {
        (Style, Day) = (style, day);
        Manor = new(seed + day, TimeOf(style.Visits[0]), Witness, kept, grown);
    }

    readonly List<string> faults = [];
    readonly List<Standing> evenings = [];

    /// What there was of a good before the first report.
    readonly Dictionary<string, long> currencyPanel = [];

    IReadOnlyList<ICharacter>? strongest;

    /// Of the last day.
    public IReadOnlyList<string> Faults => faults;

    public PlayStyle Style { get; }

    /// Is shown every battle when it begins.
    public Action<BattleInfo>? Watch { get; init; }
    public Witness Witness { get; } = new();
    public Manor Manor { get; }
    public Player Player => Manor.Player;
    public PlayerData Data => Manor.Data;
    public int Day { get; private set; }

    public int WinsPerVisit => Style.WinsADay / Style.Visits.Count;
    public int Battles { get; private set; }

    /// For the castle: heroes, dragons, workshops and the shop must wait.
    public bool IsSavingGold { get; set; }

    /// On the last evening.
    public Standing? Standing { get; private set; }

    /// What has come of each kind of goods until now, and what is left of it.
    public IReadOnlyDictionary<string, (long Come, long Left)> Stock =>
        Held().ToDictionary(good => good.Key, good => (Witness.Goods.Where(entry => entry.Key.Good == good.Key && !entry.Key.IsSpent).Sum(entry => entry.Value), good.Value));

    /// What the running mini events still ask for.
    public IReadOnlyList<SideQuest> Wishes => [.. Get<IMiniEventsManager>().ActiveEventsViewModels
        .SelectMany(running => Get<IPlayerSideQuestManager>().GetActiveSideQuests(running.Type, [])).Where(quest => quest.status == QuestStatus.InProgress)];

    public IPlayerEnergyManager Energy => Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE);

    /// Those who win what is hard: somebody for each part in a party, then whoever is strongest. They are compared once in each habit, and whenever somebody comes or goes.
    public IReadOnlyList<ICharacter> Strongest
    {
        get
        {
            var roster = Player.AllCharacters.Select(hero => hero.SerialId).ToHashSet();
            if (strongest == null || !roster.SetEquals(strongest.Select(hero => hero.SerialId))) strongest = Line(Player.AllCharacters);
            return strongest;
        }
    }

    /// Where the campaign's next stage lets only its land's own people fight, these, the strongest first.
    public IReadOnlyList<ICharacter> People
    {
        get
        {
            if (Get<IStageLocator>().GetFirstUnlockedAndUncompletedStageId(true) is not { } next
                || Get<IEpisodeMapLookupService>().GetDescriptorByStageId(next.stageId)?.stageObject?.GetStartRules(next.difficulty) is not { } pack) return [];
            var rules = new PartyRules(pack);
            return [.. Strongest.Where(rules.Admits)];
        }
    }

    /// The five of them who can become the best.
    public IReadOnlyList<ICharacter> Locals
    {
        get
        {
            var people = People.OrderByDescending(RarityOf).ToList();
            return [.. people.DistinctBy(hero => hero.Role.ToCategory()).Union(people).Take(IPlayer.PARTY_MAX_SIZE)];
        }
    }

    /// Who is to grow: those for whom the campaign waits, somebody rarer than one of the five best, and these.
    public IReadOnlyList<ICharacter> Pupils => [.. Locals.Concat(ApprenticeOf(Strongest) is { } apprentice ? [apprentice] : []).Concat(Strongest.Take(IPlayer.PARTY_MAX_SIZE)).Distinct()];

    /// For what is won easily: two who lag behind learn with the best.
    public IEnumerable<ICharacter> Teachers
    {
        get
        {
            var learners = Pupils.Except(Strongest.Take(IPlayer.PARTY_MAX_SIZE)).Where(hero => hero.HasMoreLevels).OrderBy(hero => hero.Level).Take(MostLearners).ToList();
            return learners.Count == 0 ? Strongest : [.. Strongest.Take(IPlayer.PARTY_MAX_SIZE - learners.Count), .. learners];
        }
    }

    /// Whether this brings souls for somebody who waits at the end of his rank.
    public bool IsMissing(IEnumerable<PlayerReward> goods) => goods.Where(good => good is { IsItem: true, itemType: PurchaseableItemTypes.HeroSoul })
        .Any(souls => Pupils.Any(hero => !hero.HasMoreLevels && hero.Rank == ConsumableItemSystem.RankForHeroSoulItemId(souls.itemId)));

    public bool HasHadCastleFor(int days) => evenings.Count >= days && evenings[^days].Castle == Data.EmpireData.GetCastleLevel();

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
            if (Day == 1) currencyPanel["Gold"] = Get<GameEconomyDataObject>().newGameGold;
            else if (evenings.Count == 0) OpenPurse();
            if (Day == 1) Manor.Run(() => Get<ArenaManager>().ChangePlayerName(Style.Name, shouldIncrementNameChanges: true));
            foreach (var hour in Style.Visits)
            {
                if (TimeOf(hour) > Manor.Clock.Now) Manor.Pass(TimeOf(hour) - Manor.Clock.Now);
                Get<IPlaySessionsCounter>().Increment();
                foreach (var habit in Habits) Follow(habit);
            }
            Judge();
        }
        faults.AddRange(Manor.Close());
        faults.AddRange(Witness.TakeErrors());
    }

    /// Nobody takes a beginner along for his part alone.
    static IReadOnlyList<ICharacter> Line(IEnumerable<ICharacter> heroes)
    {
        var ranked = heroes.OrderByDescending(hero => hero.Power).ThenBy(hero => hero.SerialId).ToList();
        var enough = ranked.Take(IPlayer.PARTY_MAX_SIZE).Select(hero => hero.Power).LastOrDefault() * ShareOfABeginner;
        var parts = ranked.DistinctBy(hero => hero.Role.ToCategory()).Where(hero => hero.Power >= enough).ToList();
        return [.. parts, .. ranked.Except(parts)];
    }

    static ICharacter? ApprenticeOf(IReadOnlyList<ICharacter> strongest)
    {
        var (party, others) = (strongest.Take(IPlayer.PARTY_MAX_SIZE).ToList(), strongest.Skip(IPlayer.PARTY_MAX_SIZE).ToList());
        var plainest = party.Select(hero => RarityOf(hero)).DefaultIfEmpty().Min();
        return others.Where(hero => party.TrueForAll(one => one.Role.ToCategory() != hero.Role.ToCategory())).OrderByDescending(RarityOf).FirstOrDefault()
            ?? others.Where(hero => RarityOf(hero) > plainest).OrderByDescending(RarityOf).FirstOrDefault();
    }

    (string Good, long Balance)[] Coins => [("Gold", Player.gold), ("Diamonds", Player.diamonds)];

    DateTime TimeOf(int hour) => firstDay.AddDays(Day - 1).AddHours(hour);

    /// Of somebody who goes on.
    void OpenPurse()
    {
        foreach (var (rewardName, balance) in Coins) currencyPanel[rewardName] = balance - Witness.Balance(rewardName);
    }

    /// One that fails doesn't end the day. The game doesn't report of all goods what they go into: here it is told by what was done.
    public void Follow(Habit habit)
    {
        strongest = null;
        var (name, before) = (habit.GetType().Name[..^nameof(Habit).Length], GoodsUnaccountedFor());
        try { habit.Visit(this); }
        catch (Exception e) { Witness.Report(name, e.ToString()); }
        foreach (var (rewardName, amount) in GoodsUnaccountedFor())
            if (amount - before.GetValueOrDefault(rewardName) is var change and not 0) Witness.Count(rewardName, isSpent: change > 0, name, Math.Abs(change));
    }

    Dictionary<string, long> GoodsUnaccountedFor()
    {
        var balances = Witness.Balances();
        return Held().ToDictionary(good => good.Key, good => balances.GetValueOrDefault(good.Key) - good.Value);
    }

    Dictionary<string, long> Held() => Data.consumableItems.GroupBy(item => $"{item.type}").ToDictionary(kind => kind.Key, kind => kind.Sum(item => (long)item.itemAmount));

    /// In the evening, before the game is closed.
    void Judge()
    {
        strongest = null;
        Standing = Standing.Of(this);
        evenings.Add(Standing);
        foreach (var (rewardName, balance) in Coins)
            if (Witness.Balance(rewardName) + currencyPanel.GetValueOrDefault(rewardName) is var expected && expected != balance)
            {
                faults.Add($"the purse doesn't add up: {balance} {rewardName}, and not {expected}");
                currencyPanel[rewardName] = balance - Witness.Balance(rewardName);
            }
        if (!HasSomethingToDo) faults.Add("there is nothing to do");
        if (evenings.Count > Style.LongestWall && !Standing.IsFurtherThan(evenings[^(Style.LongestWall + 1)])) faults.Add($"a wall: nothing has moved on for {Style.LongestWall} days");
    }

    bool HasSomethingToDo => Get<IPlayerSideQuestManager>() is var quests && (quests.HasUncompletedDailyQuests || quests.HasUncompletedWeeklyQuests || quests.HasUncompletedMonthlyQuests
        || quests.GetActiveProgressionMission(SideQuestType.ProgressionTemplate) != null || Get<ILiveEventsManager>().AllLiveEvents.Any(activeEvent => activeEvent.IsLive));

    /// On auto unless it is played by hand, by the strongest who may come. Null where the battle can't begin.
    public BattleInfo? Fight(BattleRequest request, IEnumerable<ICharacter>? heroes = null, bool isByHand = false)
    {
        BattleInfo? battle = null;
        if (request.didCompleteBefore && Player.GetBoosterCount(RewardsBoosterType.Booster2X) > 0 && Energy.EnergyRemaining > Energy.EnergyCap / 4)
            request = request with { rewardBoosterType = RewardsBoosterType.Booster2X };
        Manor.Do(() =>
        {
            battle = Get<IBattleInfoCreator>().CreateBattleInfo(request);
            var battles = (InstantBattles)Get<IBattleOrchestrator>();
            (battles.IsByHand, battles.Watch) = (isByHand, Watch);
            if (!ChooseParty(battle, heroes ?? Strongest) || !Get<IBattleStarter>().StartBattle(battle)) battle = null;
            battles.IsByHand = false;
        });
        if (battle == null) return null;
        Battles++;
        Manor.Clock.Now = Manor.Clock.Now.AddSeconds(30);
        return battle;
    }

    /// With what was given for it, once there is hardly any energy left.
    public bool TryRefill()
    {
        var isFull = false;
        if (Energy.EnergyRemaining < Energy.EnergyCap / 4) Manor.Do(() => isFull = Get<IGetMoreEnergyHelper>().TryUseRefill(Energy));
        return isFull;
    }

    /// Calls them away from where they work or stand guard, as far as this party asks for it.
    public void SetFree(IEnumerable<ICharacter> heroes, string partyKey)
    {
        var release = Get<CharacterAssignmentRemover>();
        foreach (var hero in heroes.Where(hero => hero.IsLocked(partyKey)).ToList())
            if (hero.AssignedStructureId is { Length: > 0 } house) release.FromStructure(hero, house);
            else if (!release.IsLastDefender(hero)) release.FromArena(hero);
    }

    public bool ChooseParty(BattleInfo battle, IEnumerable<ICharacter> heroes)
    {
        var draft = new PartyDraft(battle, Get<PartyDraftDependencies>());
        foreach (var former in draft.Heroes.ToList()) draft.Toggle(former);
        var able = heroes.Where(hero => draft.Rules.Admits(hero) && !draft.IsLocked(hero)).ToList();
        // Those whom the place asks for come first.
        foreach (var hero in draft.Rules.ForParty.Where(rule => rule.Type == PartyRuleType.AtLeast).SelectMany(rule => able.Where(rule.Rules!.DoesCharacterSatisfy).Take(rule.RequiredCount)).Union(able))
            if (draft.NextPlace != null) draft.Toggle(hero);
        if (draft.ShouldAllowDragonSelection && Player.AllDragons.Where(dragon => draft.Rules.Admits(dragon)).MaxBy(dragon => dragon.Power) is { } best && draft.SelectedDragon != best) draft.Toggle(best);
        if (!draft.IsPartyValid) return false;
        draft.Persist();
        return true;
    }

    public void Dispose() => Manor.Dispose();
}
