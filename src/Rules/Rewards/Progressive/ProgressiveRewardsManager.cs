using Game.Players;
using Game.StaticData;
using Infrastructure.Logging;

namespace Game.Rewards.Progressive;

public sealed class ProgressiveRewardsManager(ILocalPlayerProvider players, ProgressiveRewardDefinitionsObject content) : IProgressiveRewardsManager
{
    readonly Dictionary<int, Entry[]> entries = content.progressiveRewardDefinitions.ToDictionary(definition => definition.id, EntriesOf);

    public ProgressiveRewardDefinition? GetRewardDefinition(int id) => content.GetDefinition(id);
    public ProgressiveRewardDefinition? GetAny() => content.progressiveRewardDefinitions.FirstOrDefault();

    public List<PlayerReward> CollectProgressiveRewards(PlayerReward container, int amount)
    {
        if (GetRewardDefinition(container.itemId) is not { } definition || entries[definition.id] is not { Length: > 0 } shares)
        {
            VududuzLogger.LogError($"Progressive reward with id {container.itemId} has no rewards to give");
            return [];
        }
        var data = players.Player.data.ProgressiveRewardsManagerData;
        var progress = ProgressOf(definition.id);
        data.amountCollectedPerRewardId[definition.id] = data.amountCollectedPerRewardId.GetValueOrDefault(definition.id) + amount;

        var paid = new List<PlayerReward>();
        foreach (var (index, units) in Distribute([.. shares.Select(share => share.Amount)],
            [.. shares.Select(share => progress.GetValueOrDefault(share.Key))], amount))
        {
            paid.Add(new ContainerResolvedPlayerReward(container, definition, shares[index].Reward) { amount = units });
            if (!shares[index].IsCreditedOnGrant) progress[shares[index].Key] = progress.GetValueOrDefault(shares[index].Key) + units;
        }
        return paid;
    }

    public void OnShardsGranted(int characterId, int amount)
    {
        foreach (var (id, _) in entries.Where(pair => amount > 0 && pair.Value.Any(entry => entry.IsCreditedOnGrant && entry.Key == characterId)))
        {
            var progress = ProgressOf(id);
            progress[characterId] = progress.GetValueOrDefault(characterId) + amount;
        }
    }

    /// Divides an amount among the contents of a progressive reward, a container that gives its contents in a fixed order, and returns the share of each. In
    /// each round, a content gets at most its entry in `amounts`. `progress` contains what each has received so far, and is updated.
    public static List<(int place, int units)> Distribute(int[] amounts, int[] progress, int amount)
    {
        var paid = new List<(int, int)>();
        if (amounts.Length == 0) return paid;
        for (var round = amounts.Select((share, index) => progress[index] / share).Min() + 1L; amount > 0; round++)
            for (var index = 0; index < amounts.Length && amount > 0; index++)
            {
                var units = (int)Math.Min(amount, round * amounts[index] - progress[index]);
                if (units <= 0) continue;
                paid.Add((index, units));
                progress[index] += units;
                amount -= units;
            }
        return paid;
    }

    /// Returns how much the player has received of each entry of a progressive reward, which hands out its contents bit by bit. Older saves only contain the
    /// total, which is distributed to the entries once.
    Dictionary<int, int> ProgressOf(int id)
    {
        var data = players.Player.data.ProgressiveRewardsManagerData;
        var progress = data.progressPerEntryKeyPerRewardId.CreateIfMissing(id);
        if (!data.migratedRewardIds.Add(id)) return progress;

        var (shares, collected) = (entries[id], data.amountCollectedPerRewardId.GetValueOrDefault(id));
        foreach (var (index, units) in Distribute([.. shares.Select(share => share.Amount)], new int[shares.Length], collected))
            progress[shares[index].Key] = progress.GetValueOrDefault(shares[index].Key) + units;
        if (collected >= shares.Sum(share => (long)share.Amount)) return progress;
        foreach (var share in shares.Where(share => share.Reward.AsCharacterBaseData is { IsShardCharacter: true }))
            progress[share.Key] = Math.Max(progress.GetValueOrDefault(share.Key), Math.Min(share.Amount, ShardsSpentOrHeld(share.Key)));
        return progress;
    }

    /// The number of the hero's shards that the player owns. int.MaxValue if he needs no more, because he owns the hero or has enough shards to summon him.
    int ShardsSpentOrHeld(int characterId)
    {
        var held = players.Player.data.ShardsPerCharacterId.GetValueOrDefault(characterId);
        var cost = DataLoader.GetCharactersBaseDataByID(characterId).ShardsCost;
        return players.Player.HasCharacterInArmy(characterId) || held >= cost ? int.MaxValue : held;
    }

    /// The rewards of a container that gives its contents in a fixed order, with the keys under which their progress is saved: the character id for shards,
    /// the position for others.
    static Entry[] EntriesOf(ProgressiveRewardDefinition definition) =>
    [
        .. definition.Rewards
            .Select((reward, index) => new Entry(reward.IsShardReward ? reward.itemId : ~index, reward.amount, reward))
            .Where(entry => entry.Amount > 0)
            .GroupBy(entry => entry.Key, (_, same) => same.First() with { Amount = same.Sum(entry => entry.Amount) }),
    ];

    sealed record Entry(int Key, int Amount, PlayerReward Reward)
    {
        public bool IsCreditedOnGrant => Key > 0;
    }
}
