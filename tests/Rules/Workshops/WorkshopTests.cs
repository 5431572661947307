/*
 * Runs the forge, the recruitment center and the dragon pit through the same short scripts and
 * then compares jobs, gold, diamonds, results and reports. Village.Do carries out one order such
 * as "start 1" or "wait 300", and the properties of Village read the books from the save. Village
 * also plays the server for random seeds and for the record of summons, so orders can silence or
 * delay its answers. A "quit" replaces the household and the workshop, while the server's record
 * and the heard reports live on in Village.
 */
using Game.Artifacts;
using Game.Characters;
using Game.Cloud;
using Game.Empire;
using Game.Players;
using Game.Rewards;
using Game.Summons;
using Game.Summons.Running;
using Game.Summons.Server;
using Game.Workshops;
using Game.Workshops.DragonPit;
using Game.Workshops.Forge;
using Game.Workshops.RecruitCenter;
using Infrastructure.Signals;
using Infrastructure.Values;
using Tests.Analytics;
using Tests.Players;
using Tests.Saves;
using Xunit;
using static Game.Empire.EmpireStructureType;
using static Game.Workshops.WorkshopJobState;
using static Game.Workshops.WorkshopOrderResult;

namespace Tests.Workshops;

public sealed class WorkshopTests
{
    /// All workshops have the same results and costs. Jobs of the forge are paid when their result is determined, the others at once.
    [Theory]
    [InlineData("start 1 | start 1 | start 2 | collect 1", "NothingToDo NothingToDo NothingToDo", Running, 1, 0)]
    [InlineData("start 1 | wait 299 | collect 1", "NothingToDo", Running, 1, 0)]
    [InlineData("start 1 | wait 300 | quit 0 | start 1 | collect 1", "NothingToDo", Idle, 1, 1)]
    [InlineData("start 1 | quit 9999999 | collect 1 | collect 1", "NothingToDo", Idle, 1, 1)]
    [InlineData("start 1 | wait 100 | cancel 1 | start 1 | wait 300 | collect 1", "", Idle, 1, 1)]
    [InlineData("start 1 | wait 240 | skip 1 | skip 1 | collect 1", "", Idle, 1, 1, 1)]
    [InlineData("atonce 1 | quit 0 | collect 1", "", Idle, 1, 1, 5)]
    [InlineData("start 1 | wait -86400 | wait 300 | collect 1", "", Idle, 1, 1)]
    [InlineData("silent | start 1 | wait 300 | collect 1 | answer | start 1 | wait 300 | collect 1", "?", Idle, -1, 1)]
    [InlineData("start 9 | start 2", "NothingToDo NothingToDo", Idle, 0, 0)]
    public void One_job_is_paid_once_and_gives_once(string script, string failures, WorkshopJobState end, int jobsPaid, int results, int diamonds = 0)
    {
        // Each building gets a fresh village, so the same row must hold for all three. The price
        // of haste follows the time left: "atonce" for the whole 300 seconds costs 5 diamonds, a
        // skip with 60 seconds left costs 1, and a second skip adds nothing.
        foreach (var building in new[] { Forge, RecruitmentCenter, DragonPit })
        {
            using var village = new Village(building);
            foreach (var order in script.Split(" | ")) village.Do(order);
            // A "?" leaves the refusals of a row unchecked, as a jobsPaid of -1 does for the gold.
            if (failures != "?") Assert.Equal(failures, string.Join(' ', village.Refusals));
            // The building stands on both sides only so that a failure message names it.
            Assert.Equal((building, end, results, diamonds), (building, village.Workshop.GetActiveStateForLevel(1), village.Results, village.DiamondsSpent));
            // A job of level 1 costs 300 gold. Cancelled jobs don't count, because their gold
            // comes back in full: the row with "cancel 1" starts two jobs and pays for one.
            if (jobsPaid >= 0) Assert.Equal((building, jobsPaid * 300), (building, village.GoldSpent));
        }
    }

