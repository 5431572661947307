/*
 * Builds a household whose characters are made-up guests and whose one fixed summon comes from the
 * test, and runs the game's summon manager and helper on it. The Inn is itself the ledger:
 * LoadPredefined hands out the records and Report adds to them while Accepts is true. Call
 * performs a summon, Names turns its rewards into text, and Begin installs a featured event. Guest
 * ids contain kind and rarity, so a test can tell from an id what was drawn.
 */
using Game.Analytics;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Players;
using Game.Players.Seasons;
using Game.Rewards;
using Game.Rewards.Items;
using Game.StaticData;
using Game.StaticData.Tables;
using Game.Summons;
using Game.Summons.Featured;
using Game.Summons.Running;
using Game.Summons.Server;
using Infrastructure.Clocks;
using MemoryPack;
using Tests.Infrastructure;
using Tests.Players;

namespace Tests.Summons;

/// A tavern with heroes that the test defines, and a server that can be silent or refuse results.
sealed class Inn : IDisposable, ISummonLedger
{
    /// The first id of each kind. Heroes summoned by shards are 1,000 higher, dragons 2,000.
    public const int Rare = 300, Epic = 400, Legend = 500, ShardLegend = 1500, Dragon = 2300;

    const int SHARDS = 1100, DRAGONS = 2100;

    readonly Household home;
    readonly Dictionary<int, SummonResultDto> records = [];

    public Inn(SummonConfigData summon, int guestsOfEach = 3, Action<Household>? prepare = null, ISeasonManager? seasons = null, IAnalyticsManager? analytics = null)
    {
        // Changes the caller's object. An id of 0 becomes 2 and a missing cost becomes one
        // UNCOMMON, but the classes are replaced in any case, to match the guests.
        summon.fixedId = summon.fixedId == 0 ? 2 : summon.fixedId;
        summon.cost ??= new() { currency = SummonCurrency.UNCOMMON, amount = 1 };
        summon.desiredClasses = [CharacterClasses.Force];
        var economy = RealContent.Tables.GameEconomyDataObject;
        home = new(new(), content: new GameStaticDataContainer
        {
            CharactersBaseData = new(
            [
                .. from rarity in ObjectRarityExtension.OBJECT_RARITY_ORDER
                   from number in Enumerable.Range(0, guestsOfEach)
                   from guest in new[] { Guest(100, rarity, number), Guest(SHARDS, rarity, number), Guest(DRAGONS, rarity, number) }
                   select guest,
            ]),
        }.With(economy).With(new SummonDefinitionsObject { FixedSummons = [summon] }).With(RealContent.Tables.ConsumableItemsData));
        // Runs before the summon manager exists, so the manager is initialized with the player as
        // prepared here.
        prepare?.Invoke(home);
        // The season manager is resolved lazily, with the household's own as the fallback when the
        // test gives none.
        Summons = home.Create<PlayerSummonManager>(new SummonRunner(this), new Lazy<ISeasonManager>(() => seasons ?? home.Get<ISeasonManager>()));
        Summons.Initialize();
        Helper = home.Create<SummonHelper>(Summons, analytics ?? home.Get<IAnalyticsManager>());
        Give(summon.cost.currency, 100);
    }

    public PlayerSummonManager Summons { get; }
    public SummonHelper Helper { get; }
    public Player Player => home.Player;
    public FixedClock Clock => home.Clock;
    /// <summary>
    /// Looked up on each access, so tests see the current entry after a refresh.
    /// </summary>
    public SummonInstanceData Summon => Summons.SummonsData[0];
    public byte[] Saved => MemoryPackSerializer.Serialize(Player.data);

    /// Whether the server accepts results. Null if it doesn't answer.
    public bool? Accepts { get; set; } = true;
    public Action WhileReporting { get; set; } = () => { };

    public T Get<T>() where T : class => home.Get<T>();

    public void Give(SummonCurrency currency, int amount) => Player.AddItemToInventory(PurchaseableItemTypes.Collectible, currency.ToItemId(), amount);
    public int Left(SummonCurrency currency) => Player.itemAmount(PurchaseableItemTypes.Collectible, currency.ToItemId());

    public void Recruit(params IEnumerable<int> ids)
    {
        foreach (var id in ids) home.Recruit(id);
    }

    /// <summary>
    /// Blocks until the summon is over, so tests can stay synchronous; the ledger's tasks are
    /// already complete. The outcome may be null, which Names does not accept.
    /// </summary>
    public SummonOutcome? Call(bool isMultiSummon = false, CancellationToken token = default) => Helper.PerformSummon(Summon, isMultiSummon, token).Result;

    /// The summoned heroes in order, with shards as "id x amount".
    public string Names(bool isMultiSummon = false) => string.Join(' ',
        Call(isMultiSummon)!.Rewards.Select(entry => entry.Reward).Select(reward => reward.IsShardReward ? $"{reward.itemId}x{reward.amount}" : $"{reward.itemId}"));

    public void Begin(FeaturedSummonEventDto activeEvent)
    {
        // Fills in the caller's event. An id that is already set stays, which lets a test tell two
        // events apart; otherwise it becomes "now".
        var now = Clock.Now.toTimestamp();
        (activeEvent.id, activeEvent.summonId, activeEvent.minAppVersion) = (activeEvent.id ?? "now", Summon.Config.fixedId, "0.0");
        // An event that is begun again keeps its first times, because its end is no longer 0.
        if (activeEvent.endTime == 0) (activeEvent.startTime, activeEvent.endTime) = (now - 1000, now + 3_600_000);
        // Replaces the whole list before Attach, which has to find the new event there.
        Player.data.allFeaturedSummonEvents = [activeEvent];
        Get<FeaturedSummonEventFetcher>().Attach(Player, null);
    }

    public static PerRarityData<T> Only<T>(ObjectRarity rarity, T value) => new() { { rarity, value } };

    /// <summary>
    /// Loading fails just for null. With Accepts false the records can still be read, but new
    /// results are refused.
    /// </summary>
    Task<(bool IsSuccess, IReadOnlyDictionary<int, SummonResultDto>? Results)> ISummonLedger.LoadPredefined(int summonId, int firstSerial, int amount) =>
        Task.FromResult((Accepts != null, (IReadOnlyDictionary<int, SummonResultDto>?)records));

    Task<bool> ISummonLedger.Report(List<SummonResultDto> results)
    {
        // Runs before Accepts is read, so the callback can still change the answer. Refused
        // results are not recorded.
        WhileReporting();
        if (Accepts == true)
            foreach (var result in results) records[result.summonSerial] = result;
        return Task.FromResult(Accepts == true);
    }

    public void Dispose() => home.Dispose();

    /// <summary>
    /// Each step in rarity adds 100: a legendary guest for shards has 1100 + 400 = 1500, which is
    /// ShardLegend. More than 100 guests of each would run into the ids of the next rarity.
    /// </summary>
    static CharacterBaseData Guest(int first, ObjectRarity rarity, int number) => new()
    {
        id = first + 100 * rarity.RarityIndex() + number,
        type = first == DRAGONS ? CharacterTypes.CharacterTypeDragon : CharacterTypes.CharacterTypeHero,
        ShardsCost = first == SHARDS ? 50 : 0,
        displayName = "Guest",
        CharClass = "guest",
        charValue = rarity,
        classId = CharacterClasses.Force,
        characterAbilities = [new() { Id = "strike" }],
        characterTraits = [],
        AutomationSchemaData = new(),
    };
}
