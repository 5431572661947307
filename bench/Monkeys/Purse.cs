using System.Diagnostics;
using Game.Empire.Production;
using Game.Players;
using Tests.Years;

/// Whether what the player owns is what was there, and what was earned and spent since.
sealed class Purse : IDisposable
{
    readonly Witness witness;
    readonly List<string> changes = [];
    long gold, diamonds, mined, lastGold, lastDiamonds;

    public Purse(IPlayer owner, Witness witness)
    {
        (Owner, this.witness) = (owner, witness);
        owner.onPlayerGoldChanged += HearOfGold;
        owner.onPlayerDiamondsChanged += HearOfDiamonds;
        Begin();
    }

    public IPlayer Owner { get; }

    /// Each is told once, with all that has changed the purse since the last time.
    public IReadOnlyList<string> FindFaults()
    {
        (string Good, long Owned, long Expected)[] goods =
            [("gold", Owner.gold, gold + witness.Balance("Gold") + mined), ("diamonds", Owner.diamonds, diamonds + witness.Balance("Diamonds"))];
        string[] faults =
        [
            .. from found in goods
               where found.Owned != found.Expected || found.Owned < 0
               select $"the purse doesn't add up: {found.Owned} {found.Good}, and not {found.Expected}\n    {string.Join("\n    ", changes)}",
        ];
        Begin();
        return faults;
    }

    public void Dispose()
    {
        Owner.onPlayerGoldChanged -= HearOfGold;
        Owner.onPlayerDiamondsChanged -= HearOfDiamonds;
    }

    void Begin()
    {
        changes.Clear();
        (lastGold, lastDiamonds, mined) = (Owner.gold, Owner.diamonds, 0);
        (gold, diamonds) = (Owner.gold - witness.Balance("Gold"), Owner.diamonds - witness.Balance("Diamonds"));
    }

    /// What the kingdom's mines make is shown to the player, and not written down.
    void HearOfGold()
    {
        if (Note("gold", Owner.gold - lastGold).Any(caller => caller?.Namespace == typeof(EmpireProductionManager).Namespace)) mined += Owner.gold - lastGold;
        lastGold = Owner.gold;
    }

    void HearOfDiamonds()
    {
        Note("diamonds", Owner.diamonds - lastDiamonds);
        lastDiamonds = Owner.diamonds;
    }

    /// Tells who has done it, the nearest first.
    IReadOnlyList<Type?> Note(string good, long change)
    {
        const int Own = 3, Callers = 6;
        var callers = new StackTrace().GetFrames().Skip(Own).Take(Callers).Select(frame => frame.GetMethod()).ToList();
        changes.Add($"{change:+0;-0;0} {good} by {string.Join(" < ", callers.Select(caller => $"{caller?.DeclaringType?.Name}.{caller?.Name}"))}");
        return [.. callers.Select(caller => caller?.DeclaringType)];
    }
}
