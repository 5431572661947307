/*
 * Turns the breadcrumbs that a game leaves into accounts of its goods, and collects its error
 * reports. LeaveBreadcrumb reads the event name and its fields out of the message text, then Count
 * adds to totals that last, while Give and Allow fill two tallies that TakeGiven hands over and
 * empties. Notify goes through Report into the error list, which TakeErrors empties in the same
 * way. The methods that touch these collections take one lock; the Goods property hands out the
 * live dictionary without it.
 */
using Game.Rewards.Items;
using Game.StaticData;
using Infrastructure.Diagnostics;

namespace Tests.Years;

/// Records the errors that a game reports, and how much of each good was earned and spent, from its events.
sealed class Witness : ICrashReporter
{
    const string Reporting = "Reporting event '", Earned = "Earned", Used = "Used";

    readonly Lock gate = new();
    readonly List<string> errors = [];
    readonly Dictionary<(string Good, bool IsSpent, string Where), long> goods = [];

    readonly Dictionary<PurchaseableItemTypes, long> given = [], possible = [];

    /// How much of each good was earned from each source, and spent on each purpose.
    public IReadOnlyDictionary<(string Good, bool IsSpent, string Where), long> Goods => goods;

    public void Report(string name, string message)
    {
        lock (gate) errors.Add($"{name}: {message}");
    }

    public IReadOnlyList<string> TakeErrors()
    {
        lock (gate)
        {
            string[] taken = [.. errors];
            errors.Clear();
            return taken;
        }
    }

    /// The amount earned minus the amount spent.
    public long Balance(string rewardName)
    {
        // Spent amounts are stored as positive numbers and get their sign only here: 100 earned
        // and 30 spent give 70. A good that was never counted gives 0.
        lock (gate) return goods.Where(entry => entry.Key.Good == rewardName).Sum(entry => entry.Key.IsSpent ? -entry.Value : entry.Value);
    }

    /// The same for all goods.
    public Dictionary<string, long> Balances()
    {
        lock (gate) return goods.GroupBy(entry => entry.Key.Good).ToDictionary(good => good.Key, good => good.Sum(entry => entry.Key.IsSpent ? -entry.Value : entry.Value));
    }

    public void Notify(string name, string message, string stacktrace, IEnumerable<(string Tab, string Key, object? Value)> context) => Report(name, $"{message}\n{stacktrace}");

    public void LeaveBreadcrumb(string message, BreadcrumbType type, IReadOnlyDictionary<string, object?>? metadata)
    {
        // The event name is what stands between the quotes, so "Reporting event 'GoldEarned'"
        // gives GoldEarned. A message with another beginning, or without the closing quote, is
        // passed over.
        if (!message.StartsWith(Reporting, StringComparison.Ordinal) || message.IndexOf('\'', Reporting.Length) is not (> 0 and var end)) return;
        var name = message[Reporting.Length..end];
        // Must come before the filter below, because RecruitDragon ends in neither Earned nor Used
        // and would be dropped there.
        HearOfOthers(message, name);
        var isSpent = name.EndsWith(Used, StringComparison.Ordinal);
        // Read it as two reasons to stop: the name has neither ending, or Amount is missing or no
        // whole number.
        if (!isSpent && !name.EndsWith(Earned, StringComparison.Ordinal) || !long.TryParse(ValueOf(message, "Amount"), out var amount)) return;
        if (!isSpent) Give(message, name, amount);
        // The first field present among ItemType, Brew and Egg names the good, otherwise the event
        // name without its ending does: GemsUsed counts as Gems.
        Count(ValueOf(message, "ItemType") ?? ValueOf(message, "Brew") ?? ValueOf(message, "Egg") ?? name[..^(isSpent ? Used : Earned).Length], isSpent, ValueOf(message, isSpent ? "Sink" : "GameSource") ?? "", amount);
    }

    /// Dragons and their shards also give coins, up to a limit, and so do actions for a deck. The exact number isn't reported.
    void HearOfOthers(string message, string name)
    {
        if (name == "EventPointsEarned") Allow(PurchaseableItemTypes.DeckCurrency, NumberOf("Points"));
        if (name is not ("DragonShardsEarned" or "RecruitDragon")) return;
        var (economy, rarity) = (DataLoader.GameEconomyData, DataLoader.gamesStaticData.CharactersBaseData.GetCharacterBaseById(NumberOf("DragonId")).Rarity);
        // A recruited dragon counts as many shards as its first rank costs. At 80 shards and 5
        // coins each, 400 coins become possible; a rarity without a configuration adds 0.
        var shards = name == "RecruitDragon" ? economy.dragonUpgradeCosts.GetCostPerRarity(rarity).GetCostPerRank(1).shardsCost : NumberOf("Amount");
        Allow(PurchaseableItemTypes.DragonShopCurrency, (long)shards * (economy.DragonSummonCoinsConfig[rarity]?.MaxedCoins ?? 0));

        // A missing field counts as 0, but text that is no int throws.
        int NumberOf(string key) => int.Parse(ValueOf(message, key) ?? "0");
    }

    void Allow(PurchaseableItemTypes itemType, long amount)
    {
        lock (gate) possible[itemType] = possible.GetValueOrDefault(itemType) + amount;
    }

    /// Brews and eggs are reported by name.
    void Give(string message, string name, long amount)
    {
        // An ItemType that is missing or isn't in the enum fails to parse, and then nothing is
        // noted as given.
        if (Enum.TryParse<PurchaseableItemTypes>(name is "BrewEarned" or "DragonEggEarned" ? nameof(PurchaseableItemTypes.Collectible) : ValueOf(message, "ItemType"), out var itemType)) Give(itemType, amount);
    }

    public void Give(PurchaseableItemTypes itemType, long amount)
    {
        lock (gate) given[itemType] = given.GetValueOrDefault(itemType) + amount;
    }

    /// The items that were reported since the last call, and the maximum numbers of those that come with others.
    public (IReadOnlyDictionary<PurchaseableItemTypes, long> Given, IReadOnlyDictionary<PurchaseableItemTypes, long> Possible) TakeGiven()
    {
        lock (gate)
        {
            // Copies are needed because the originals are cleared before the caller sees the
            // result.
            var taken = (new Dictionary<PurchaseableItemTypes, long>(given), new Dictionary<PurchaseableItemTypes, long>(possible));
            given.Clear();
            possible.Clear();
            return taken;
        }
    }

    public void Count(string rewardName, bool isSpent, string where, long amount)
    {
        lock (gate) goods[(rewardName, isSpent, where)] = goods.GetValueOrDefault((rewardName, isSpent, where)) + amount;
    }

    public void SetContext(string context) { }
    public void SetUser(string id) { }
    public void AddMetadata(string tab, string key, object? value) { }
    public void ClearMetadata(string tab) { }
    public void PauseSession() { }

    static string? ValueOf(string message, string key)
    {
        // The key must follow a blank or a semicolon, so that a search for Amount doesn't stop at
        // "MaxAmount=". The value reaches to the next semicolon or to the end.
        var start = message.IndexOf($" {key}=", StringComparison.Ordinal);
        if (start < 0) start = message.IndexOf($";{key}=", StringComparison.Ordinal);
        if (start < 0) return null;
        // Skips the key, the separator before it and the equals sign after it.
        start += key.Length + 2;
        return message.IndexOf(';', start) is >= 0 and var end ? message[start..end] : message[start..];
    }
}