    [Fact]
    public void Whoever_hurries_a_craft_that_the_server_then_refuses_gets_his_diamonds_back()
    {
        using var village = new Village(Forge);
        // With "late" the server's answer stays open, so the skip is paid while the craft has no
        // result yet. It costs 5 diamonds for the full 300 seconds.
        foreach (var order in new[] { "late", "start 1", "skip 1" }) village.Do(order);
        Assert.Equal(5, village.DiamondsSpent);
        village.Do("refuse");
        Assert.Equal((0, 0, 0), (village.DiamondsSpent, village.GoldSpent, village.Results));
    }

    [Fact]
    public void Every_job_that_the_house_can_no_longer_do_is_paid_back()
    {
        using var village = new Village(Forge);
        foreach (var order in new[] { "start 1", "shrink", "start 1", "shrink" }) village.Do(order);
        // The gold returns as rewards in letters and not to the purse. So two jobs of 300 show as
        // 600 spent and 600 in letters. The second round proves that a later job is paid back as
        // well.
        Assert.Equal((0, 600, 600), (village.Jobs, village.GoldSpent, village.GoldInLetters));
    }

    [Fact]
    public void A_restart_brings_the_same_guest_and_the_same_gear()
    {
        foreach (var building in new[] { Forge, RecruitmentCenter, DragonPit })
        {
            using var village = new Village(building);
            village.Do("start 1");
            // The result must be settled at the start already. Otherwise the comparison in "quit"
            // would only compare two empty texts.
            Assert.NotEqual("", village.Settled);
            village.Do("quit 400");                               // "quit" also compares the result before and after
            village.Do("collect 1");
            Assert.Equal(1, village.Results);
        }
    }

    /// The signal starts offers for new heroes, so it mustn't be fired earlier.
    [Fact]
    public void Nobody_hears_who_will_come_before_he_is_there()
    {
        using var village = new Village(RecruitmentCenter);
        List<int> welcomed = [];
        village.Get<IProjectContextSignalBus>().Subscribe<SummonPerformedSignal>(signal => welcomed.AddRange(signal.Rewards.Select(reward => reward.itemId)));
        village.Do("start 1");
        // Read before the collection, while the pending reward still names the guest.
        var invitedId = village.Settled;
        village.Do("wait 300");
        Assert.Empty(welcomed);
        village.Do("collect 1");
        Assert.Contains(int.Parse(invitedId), welcomed);
    }

    [Fact]
    public void A_full_army_keeps_the_recruit_waiting_and_the_diamonds_in_the_purse()
    {
        using var village = new Village(RecruitmentCenter);
        village.Do("start 1");
        village.Do("fill");
        village.Do("skip 1");
        village.Do("wait 300");
        village.Do("collect 1");
        // The skip is refused before any diamonds are taken, so the job needs its 300 seconds. The
        // collection is then refused too, and the recruit stays Ready instead of getting lost.
        Assert.Equal(("ArmyIsFull ArmyIsFull", Ready, 0), (string.Join(' ', village.Refusals), village.Workshop.GetActiveStateForLevel(1), village.DiamondsSpent));
    }

