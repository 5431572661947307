using System.Diagnostics;
using Game.Empire.Production;
using Game.Players;
using Game.Rewards.Items;
using Game.Saves;
using Game.Saves.Files;
using Tests.Saves;
using Tests.Years;

/// Checks whether the player's goods match those at the start, plus what was earned and minus what was spent.
sealed class Purse : IDisposable
{
    readonly Witness witness;
    readonly Storeroom storeroom;
    readonly List<string> changes = [], faults = [];

    /// All amounts that the player has had at any moment since the start.
    readonly HashSet<(string Good, long Amount)> held = [];

    /// Backups of saves that had already been replaced by another computer's save.
    readonly string[] replaced;

    long gold, diamonds, untold, lastGold, lastDiamonds, lastMaterials;
    bool isLeft;

    /// After a restart, the amounts must be among those of the previous run. If another computer's save has replaced the local one, they must be in its backup.
    public Purse(IPlayer owner, FakeDisk disk, Witness witness, Purse? last)
    {
        (Owner, this.witness, storeroom, replaced) = (owner, witness, new(witness), [.. disk.Names.Where(name => name.Contains(".replaced-"))]);
        if (last is { isLeft: true } && !replaced.Except(last.replaced).Any(name => last.held.IsSupersetOf(GoodsOf(SaveCodec.Decode(disk.Read(name)).playerData))))
            faults.AddRange(from found in Owned
                            where !last.held.Contains(found)
                            select $"the purse is another after the start: {found.Amount} {found.Good}, and not {string.Join(" or ", last.held.Where(had => had.Good == found.Good).Select(had => had.Amount))}");
        witness.TakeGiven();
        storeroom.Open((Player)owner);
        owner.onPlayerInventoryChanged += HearOfMaterials;
        owner.onPlayerGoldChanged += HearOfGold;
        owner.onPlayerDiamondsChanged += HearOfDiamonds;
        Begin();
    }

    public IPlayer Owner { get; }

    (string Good, long Amount)[] Owned => GoodsOf(((Player)Owner).data);

    /// Returns new mistakes, each with all changes since the last call.
    public IReadOnlyList<string> FindFaults()
    {
        (string Good, long Owned, long Expected)[] goods =
            [("gold", Owner.gold, gold + witness.Balance("Gold") + untold), ("diamonds", Owner.diamonds, diamonds + witness.Balance("Diamonds"))];
        string[] found =
        [
            .. faults,
            .. storeroom.Close(),
            .. from good in goods
               where good.Owned != good.Expected || good.Owned < 0
               select $"the purse doesn't add up: {good.Owned} {good.Good}, and not {good.Expected}\n    {string.Join("\n    ", changes)}",
        ];
        storeroom.Open((Player)Owner);
        faults.Clear();
        Begin();
        return found;
    }

    /// Called when the game ends. If it is closed, nothing may be lost; if it is killed, the last save may be older.
    public void Leave(bool isKilled)
    {
        if (isLeft) return;
        isLeft = true;
        if (!isKilled) held.Clear();
        held.UnionWith(Owned);
        Dispose();
    }

    public void Dispose()
    {
        Owner.onPlayerInventoryChanged -= HearOfMaterials;
        Owner.onPlayerGoldChanged -= HearOfGold;
        Owner.onPlayerDiamondsChanged -= HearOfDiamonds;
    }

    static (string Good, long Amount)[] GoodsOf(PlayerData data) => [("gold", Math.Max(0, data.gold - data.goldSpent)), ("diamonds", data.diamonds - data.diamondsSpent)];

    void Begin()
    {
        changes.Clear();
        held.UnionWith(Owned);
        (lastGold, lastDiamonds, lastMaterials, untold) = (Owner.gold, Owner.diamonds, Materials, 0);
        (gold, diamonds) = (Owner.gold - witness.Balance("Gold"), Owner.diamonds - witness.Balance("Diamonds"));
    }

    long Materials => ((Player)Owner).data.consumableItems.Where(item => item.type == PurchaseableItemTypes.ConstructionMaterial).Sum(item => (long)item.itemAmount);

    /// True for goods that are given without a report: those produced by the kingdom's mines, and those given before a tutorial.
    static bool IsUntold(Type? giver)
        => giver?.Namespace is { } room && (room == typeof(EmpireProductionManager).Namespace || room.StartsWith("Game.Tutorials", StringComparison.Ordinal));

    void HearOfGold()
    {
        if (Note("gold", Owner.gold - lastGold).Any(IsUntold)) untold += Owner.gold - lastGold;
        lastGold = Owner.gold;
    }

    void HearOfMaterials()
    {
        var change = Materials - lastMaterials;
        if (change != 0 && Note("materials", change).Any(IsUntold) && change > 0) witness.Give(PurchaseableItemTypes.ConstructionMaterial, change);
        lastMaterials += change;
    }

    void HearOfDiamonds()
    {
        Note("diamonds", Owner.diamonds - lastDiamonds);
        lastDiamonds = Owner.diamonds;
    }

    /// Records a change, and returns the calling classes, the nearest first.
    IReadOnlyList<Type?> Note(string rewardName, long change)
    {
        held.UnionWith(Owned);
        const int Own = 3, Callers = 7;
        var callers = new StackTrace().GetFrames().Skip(Own).Take(Callers).Select(frame => frame.GetMethod()).ToList();
        changes.Add($"{change:+0;-0;0} {rewardName} by {string.Join(" < ", callers.Select(caller => $"{caller?.DeclaringType?.Name}.{caller?.Name}"))}");
        return [.. callers.Select(caller => caller?.DeclaringType)];
    }
}
