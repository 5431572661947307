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

/// A simulated player who plays day by day, without cheats. His actions are the subclasses of Habit.
sealed class Lord : IDisposable
{
    static readonly Dictionary<ObjectRarity, int> rarities = ObjectRarityExtension.OBJECT_RARITY_ORDER.Index().ToDictionary(place => place.Item, place => place.Index);
    const int MostLearners = 2;
    const double ShareOfABeginner = .6;

    static readonly DateTime firstDay = new(2026, 5, 4);
    public static IReadOnlyList<Habit> Habits { get; } = [.. typeof(Habit).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Habit)))
        .Select(type => (Habit)Activator.CreateInstance(type)!).OrderBy(habit => habit.Order).ThenBy(habit => habit.GetType().Name, StringComparer.Ordinal)];

    /// <param name="kept">The folder with a stored player of this style, who continues.</param>
    /// <param name="grown">Alternatively, the disk with the save of a grown player.</param>
    public Lord(PlayStyle style, int seed = 1, int day = 0, string? kept = null, FakeDisk? grown = null)
    {
        (Style, Day) = (style, day);
        Manor = new(seed + day, TimeOf(style.Visits[0]), Witness, kept, grown);
    }

    readonly List<string> faults = [];
    readonly List<Standing> evenings = [];

    /// The amount of each good before the first report.
    readonly Dictionary<string, long> currencyPanel = [];

    IReadOnlyList<ICharacter>? strongest;

    /// The failures of the last day.
    public IReadOnlyList<string> Faults => faults;

    public PlayStyle Style { get; }

    /// Called at the beginning of each battle.
    public Action<BattleInfo>? Watch { get; init; }
    public Witness Witness { get; } = new();
    public Manor Manor { get; }
    public Player Player => Manor.Player;
    public PlayerData Data => Manor.Data;
    public int Day { get; private set; }

    public int WinsPerVisit => Style.WinsADay / Style.Visits.Count;
    public int Battles { get; private set; }

    /// For the castle. Heroes, dragons, workshops and the shop have to wait.
    public bool IsSavingGold { get; set; }

    /// The player's progress on the last evening.
    public Standing? Standing { get; private set; }

    /// How much of each kind of item the player has got so far, and how much is left.
    public IReadOnlyDictionary<string, (long Come, long Left)> Stock =>
        Held().ToDictionary(good => good.Key, good => (Witness.Goods.Where(entry => entry.Key.Good == good.Key && !entry.Key.IsSpent).Sum(entry => entry.Value), good.Value));

    /// The open quests of the current mini events.
    public IReadOnlyList<SideQuest> Wishes => [.. Get<IMiniEventsManager>().ActiveEventsViewModels
        .SelectMany(running => Get<IPlayerSideQuestManager>().GetActiveSideQuests(running.Type, [])).Where(quest => quest.status == QuestStatus.InProgress)];

    public IPlayerEnergyManager Energy => Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE);

    /// The best party for hard battles: one hero of each category of roles, then the strongest others. Calculated once per habit, and after changes of the
    /// army.
    public IReadOnlyList<ICharacter> Strongest
    {
        get
        {
            var roster = Player.AllCharacters.Select(hero => hero.SerialId).ToHashSet();
            if (strongest == null || !roster.SetEquals(strongest.Select(hero => hero.SerialId))) strongest = Line(Player.AllCharacters);
            return strongest;
        }
    }

    /// If the next stage of the campaign has rules for participants, the heroes who fulfil them, the strongest first.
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

    /// The best five of them to upgrade.
    public IReadOnlyList<ICharacter> Locals
    {
        get
        {
            var people = People.OrderByDescending(RarityOf).ToList();
            return [.. people.DistinctBy(hero => hero.Role.ToCategory()).Union(people).Take(IPlayer.PARTY_MAX_SIZE)];
        }
    }

    /// The heroes to upgrade: those for the next stage, one with a higher rarity than one of the best five, and the best five.
    public IReadOnlyList<ICharacter> Pupils => [.. Locals.Concat(ApprenticeOf(Strongest) is { } apprentice ? [apprentice] : []).Concat(Strongest.Take(IPlayer.PARTY_MAX_SIZE)).Distinct()];

    /// The party for easy battles, in which up to two weaker heroes gain experience.
    public IEnumerable<ICharacter> Teachers
    {
        get
        {
            var learners = Pupils.Except(Strongest.Take(IPlayer.PARTY_MAX_SIZE)).Where(hero => hero.HasMoreLevels).OrderBy(hero => hero.Level).Take(MostLearners).ToList();
            return learners.Count == 0 ? Strongest : [.. Strongest.Take(IPlayer.PARTY_MAX_SIZE - learners.Count), .. learners];
        }
    }

    /// True if these goods contain souls for a hero who needs them for his next rank.
    public bool IsMissing(IEnumerable<PlayerReward> goods) => goods.Where(reward => reward is { IsItem: true, itemType: PurchaseableItemTypes.HeroSoul })
        .Any(souls => Pupils.Any(hero => !hero.HasMoreLevels && hero.Rank == ConsumableItemSystem.RankForHeroSoulItemId(souls.itemId)));

    public bool HasHadCastleFor(int days) => evenings.Count >= days && evenings[^days].Castle == Data.EmpireData.GetCastleLevel();

    public static int RarityOf(ICharacter hero) => rarities[hero.Rarity];

    public T Get<T>() where T : class => Manor.Get<T>();
    public bool IsOpen(UnlockItemType feature) => Get<IUnlockConditionsManager>().IsUnlocked(feature);

    /// Simulates a day with all its visits.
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

    /// Heroes who are much weaker than the others aren't used, even if their category of roles is missing.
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

    /// For a player who continues.
    void OpenPurse()
    {
        foreach (var (rewardName, balance) in Coins) currencyPanel[rewardName] = balance - Witness.Balance(rewardName);
    }

    /// A failing habit is reported, and the day goes on. The game doesn't report where some goods come from, so changes are attributed to the habit.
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

    /// Records the progress in the evening, before the game is closed.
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

    /// Simulates a battle with the strongest heroes who are allowed, on auto or by hand. Null if it can't begin.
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

    /// Uses energy refills once there is hardly any energy left.
    public bool TryRefill()
    {
        var isFull = false;
        if (Energy.EnergyRemaining < Energy.EnergyCap / 4) Manor.Do(() => isFull = Get<IGetMoreEnergyHelper>().TryUseRefill(Energy));
        return isFull;
    }

    /// Removes heroes from other tasks, as far as this party requires it.
    public void SetFree(IEnumerable<ICharacter> heroes, string partyKey)
    {
        var assignmentRemover = Get<CharacterAssignmentRemover>();
        foreach (var hero in heroes.Where(hero => hero.IsLocked(partyKey)).ToList())
            if (hero.AssignedStructureId is { Length: > 0 } house) assignmentRemover.FromStructure(hero, house);
            else if (!assignmentRemover.IsLastDefender(hero)) assignmentRemover.FromArena(hero);
    }

    public bool ChooseParty(BattleInfo battle, IEnumerable<ICharacter> heroes)
    {
        var draft = new PartyDraft(battle, Get<PartyDraftDependencies>());
        foreach (var former in draft.Heroes.ToList()) draft.Toggle(former);
        var able = heroes.Where(hero => draft.Rules.Admits(hero) && !draft.IsLocked(hero)).ToList();
        // Heroes required by the rules come first.
        foreach (var hero in draft.Rules.ForParty.Where(rule => rule.Type == PartyRuleType.AtLeast).SelectMany(rule => able.Where(rule.Rules!.DoesCharacterSatisfy).Take(rule.RequiredCount)).Union(able))
            if (draft.NextPlace != null) draft.Toggle(hero);
        if (draft.ShouldAllowDragonSelection && Player.AllDragons.Where(dragon => draft.Rules.Admits(dragon)).MaxBy(dragon => dragon.Power) is { } best && draft.SelectedDragon != best) draft.Toggle(best);
        if (!draft.IsPartyValid) return false;
        draft.Persist();
        return true;
    }

    public void Dispose() => Manor.Dispose();
}