    [Theory]
    [InlineData(Forge,
        "ForgeStart ForgeLevel=1 GoldCost=300 IronCost=30 WoodCost=80 SecondsCost=300 IsImmediateDiamondSkip=False",
        "ForgeCraftCanceled ForgeLevel=1 WoodRefunded=80 IronRefunded=30 GoldRefunded=300 ElapsedSeconds=100 RemainingSeconds=200",
        "ForgeStart ForgeLevel=1 GoldCost=300 IronCost=30 WoodCost=80 SecondsCost=300 IsImmediateDiamondSkip=False",
        "ForgeSkipWithDiamonds ForgeLevel=1 OriginalSecondsCost=300 SecondsRemaining=60 DiamondCost=1")]
    [InlineData(RecruitmentCenter,
        "StartTrainHeroInBarracks TrainLevel=1 MaxTrainLevel=1 TrainingTime=300 IsInstantTrain=False",
        "TrainHeroInBarracksCanceled TrainLevel=1 WoodRefunded=80 IronRefunded=30 GoldRefunded=300 ElapsedSeconds=100 RemainingSeconds=200",
        "StartTrainHeroInBarracks TrainLevel=1 MaxTrainLevel=1 TrainingTime=300 IsInstantTrain=False",
        "CollectHeroInBarracks")]
    [InlineData(DragonPit,
        "StartHatchDragonInDragonPit HatchLevel=1 MaxHatchLevel=1 HatchingTime=300 IsInstantHatch=False",
        "HatchDragonInDragonPitCanceled HatchLevel=1 WoodRefunded=80 IronRefunded=30 GoldRefunded=300 ElapsedSeconds=100 RemainingSeconds=200",
        "StartHatchDragonInDragonPit HatchLevel=1 MaxHatchLevel=1 HatchingTime=300 IsInstantHatch=False",
        "CollectDragonInDragonPit")]
    public void Every_step_of_a_job_is_reported(EmpireStructureType building, params string[] events)
    {
        using var village = new Village(building);
        // The numbers in the rows follow from these waits: cancelling after 100 of 300 seconds
        // leaves 200, and skipping after 240 leaves 60 for 1 diamond. The forge reports the skip
        // but not the collection, the other two the collection but not the skip, so each building
        // has four reports.
        foreach (var order in new[] { "start 1", "wait 100", "cancel 1", "start 1", "wait 240", "skip 1", "collect 1" }) village.Do(order);
        Assert.Equal(events.Length, village.Reported.Count);
        // Only the beginning is compared, so a report may carry further values after the listed
        // ones. The count is checked first because Zip silently drops what one side has too many.
        Assert.All(events.Zip(village.Reported), one => Assert.StartsWith(one.First, one.Second));
    }

    [Fact]
    public void A_full_bag_takes_the_gear_all_the_same()
    {
        using var village = new Village(Forge);
        var bag = village.Get<IPlayerArtifactsManager>();
        while (!bag.IsArtifactInventoryFull) bag.AddArtifactToPlayer(bag.CreateNewArtifact(1, ArtifactType.Weapon, 1, 0), default);
        village.Do("start 1");
        village.Do("wait 300");
        village.Do("collect 1");
        // The collection isn't refused as it is for a full army. The gear goes in beyond the
        // limit, and the count ends two above it.
        Assert.Equal(bag.MaxUnequippedArtifactsCount + 2, bag.UnequippedArtifactsCount);
    }

    [Fact]
    public void A_dragon_that_was_won_elsewhere_meanwhile_leaves_its_shards()
    {
        using var village = new Village(DragonPit);
        var (player, dragon) = (village.Get<ILocalPlayerProvider>().LocalPlayer!, RealContent.IdOf("rime"));
        village.Do("start 1");
        // Replaces the random result with a known dragon. This must happen after the start, which
        // creates the pending reward, and before the player gets the same dragon in the next step.
        player.data.DragonPitManagerData.PendingSummonRewardsPerLevel[1].reward = PlayerReward.PlayerRewardHero(dragon);
        player.AddCharacterToPlayer(village.Get<ICharacterFactory>().CreateWithBaseInitials(dragon, player));
        village.Do("wait 300");
        village.Do("collect 1");
        // The player still has one dragon and not two, and the second became shards.
        Assert.Equal((1, true), (player.AllDragons.Count, player.data.ShardsPerCharacterId.GetValueOrDefault(dragon) > 0));
    }

