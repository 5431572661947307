/*
 * Sets up a household whose passes are unlocked and have short, known levels, so that tests can
 * count rewards by hand. The constructor puts its own pass table over the real content, opens the
 * game and unlocks the passes. Tests then work through the managers and read the outcome from
 * Purse and Letters. Return replaces Home by a new household, so Battle, Prizes and the indexer
 * fetch from the current Home each time; a manager kept from before belongs to the closed game.
 */
using Game.Campaign;
using Game.Inbox;
using Game.Missions;
using Game.Passes;
using Game.Players.Messages;
using Game.Rewards;
using Game.Rewards.Items;
using Game.StaticData;
using Infrastructure.Signals;
using Tests.Players;
using Tests.Saves;

namespace Tests.Passes;

/// A player with all passes. Each has three levels of 100 points and the repeatable one. Rewards are gold on the free track, diamonds on premium and wood on
/// elite.
sealed class PassPlayer : IDisposable
{
    /// <summary>
    /// Kept for Return, so that the restarted game has the same passes.
    /// </summary>
    readonly GameStaticDataContainer content;
    FakeDisk disk = new();

    public PassPlayer(DateTime? now = null, SeasonInitialBonusConfig? bonus = null, PlayerReward? free = null)
    {
        content = RealContent.Tables.With(Tables(bonus, free ?? new(RewardType.gold, 10)));
        Home = new(disk, now, content);
        Home.Recruit(RealContent.IdOf("pip"));                    // a save without heroes isn't written
        OpenPasses(Home);
    }

    public Household Home { get; private set; }
    public IBattlePassManager Battle => this[PassType.BattlePass];
    public IBattlePassManager this[PassType pass] => Home.Get<IPassManagerProvider>().GetManager(pass);
    public BattlePassRewardsCollectionHandler Prizes => Home.Get<BattlePassRewardsCollectionHandler>();

    public (long Gold, long Diamonds, int Wood) Purse => (Home.Player.gold, Home.Player.diamonds, Home.Player.GetInventoryReference(1073, PurchaseableItemTypes.ConstructionMaterial).itemAmount);
    public IReadOnlyList<ArenaMessage> Letters => [.. Home.Get<PlayerMessagesManager>().Messages.Where(message => message.key!.StartsWith("pass_ended_"))];

    public void Dispose() => Home.Dispose();

    public static void OpenPasses(Household home)
    {
        // The level is set before the signals, so whoever hears of an unlocked pass already finds
        // it.
        home.Player.data.level = 40;
        foreach (var pass in PassTypeExtensions.AllTypes) home.Get<IProjectContextSignalBus>().TryFire(new FeatureUnlockedSignal(pass.ToUnlockItemType()));
    }

    /// Closes the game and starts it again after this time.
    public void Return(TimeSpan later)
    {
        // The time is taken and the game saved before Home is disposed. The copied disk replaces
        // the field, so a further Return continues from the latest save.
        var now = Home.Clock.Now + later;
        Home.Saves.Save();
        Home.Dispose();
        Home = new(disk = disk.Copy(), now, content);
    }

    /// <summary>
    /// Builds one mission with a goal per target, each worth 50 points for the pass. The targets 1,
    /// 1, 1 thus bring 150 points, one and a half levels.
    /// </summary>
    public static BattlePassMissionSlot Slot(MissionType type, PassType pass, bool isPremium = false, params int[] targets) => new()
    {
        isPremium = isPremium,
        missions = new() { Missions = [new() { missionType = type, goals = [.. targets.Select(target => new MissionGoal { target = target, rewards = [new(RewardType.PassPoints, 50, (int)pass)] })] }] },
    };

    /// <summary>
    /// Length and anchor date come from the real passes, so cycles begin and end as in the game.
    /// Only their contents are replaced.
    /// </summary>
    static PassConfigurationsHolder Tables(SeasonInitialBonusConfig? bonus, PlayerReward free) => new()
    {
        PassConfigurations = [.. RealContent.Tables.Table<PassConfigurationsHolder>().PassConfigurations.Select(real => new PassPrimaryConfigObject
        {
            PassType = real.PassType,
            MissionPointsIcon = "",
            PremiumPassIcon = "",
            ElitePassIcon = "",
            LengthInDays = real.LengthInDays,
            AnchorCycleEndDay = real.AnchorCycleEndDay,
            AnchorCycleEndMonth = real.AnchorCycleEndMonth,
            AnchorCycleEndYear = real.AnchorCycleEndYear,
            InitialBonusConfigs = bonus == null ? [] : [bonus],
            CycleDefinitions =
            [
                new()
                {
                    // Entry 0 of the levels carries no rewards. The third level with rewards gives
                    // a global bonus on the elite track instead of wood.
                    Id = 1,
                    SupportsEliteTier = true,
                    ProgressionConfig = new() { LevelDefinitions = [Level(null), Level(free), Level(free), Level(free, new(RewardType.GlobalBonus, 5, (int)real.PassType))], RepeatingFinalLevel = Level(free) },
                    DailyMissionSlots = [Slot(MissionType.CountLootGold, real.PassType, false, 5), Slot(MissionType.CountSellArtifacts, real.PassType, true, 5)],
                    CycleMissionsSlots = [Slot(real.PassType.ToLoginMissionType(), real.PassType, false, 1, 1, 1)],
                    PremiumPassOfferTemplate = real.CycleDefinitions[0].PremiumPassOfferTemplate,
                    ElitePassOfferTemplate = real.CycleDefinitions[0].ElitePassOfferTemplate,
                    ElitePassUpgradeOfferTemplate = real.CycleDefinitions[0].ElitePassUpgradeOfferTemplate,
                },
            ],
        })],
    };

    /// <summary>
    /// Without a free reward the level has points only, and the premium and elite rewards are left
    /// out too.
    /// </summary>
    static BattlePassLevelDefinition Level(PlayerReward? free, PlayerReward? elite = null) => free == null ? new() { PointsForNextLevel = 100 } : new()
    {
        PointsForNextLevel = 100,
        FreeTierReward = free,
        PremiumTierReward = new(RewardType.diamond, 1),
        EliteTierReward = elite ?? new(RewardType.item, 1, 1073),
    };
}
