/*
 * Drives a whole household with short text commands and records what happens in its kingdom. Do
 * translates a command into calls on the managers, and Open connects the recorders to a household
 * and starts its simulation. A "quit" replaces both the disk and Home, while Heard and Mined
 * belong to the Realm and go on growing across restarts. Objects taken from Home before a "quit"
 * belong to a disposed household and have to be fetched again.
 */
using Engine;
using Game.Empire;
using Game.Empire.Builders;
using Game.Empire.Production;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Saves;
using Infrastructure.Signals;
using Tests.Players;
using Tests.Saves;

namespace Tests.Empire;

/// A kingdom that executes text commands, such as "build WoodMill", "wait 60" and "quit 3600".
sealed class Realm : IDisposable
{
    /// <summary>
    /// Changes with each "quit", which continues on a copy.
    /// </summary>
    FakeDisk disk;

    public Realm(FakeDisk disk) => Open(this.disk = disk, now: null);

    public Household Home { get; private set; } = null!;
    public IEmpireManager Kingdom => Home.Get<IEmpireManager>();

    /// All signals, and the reasons of refused commands.
    public List<string> Heard { get; } = [];

    /// <summary>
    /// The sum of what mines hand out during play and what the offline summaries contain, over the
    /// whole life of the realm. Tests subtract it to see other changes of the balance.
    /// </summary>
    public ResourcesTriplet Mined { get; private set; }
    public int Wood => Home.Player.itemAmount(PurchaseableItemTypes.ConstructionMaterial, ConsumableItemSystem.WOOD_ITEM_ID);

    public IStructureManager this[string id] => Kingdom.GetOrCreateStructureManager(id)!;

    public void Do(string order)
    {
        // The words must match exactly, separated by single spaces. An unknown command or a
        // missing argument ends in the ArgumentException below. Seconds may be negative, which
        // sets the clock back.
        switch (order.Split(' '))
        {
            case ["build", var id]: Note(this[id].PayForAndStartNewConstruction()); break;
            case ["buy", var id]: Note(this[id].PayForAndSkipNewConstruction()); break;
            case ["skip", var id]: Note(this[id].SkipRunningConstruction()); break;
            case ["cancel", var id]: this[id].CancelOngoingConstruction(); break;
            case ["hurry", var id]: Home.Get<ConstructionSpeedupItemService>().QuickUse(this[id]); break;
            case ["hire"]: Home.Get<IEmpireBuildersManager>().HireWithDiamonds(); break;
            case ["wait", var seconds]:
                // The clock jumps first and the frames run afterwards, so the game sees the whole
                // time pass at once.
                Home.Clock.Now += TimeSpan.FromSeconds(int.Parse(seconds));
                Do("look");
                break;
            case ["look"]:
                // 30 frames of .05 seconds make 1.5 seconds of frame time, for work that is done
                // in the frame loop.
                for (var frame = 0; frame < 30; frame++) Home.Get<FrameLoop>().Step(.05f);
                break;

            case ["minimise", var seconds]:
                // The same household lives on, so time passes between the two pause signals and
                // the summary is read without a call to Open.
                Home.Get<IProjectContextSignalBus>().TryFire(new SaveOnQuitPauseSignal(true));
                Home.Clock.Now += TimeSpan.FromSeconds(int.Parse(seconds));
                Home.Get<IProjectContextSignalBus>().TryFire(new SaveOnQuitPauseSignal(false));
                ReadSummary();
                break;

            // As if the game was killed: nothing more is saved.
            case ["quit", var seconds]:
                // The order matters: the time is read while the old household still exists, and
                // the disk is copied before Dispose, so that whatever is written while closing
                // doesn't reach the new game.
                var later = Home.Clock.Now + TimeSpan.FromSeconds(int.Parse(seconds));
                disk = disk.Copy();
                Home.Dispose();
                Open(disk, later);
                break;
            default: throw new ArgumentException(order);
        }
    }

    /// Gives diamonds, and speed-ups with these ids.
    public void Give(int diamonds, params int[] speedups)
    {
        using var transaction = Home.Saves.BeginTransaction();
        Home.Player.CollectReward(new(RewardType.diamond, diamonds), new("Test"));
        // An id that is listed twice gives two items.
        foreach (var id in speedups) Home.Player.AddItemToInventory(PurchaseableItemTypes.ConstructionSpeedup, id, 1);
    }

    public void Dispose() => Home.Dispose();

    /// <summary>
    /// A new household has its own signal bus and mines, so the listeners are attached again each
    /// time. They come before Initialize, so that nothing it sets off is missed.
    /// </summary>
    void Open(FakeDisk from, DateTime? now)
    {
        Home = new(from, now, RealContent.Tables);
        Hear<EmpireStructureConstructionStartingSignal>("Starting");
        Hear<EmpireStructureUpgradedSignal>("Upgraded");
        Hear<EmpireStructureUpgradeCanceledSignal>("Canceled");
        Hear<ConstructionDiamondSkipCompletedSignal>("Skipped");
        Hear<EmpireBuilderNumbersChangedSignal>("Builders");
        foreach (var mine in Kingdom.Structures.OfType<IProducingStructureManager>()) mine.OnShowRewardNeeded += Count;
        Home.Create<KingdomSimulation>().Initialize();
        ReadSummary();
    }

    void ReadSummary()
    {
        // Without a summary nothing is recorded. Otherwise its rewards are added to Mined, since
        // they didn't come through the event of a mine.
        if (Home.Get<EmpireProductionManager>().TakeOfflineSummary() is not { } summary) return;
        Heard.Add("Summary");
        summary.rewardsToCollect!.ForEach(Count);
    }

    void Hear<T>(string name) => Home.Get<IProjectContextSignalBus>().Subscribe<T>(_ => Heard.Add(name));
    void Count(PlayerReward goods) => Mined += KingdomBooks.Of(goods);

    void Note(ConstructionOutcome outcome)
    {
        // Only refusals are recorded, under the name of the outcome. A success shows itself
        // through signals such as "Starting".
        if (outcome != ConstructionOutcome.Done) Heard.Add($"{outcome}");
    }
}