    /// Whatever happens, each existing or collected job must have been paid exactly once, and no other.
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Random_orders_restarts_and_silences_keep_the_books_right(int seed)
    {
        const int Orders = 1700, OrdersARestart = 40;             // 10,200 commands in all workshops and both rows

        var random = new Random(seed);
        // Repeated entries make an order more frequent. "answer" stands twice against one
        // "silent", so the server answers about two thirds of the time.
        string[] orders = ["start 1", "start 1", "start 2", "wait 100", "wait 400", "collect 1", "collect 1", "collect 2", "cancel 1", "skip 1", "atonce 1", "silent", "answer", "answer"];
        foreach (var building in new[] { Forge, RecruitmentCenter, DragonPit })
        {
            using var village = new Village(building);
            for (var i = 0; i < Orders; i++)
            {
                var order = random.Next(OrdersARestart) == 0 ? $"quit {random.Next(500)}" : orders[random.Next(orders.Length)];
                village.Do(order);
                // Names seed and position, so that a failing run can be repeated and stopped at
                // the same order.
                var tomeCount = $"{building}, seed {seed}, order {i}: {order}: {village.Jobs} jobs, {village.Results} results, gold {village.GoldSpent}, diamonds {village.DiamondsSpent}";
                Assert.True(village.Jobs <= 1, tomeCount);
                // Must hold after each single order, not only at the end. With 7 results and one
                // job in the house, for example, 300 * (7 + 1) = 2400 gold must be gone.
                Assert.True((village.GoldSpent, village.DiamondsSpent) == (300 * (village.Results + village.Jobs), village.DiamondsOwed), tomeCount);
            }
            // Guards against a run that keeps its books right only because nearly everything was
            // refused. More than 1700 / 40 = 42 results are needed in each building.
            Assert.True(village.Results > Orders / 40, $"{building}: only {village.Results} results");
        }
    }

    /// A kingdom with one workshop of level 1. Commands also move its clock.
    sealed class Village : IDisposable, IRandomSeedBackendServices, ISummonLedger
    {
        const int Purse = 1_000_000;

        readonly EmpireStructureType building;
        /// <summary>
        /// The server's memory of summons by serial number. It belongs to the village and not to
        /// the household, so it survives a "quit".
        /// </summary>
        readonly Dictionary<int, SummonResultDto> onRecord = [];
        readonly HeardAnalytics heard = new();
        FakeDisk disk = new();
        Household home = null!;
        bool isSilent;
        /// <summary>
        /// Once set, it takes precedence over isSilent for random seeds. It is never cleared, so
        /// requests after "refuse" get the same refusal.
        /// </summary>
        TaskCompletionSource<Result<GetRandomSeedResponseDto>>? late;

        public Village(EmpireStructureType building)
        {
            this.building = building;
            // Has to come first, since House, the player and the saves all belong to the household
            // that it opens. The starting values then share one transaction, which lasts until the
            // constructor ends.
            Open(null);
            using var transaction = home.Saves.BeginTransaction();
            House.level = 1;
            home.Recruit(RealContent.IdOf("pip"));                // a save without heroes isn't written
            home.Player.data.gold = Purse;
            home.Player.data.diamonds = Purse;
            home.Player.AwardProducingResourceSilently(Purse, Purse, 0);
        }

        /// <summary>
        /// Replaced at each "quit", so a test must read it anew and not keep it in a variable.
        /// </summary>
        public Workshop Workshop { get; private set; } = null!;
        public List<string> Refusals { get; } = [];
        public IReadOnlyList<string> Reported => heard.Events;
        public int Results { get; private set; }
        /// <summary>
        /// What is missing from the purse, so refunds to the purse lower it and refunds by letter
        /// don't.
        /// </summary>
        public int GoldSpent => Purse - (int)home.Player.gold;
        public int GoldInLetters => home.Player.data.msgCache.SelectMany(message => message.rewards ?? []).Sum(reward => reward.rewardType == RewardType.gold ? reward.amount : 0);

