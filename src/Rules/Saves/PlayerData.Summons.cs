/*
 * Counts lifetime tokens and summons per currency and hero summons per rarity, all inside the
 * save. Updates add deltas to the stored totals, while the reset derives summons from the tokens
 * still held.
 */
using Game.Characters;
using Game.Summons;

namespace Game.Saves;

public partial class PlayerData
{
    public void UpdateSummonCounter(SummonCurrency currency, int tokenDelta, int summonDelta)
    {
        var counter = summonCounters.CreateIfMissing(currency);
        counter.lifetimeTokensCount += tokenDelta;
        counter.lifetimeSummonsCount += summonDelta;
    }

    /// <summary>
    /// An item id of 0 gives 0 without a search, and so does an item the player doesn't have.
    /// </summary>
    public int GetSummonCurrencyTokenCount(SummonCurrency currency) => currency.ToItemId() is not 0 and var id
        ? consumableItems.Find(item => item.itemID == id)?.itemAmount ?? 0
        : 0;

    /// Corrects the number of summons: all currency that the player has received and no longer owns counts as spent on summons.
    public void ResetSummonCounter(SummonCurrency currency)
    {
        var held = GetSummonCurrencyTokenCount(currency);
        var counter = summonCounters.CreateIfMissing(currency);
        // Raising the total first keeps the result from being negative: 10 received and 4 held
        // give 6 summons, 3 received and 5 held give 5 received and 0 summons.
        counter.lifetimeTokensCount = Math.Max(counter.lifetimeTokensCount, held);
        counter.lifetimeSummonsCount = counter.lifetimeTokensCount - held;
    }

    public void UpdateHeroSummonCountPerRarity(ObjectRarity rarity, int addition) => HeroSummonsPerRarity.SettableInstance[rarity] += addition;
}
