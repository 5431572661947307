using System.Diagnostics;
using Game.Players;
using Tests.Years;

/// Whether what the player owns is what was there, and what was earned and spent since.
sealed class Purse : IDisposable
{
    readonly Witness witness;
    long gold, diamonds, mined, lastGold;

    public Purse(IPlayer owner, Witness witness)
    {
        (Owner, this.witness) = (owner, witness);
        owner.onPlayerGoldChanged += HearOfMines;
        Begin();
    }

    public IPlayer Owner { get; }

    /// Each is told once.
    public IReadOnlyList<string> FindFaults()
    {
        (string Good, long Owned, long Expected)[] goods =
            [("gold", Owner.gold, gold + witness.Balance("Gold") + mined), ("diamonds", Owner.diamonds, diamonds + witness.Balance("Diamonds"))];
        Begin();
        return [.. from found in goods where found.Owned != found.Expected || found.Owned < 0 select $"the purse doesn't add up: {found.Owned} {found.Good}, and not {found.Expected}"];
    }

    public void Dispose() => Owner.onPlayerGoldChanged -= HearOfMines;

    void Begin() => (lastGold, gold, diamonds, mined) = (Owner.gold, Owner.gold - witness.Balance("Gold"), Owner.diamonds - witness.Balance("Diamonds"), 0);

    /// What the kingdom makes is shown to the player, and not written down.
    void HearOfMines()
    {
        if (Owner.gold > lastGold && new StackTrace().ToString().Contains(nameof(PlayerCurrencies.AwardProducingResourceSilently))) mined += Owner.gold - lastGold;
        lastGold = Owner.gold;
    }
}