        /// The diamonds that the executed commands should have cost.
        public int DiamondsOwed { get; private set; }
        public int DiamondsSpent => Purse - (int)home.Player.diamonds;
        /// <summary>
        /// Adds up all three kinds, although only the one workshop of this village gets orders. A
        /// finished job counts until it is collected.
        /// </summary>
        public int Jobs => home.Player.data.ForgeManagerData.ForgeTimePerLevel.Count + home.Player.data.RecruitCenterManagerData.RecruitTimesPerLevel.Count
            + home.Player.data.DragonPitManagerData.HatchTimesPerLevel.Count;

        /// The result of the job, as far as it is determined.
        public string Settled => building switch
        {
            Forge when home.Player.data.ForgeManagerData.PendingForgeRewardsPerLevel.GetValueOrDefault(1) is { } made =>
                string.Join(' ', made.gearArtifacts.Select(gear => $"{gear.artifactSetId}/{gear.artifactType}/{gear.rank}/{gear.primaryModifier}")),
            RecruitmentCenter => $"{home.Player.data.RecruitCenterManagerData.PendingSummonRewardsPerLevel.GetValueOrDefault(1)?.reward!.itemId}",
            DragonPit => $"{home.Player.data.DragonPitManagerData.PendingSummonRewardsPerLevel.GetValueOrDefault(1)?.reward!.itemId}",
            _ => "",
        };

        /// <summary>
        /// Looked up at each use, because a restart brings new save data. Setting its level changes
        /// the kingdom directly, without building.
        /// </summary>
        EmpireStructureSaveDataBase House =>
            home.Get<IEmpireManager>().GetStructureData(home.Get<IEmpireManager>().Structures.First(place => place.StructureType == building).Instance);

        public T Get<T>() where T : class => home.Get<T>();

        /// <summary>
        /// Orders run one after another on the calling thread, and tasks are waited for with
        /// Result, so the books can be read as soon as it returns. Unknown orders throw, so a
        /// typing error in a script can't pass unnoticed.
        /// </summary>
        public void Do(string order)
        {
            switch (order.Split(' '))
            {
                case ["start", var level]: Note(Workshop.Start(int.Parse(level))); break;
                case ["atonce", var level]:
                    // The price has to be read before the order, since it depends on the state
                    // that the order changes.
                    var price = Workshop.GetInstantCost(int.Parse(level));
                    // An order may return Done and still leave no job behind. Nothing is owed
                    // then.
                    if (Note(Workshop.StartAtOnce(int.Parse(level))) && Jobs > 0) DiamondsOwed += price;
                    break;
                case ["skip", var level]:
                    price = Workshop.GetDiamondSkipCost(int.Parse(level));
                    if (Note(Workshop.Skip(int.Parse(level)))) DiamondsOwed += price;
                    break;
                // The outcome is dropped, so a refused cancel doesn't appear in Refusals.
                case ["cancel", var level]: _ = Workshop.Cancel(int.Parse(level)).Result; break;
                case ["collect", var level]:
                    if (Note(Workshop.Collect(int.Parse(level)).Result)) Results++;
                    break;
                case ["wait", var seconds]:
                    // Negative seconds set the clock back. After "wait -86400", a job of 300
                    // seconds must still be ready after "wait 300" and not a day later.
                    home.Clock.Now += TimeSpan.FromSeconds(int.Parse(seconds));
                    _ = Workshop.GetActiveStateForLevel(1);                      // as the kingdom does after the clock was set back
                    break;
                case ["shrink"]:                                             // while the kingdom isn't open
                    // The simulation finds a house of level 0 on starting and gives up the jobs
                    // that it can't do. Level 1 is restored afterwards so that the next "start 1"
                    // is possible.
                    House.level = 0;
                    using (var life = home.Create<KingdomSimulation>()) life.Initialize();
                    House.level = 1;
                    break;
                case ["silent"]: isSilent = true; break;
                case ["answer"]: isSilent = false; break;
                case ["late"]: late = new(); break;
                case ["refuse"]:
                    late!.SetResult(new(new ErrorData("silence"), ResultErrorReportMode.None));
                    // The workshop may handle the refusal on another thread, so this waits until
                    // the job is gone and fails after a minute.
                    Assert.True(SpinWait.SpinUntil(() => Jobs == 0, TimeSpan.FromMinutes(1)));
                    break;
                case ["fill"]:
                    while (home.Get<IArmyCapSizeManager>().CanRecruitMoreHeroes(1)) home.Recruit(RealContent.IdOf("pip"));
                    break;
                case ["quit", var seconds]:
                    // Both values are taken before the household closes, as they are read from it.
                    var (later, settled) = (home.Clock.Now + TimeSpan.FromSeconds(int.Parse(seconds)), Settled);
                    // The copy below holds only what has been written, so copying earlier could
                    // lose the last orders.
                    Assert.True(SpinWait.SpinUntil(() => home.Saves.IsAllWritten, TimeSpan.FromMinutes(5)));
                    // The new household gets its own copy, so nothing that the old one still
                    // writes while closing can reach it.
                    disk = disk.Copy();
                    home.Dispose();
                    Open(later);
                    Assert.Equal(settled, Settled);
                    break;
                default: throw new ArgumentException(order);
            }
        }

        public void Dispose() => home.Dispose();

        /// <summary>
        /// The same request gets the same seed each time, also after a restart. The id "ab" gives
        /// (97 + 98) * 7919 = 1544205. A silent server returns an error at once instead of keeping
        /// the caller waiting.
        /// </summary>
        Task<Result<GetRandomSeedResponseDto>> IRandomSeedBackendServices.GetRandomSeed(CancellationToken cancellationToken, params IReadOnlyList<RandomSeedRequestDto> requests) =>
            late?.Task ?? Task.FromResult<Result<GetRandomSeedResponseDto>>(isSilent
                ? new(new ErrorData("silence"), ResultErrorReportMode.None)
                : new(new GetRandomSeedResponseDto([.. requests.Select(request => new RandomSeedResultDto(request.featureType, request.seedId, request.seedId.Sum(letter => letter * 7919)))])));

        /// <summary>
        /// Returns all records of the summon and ignores the wanted range. Silence only turns the
        /// success flag to false.
        /// </summary>
        Task<(bool IsSuccess, IReadOnlyDictionary<int, SummonResultDto>? Results)> ISummonLedger.LoadPredefined(int summonId, int firstSerial, int amount) =>
            Task.FromResult((!isSilent, (IReadOnlyDictionary<int, SummonResultDto>?)onRecord.Where(record => record.Value.summonId == summonId).ToDictionary()));

        /// <summary>
        /// Stores the results even when silent, like a server whose answer got lost on the way. A
        /// later load can therefore find a summon whose report seemed to fail.
        /// </summary>
        Task<bool> ISummonLedger.Report(List<SummonResultDto> results)
        {
            foreach (var result in results) onRecord[result.summonSerial] = result;
            return Task.FromResult(!isSilent);
        }

        /// <summary>
        /// Builds everything that a restart replaces. The summons are initialized before a workshop
        /// receives them, and the village itself serves as their ledger and as the forge's source
        /// of seeds. The analytics are swapped for a list that goes on across restarts.
        /// </summary>
        void Open(DateTime? now)
        {
            home = new(disk, now, RealContent.Tables);
            var summons = home.Create<PlayerSummonManager>(new SummonRunner(this));
            summons.Initialize();
            var services = home.Get<WorkshopDependencies>() with { Analytics = heard };
            Workshop = building switch
            {
                Forge => home.Create<ForgeManager>(services, this),
                RecruitmentCenter => home.Create<RecruitCenterManager>(services, summons),
                _ => home.Create<DragonPitManager>(services, summons),
            };
        }

        /// <summary>
        /// Lets an order be recorded and tested in one expression: true only for Done, while any
        /// other outcome is added to Refusals.
        /// </summary>
        bool Note(WorkshopOrderResult outcome)
        {
            if (outcome != Done) Refusals.Add($"{outcome}");
            return outcome == Done;
        }
    }
}
